import { platform } from "../account/platform.ts";
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { Music } from "../core/Music.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { StageConfig } from "../core/StageConfig.ts";
import { UIManager } from "../core/UIManager.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import { stage } from "../engine/stage/stage.ts";
import { Ease } from "../engine/time/Ease.ts";
import { tweens } from "../engine/time/tweens.ts";
import { AnimationTable } from "../framework/entity/AnimationTable.ts";
import type { SettledMatch } from "../modes/result/settleMatch.ts";
import { FinishViewUI } from "../ui/view/FinishViewUI.ts";
import { GameMgr } from "../world/GameMgr.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { createRoleBySkinId } from "./models/createRoleBySkinId.ts";
import { ModelStage } from "./models/ModelStage.ts";
import { rewardEntries } from "./rewards/rewardEntries.ts";
import { showRewards } from "./rewards/showRewards.ts";
import { outcomeLine } from "./settlement/outcomeLine.ts";
import { resultScene } from "./settlement/resultScene.ts";
import { type Place, SettlementRow } from "./settlement/SettlementRow.ts";
import { showEarned } from "./settlement/showEarned.ts";

/** Field of view of the model in degrees. */
const FIELD_OF_VIEW = 26;
/** Height and distance of the camera in metres. */
const views = {
  hider: { height: 1.1, distance: 4 },
  catcher: { height: 1.48, distance: 4.8 },
};
/** Rotation of the model towards the table in degrees. */
const MODEL_YAW = 20;
/** Pixels from the middle of the stage to the model, and by how much model and table move apart for each pixel of a wider stage. */
const MODEL_OFFSET = 422;
const SPREAD = { model: 0.23, table: 0.55 };
/** Vertical position of the MVP mark by row, and the distance by which it rises, in pixels. */
const MVP_Y = { 1: -171, 2: -97, 3: -23, 4: 51, 5: 125 } as const;
const MVP_RISE = 21;
/** ms */
const MVP_FADE = 500;
/** The outcome appears like a stamp: initial scale, and times in ms. */
const STAMP_SIZE = 2.6;
const STAMP_TIME = 240;
const STAMP_DELAY = 650;

/** Picture of the outcome and light on the model: sunrise for a victory, moonlight for a defeat. */
const outcomes = {
  won: {
    words: "commercializeiii/settlement_won.png",
    light: { night: [0.36, 0.33, 0.38], lamp: [1.12, 1.04, 0.96], moon: [3.4, 2.2, 1.2] },
  },
  lost: {
    words: "commercializeiii/settlement_lost.png",
    light: { night: [0.28, 0.28, 0.38], lamp: [0.92, 0.88, 0.92], moon: [1.3, 1.9, 3.4] },
  },
} as const;

/** Results of a match. The rewards were granted before it opens. */
export class FinishView extends FinishViewUI {
  declare dataSource: SettledMatch;
  private model!: ModelStage;

  protected override onAwake(): void {
    super.onAwake();
    keepCovering(this, [this.bg]);
    SoundMgr.instance.playBGM(Music.Divination);
    if (platform.isFerrun) {
      this.share_btn.visible = false;
      this.resume_btn.centerX = 20;
    }
    const rows = this.initView();
    this.showModel();
    this.fitStage();
    stage.on("resize", this, this.fitStage);
    bindMainButton(this, this.resume_btn, this.onNext);
    bindMainButton(this, this.share_btn, this.share);
    this.ani1.play(0, false);
    this.stampOutcome();
    void this.showRows(rows);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.model.destroy();
  }

  private get outcomeLook() {
    return outcomes[this.dataSource.isWin ? "won" : "lost"];
  }

