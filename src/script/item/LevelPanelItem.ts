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

/** Pixels from level to level. One piece of road leads over two of these steps. */
const STEP = 203;
const PIECE = { width: 2 * STEP, height: 215, y: 144 };
/** How far levels stand above and below the middle of the road. */
const ASIDE = 115;
/** Levels in sight before the road scrolls. */
const IN_SIGHT = 6;
/** ms of the run along the road for each half level. */
const MOVE_TIME = 50;
const INTERVAL = 100;

interface LevelReward {
  url: string;
  goodsnum: number;
  goodsId: number;
}

/** The road of levels: at each a gift, and a second one for a video. */
export class LevelPanelItem extends AchieveLevelUI {
  /** The level's place in this list is one less than its number. */
  private readonly items: LevelIcon[] = [];
  /** How far the lit road shows beneath its mask, in pixels. */
  private maskwidth = 0;

  protected override onAwake(): void {
    super.onAwake();
    this.adapter();
    this.LevelPanelinit();
    this.refreshNodes();
  }

  /** Called by the host whenever the road comes into sight: it runs to the player's level. */
  focusCurrentLevel(): void {
    this.refreshNodes();
    const level = Math.max(1, UserData.instance.getPlayerLevel());
    this.LevelPanel.scrollX = level > IN_SIGHT ? this.items[level - IN_SIGHT - 1].x : 0;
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
      const x = start + (id - 1) * STEP;
      const y = this.LevelPanel.height / 2 + (id % 2 ? -ASIDE : ASIDE);
      const item = assign(createView(LevelIcon), { anchorX: 0.5, anchorY: 0.5, x, y });
      this.items.push(this.LevelPanel.addChild(item));
      this.regClick(item, () => this.choose(id), false, INTERVAL);
    }
    // So that the last level can stand in the middle.
    this.LevelPanel.addChild(assign(new Node2D(), { x: this.items.at(-1)!.x, width: start, height: 1 }));
  }

  /** The lit part of the road ends at the player's level. Its last two pieces lie beneath a mask that opens. */
  private layRoad(start: number, levels: number): void {
    const pieces = Math.ceil((levels - 1) / 2);
    for (let piece = 0; piece < pieces; piece++) {
      const road = this.layPiece(this.progressBg, start, piece, 1);
      const isHalf = piece === pieces - 1 && (levels - 1) % 2 === 1;
      if (isHalf) road.addChild(assign(new Node2D(), { renderType: "mask", width: STEP, height: PIECE.height, bgColor: "#ffffff" }));
    }
    const steps = Math.max(0, UserData.instance.getPlayerLevel() - 1);
    const lit = Math.ceil(steps / 2);
    for (let piece = 0; piece < lit; piece++) this.layPiece(piece < lit - 2 ? this.progressBg : this.progress, start, piece, 2);
    const whole = Math.max(0, lit - 2);
    this.progressMask.x = start + whole * PIECE.width;
    this.maskwidth = (steps - 2 * whole) * STEP;
  }

  private layPiece(box: Node2D, start: number, piece: number, look: 1 | 2): Picture {
    const skin = `${Folder.goods}achieve_tasks_jindu_${look}.png`;
    return box.addChild(assign(new Picture(), { ...PIECE, skin, x: start + piece * PIECE.width }));
  }

  private refreshNodes(): void {
    const player = UserData.instance;
    for (const [index, item] of this.items.entries()) {
      const level = index + 1;
      const videoIsNext = player.isGetLevelTaskRw(level);
      const state =
        level > player.getPlayerLevel() ? "locked" : player.isGetLevelTaskVideoRw(level) ? "claimed" : videoIsNext ? "video" : "reached";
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
    const time = MOVE_TIME * (level > IN_SIGHT ? 2 * IN_SIGHT : 2 * level);
    tweens.to(this.progressMask, { width: this.maskwidth }, time);
    tweens.to(this.LevelPanel, { scrollX: item.x - this.LevelPanel.width / 2 }, time, { ease: Ease.quadOut });
  }
}
