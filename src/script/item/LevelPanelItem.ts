import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Folder } from "../../core/Folder.ts";
import { StageConfig } from "../../core/StageConfig.ts";
import { UIManager } from "../../core/UIManager.ts";
import { assign } from "../../engine/base/assign.ts";
import { createView } from "../../engine/stage/createView.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { Picture } from "../../engine/stage/Picture.ts";
import { stage } from "../../engine/stage/stage.ts";
import { Ease } from "../../engine/time/Ease.ts";
import { tweens } from "../../engine/time/tweens.ts";
import { AchieveLevelUI } from "../../ui/item/AchieveLevelUI.ts";
import { showRewards } from "../rewards/showRewards.ts";
import { watchVideo } from "../rewards/watchVideo.ts";
import { LevelIcon } from "./LevelIcon.ts";

/** Pixels from level to level. One piece of road covers two of these distances. */
const LEVEL_DISTANCE = 203;
const ROAD_PIECE = { width: 2 * LEVEL_DISTANCE, height: 215, y: 144 };
/** Vertical distance of the levels from the middle of the road, in pixels. */
const ROAD_OFFSET = 115;
/** Levels that are visible without scrolling. */
const VISIBLE_LEVELS = 6;
/** ms of the scroll animation per half level. */
const MOVE_TIME = 50;
const PRESS_INTERVAL = 100;

interface LevelReward {
  url: string;
  goodsnum: number;
  goodsId: number;
}

/** Level path with a gift at each level, and a second one for a video. */
export class LevelPanelItem extends AchieveLevelUI {
  /** Icons by level, beginning with level 1 at index 0. */
  private readonly items: LevelIcon[] = [];
  /** Final width of the mask over the lit road, in pixels. */
  private maskwidth = 0;

  protected override onAwake(): void {
    super.onAwake();
    this.adapter();
    this.LevelPanelinit();
    this.refreshNodes();
  }

  /** Scrolls to the player's level. Called whenever the path becomes visible. */
  focusCurrentLevel(): void {
    this.refreshNodes();
    const level = Math.max(1, UserData.instance.getPlayerLevel());
    this.LevelPanel.scrollX = level > VISIBLE_LEVELS ? this.items[level - VISIBLE_LEVELS - 1].x : 0;
    this.progressMask.width = 0;
    this.moveToNear(this.items[level - 1]);
  }

  GetRewardCfg(level: number, video: boolean): LevelReward {
    const row = ConfigMgr.instance.getPlayerLevelCfgById(level)!;
    const [goodsId, goodsnum] = video ? [row.awardGoodId2, row.awardGoodNum2] : [row.awardGoodId, row.awardGoodNum];
    return { url: ConfigMgr.instance.getGoodsImageUrlById(goodsId), goodsnum, goodsId };
  }

  private adapter(): void {
    this.width = this.LevelPanel.width = Math.max(StageConfig.width, stage.width);
  }

  private LevelPanelinit(): void {
    const start = this.LevelPanel.width / 2;
    const levels = Object.values(ConfigMgr.instance.getPlayerLevelCfg()).filter(({ id }) => id > 0);
    this.layRoad(start, levels.length);
    for (const { id } of levels) {
      const x = start + (id - 1) * LEVEL_DISTANCE;
      const y = this.LevelPanel.height / 2 + (id % 2 ? -ROAD_OFFSET : ROAD_OFFSET);
      const item = assign(createView(LevelIcon), { anchorX: 0.5, anchorY: 0.5, x, y });
      this.items.push(this.LevelPanel.addChild(item));
      this.regClick(item, () => this.choose(id), false, PRESS_INTERVAL);
    }
    // Space that lets the last level reach the middle.
    this.LevelPanel.addChild(assign(new Node2D(), { x: this.items.at(-1)!.x, width: start, height: 1 }));
  }

  /** Builds the road. The lit part ends at the player's level; its last two pieces are revealed by a mask. */
  private layRoad(start: number, levels: number): void {
    const pieces = Math.ceil((levels - 1) / 2);
    for (let piece = 0; piece < pieces; piece++) {
      const road = this.layPiece(this.progressBg, start, piece, 1);
      const isHalf = piece === pieces - 1 && (levels - 1) % 2 === 1;
      if (isHalf)
        road.addChild(
          assign(new Node2D(), {
            renderType: "mask",
            width: LEVEL_DISTANCE,
            height: ROAD_PIECE.height,
            bgColor: "#ffffff",
          }),
        );
    }
    const steps = Math.max(0, UserData.instance.getPlayerLevel() - 1);
    const lit = Math.ceil(steps / 2);
    for (let piece = 0; piece < lit; piece++)
      this.layPiece(piece < lit - 2 ? this.progressBg : this.progress, start, piece, 2);
    const whole = Math.max(0, lit - 2);
    this.progressMask.x = start + whole * ROAD_PIECE.width;
    this.maskwidth = (steps - 2 * whole) * LEVEL_DISTANCE;
  }

  private layPiece(box: Node2D, start: number, piece: number, look: 1 | 2): Picture {
    const skin = `${Folder.goods}achieve_tasks_jindu_${look}.png`;
    return box.addChild(assign(new Picture(), { ...ROAD_PIECE, skin, x: start + piece * ROAD_PIECE.width }));
  }

  private refreshNodes(): void {
    const player = UserData.instance;
    for (const [index, item] of this.items.entries()) {
      const level = index + 1;
      const videoIsNext = player.isGetLevelTaskRw(level);
      const state =
        level > player.getPlayerLevel()
          ? "locked"
          : player.isGetLevelTaskVideoRw(level)
            ? "claimed"
            : videoIsNext
              ? "video"
              : "reached";
      item.show(level, state, this.GetRewardCfg(level, state === "video"));
    }
  }

  private choose(level: number): void {
    const player = UserData.instance;
    if (level > player.getPlayerLevel()) UIManager.showTips("未达到当前等级！");
    else if (player.isGetLevelTaskVideoRw(level)) UIManager.showTips("这一级的奖励都领完了");
    else if (player.isGetLevelTaskRw(level)) void this.claimWithVideo(level);
    else this.noramlOk(level);
  }

  private noramlOk(level: number): void {
    UserData.instance.adddLevelTaskRw(level);
    this.give(level, false);
  }

  private async claimWithVideo(level: number): Promise<void> {
    if (!(await watchVideo()) || UserData.instance.isGetLevelTaskVideoRw(level)) return;
    UserData.instance.addLevelTaskVideoRw(level);
    this.give(level, true);
  }

  private give(level: number, video: boolean): void {
    const { goodsId, goodsnum } = this.GetRewardCfg(level, video);
    showRewards({ arr: [{ id: goodsId, num: goodsnum }] });
    if (!this.destroyed) this.refreshNodes();
  }

  private moveToNear(item: LevelIcon | undefined): void {
    if (!item) return;
    const level = UserData.instance.getPlayerLevel();
    const time = MOVE_TIME * (level > VISIBLE_LEVELS ? 2 * VISIBLE_LEVELS : 2 * level);
    tweens.to(this.progressMask, { width: this.maskwidth }, time);
    tweens.to(this.LevelPanel, { scrollX: item.x - this.LevelPanel.width / 2 }, time, { ease: Ease.quadOut });
  }
}