  /** Places model and table for the width of the stage. */
  private fitStage(): void {
    const spare = Math.max(0, stage.width - StageConfig.width) / 2;
    const aside = MODEL_OFFSET + SPREAD.model * spare;
    this.board.centerX = SPREAD.table * spare;
    this.verdictBox.centerX = -aside;
    const { height, distance } = views[this.dataSource.isBossMode ? "catcher" : "hider"];
    const metres = (2 * distance * Math.tan(CommonUtils.degToRad(FIELD_OF_VIEW / 2))) / StageConfig.height;
    this.model.camera.transform.localPosition = new Vector3(aside * metres, height, distance);
  }

  /** Fills the rows: first the player, then the others. */
  private initView(): SettlementRow[] {
    const { isBossMode, playerArray, bossInfo, scores, rewards } = this.dataSource;
    const hiderRows = playerArray.slice(0, 4).map((who, index) => ({ who, score: scores.hiders[index] }));
    const bossRow = { who: bossInfo, score: scores.catcher };
    const friends = hiderRows.splice(isBossMode ? 0 : 1);
    const everybody = isBossMode ? [bossRow, ...friends] : [...hiderRows, ...friends, bossRow];
    const rows = everybody.map(({ who, score }, index) => new SettlementRow(this, (index + 1) as Place, who, score));
    rows[everybody.indexOf(bossRow)].paintAsCatcher();
    this.bg.skin = resultScene(this.dataSource);
    this.outcome.skin = this.outcomeLook.words;
    this.outcomeText.text = outcomeLine(this.dataSource);
    this.WoIcon.visible = this.frame1.visible = true;
    this.diIocn.visible = !isBossMode;
    showEarned(this.earned, rewards);
    return rows;
  }

  /** Shows the outcome after the title. */
  private stampOutcome(): void {
    this.outcome.scaleX = this.outcome.scaleY = STAMP_SIZE;
    tweens.to(this.outcome, { scaleX: 1, scaleY: 1, alpha: 1 }, STAMP_TIME, { ease: Ease.cubicIn, delay: STAMP_DELAY });
  }

  /** Shows the player's character. */
  private showModel(): void {
    this.model = new ModelStage(new Vector3(), { fieldOfView: FIELD_OF_VIEW, light: this.outcomeLook.light });
    this.model.camera.transform.localRotationEuler = new Vector3();
    this.contentRoot.addChildAt(this.model.node, 1);
    this.model.turnBy(this.CheckDown);
    const role = createRoleBySkinId(GameMgr.instance.roleData?.skinCfg.id ?? UserData.instance.curSkin);
    if (!role) return;
    this.model.show(role);
    this.model.spRoot.transform.localRotationEuler = new Vector3(0, MODEL_YAW, 0);
    this.model.animator?.play(AnimationTable.role.stand.name);
  }

  private async showRows(rows: readonly SettlementRow[]): Promise<void> {
    await Promise.all(rows.map((row) => row.enter()));
    const best = rows.reduce((first, row) => (row.score > first.score ? row : first));
    const { mvp } = this;
    mvp.centerY = MVP_Y[best.place] + MVP_RISE;
    tweens.to(mvp, { alpha: 1, centerY: MVP_Y[best.place] }, MVP_FADE);
  }

  private share(): void {
    platform.onShare({
      title: "我从古堡里活着出来了，你敢进来吗？",
      time: CommonUtils.randomRange(2000, 5000),
      success: () => {
        // The button may have been pressed twice.
        if (this.destroyed || !this.share_btn.visible) return;
        this.share_btn.visible = false;
        showRewards({ arr: rewardEntries(ConfigMgr.instance.getShareRewardCfg().shareAward.value) });
        UIManager.showTips("分享成功");
      },
      fail: () => UIManager.showTips("分享失败，请稍后再试"),
    });
  }

  private async onNext(): Promise<void> {
    await inTheDark(
      () => {
        GameMgr.instance.leaveMatch();
        UIManager.openUI(ScreenTable.RankGetRewardView, this.dataSource.rewards);
        UIManager.closeUI(ScreenTable.FinishView);
      },
      { light: [200, 100] },
    );
  }
}
