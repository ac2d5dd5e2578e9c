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

/** Who was played is seen from the knees up, as through a long lens: degrees. */
const LENS = 26;
/** Metres: how high the camera stands, and how far away. Catchers are taller. */
const views = {
  hider: { height: 1.1, distance: 4 },
  catcher: { height: 1.48, distance: 4.8 },
};
/** Degrees by which the model turns towards the table. */
const YAW = 20;
/** Pixels from the stage's middle to that of the model, and how far model and table move apart for each that the stage is wider. */
const MODEL_AT = 422;
const APART = { model: 0.23, table: 0.55 };
/** How far the mark of the best player stands below the middle, by its row; and from how far below it rises there. */
const MVP_AT = { 1: -171, 2: -97, 3: -23, 4: 51, 5: 125 } as const;
const MVP_RISE = 21;
/** ms */
const MVP_TIME = 500;
/** The outcome comes down on the title's line from this many times its size. */
const STAMP_SIZE = 2.6;
const STAMP_TIME = 240;
const TITLE_TIME = 650;

/** How it went for the player. Who has won is lit from behind as by the first sun, who has lost stands in the moonlight. */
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

/** The table after a match: who got how many points for what. The player has its rewards already. */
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

  /** Wide stages have more room between model and table. */
  private fitStage(): void {
    const spare = Math.max(0, stage.width - StageConfig.width) / 2;
    const aside = MODEL_AT + APART.model * spare;
    this.board.centerX = APART.table * spare;
    this.verdictBox.centerX = -aside;
    const { height, distance } = views[this.dataSource.isBossMode ? "catcher" : "hider"];
    const metres = (2 * distance * Math.tan(CommonUtils.degToRad(LENS / 2))) / StageConfig.height;
    this.model.camera.transform.localPosition = new Vector3(aside * metres, height, distance);
  }

  /** The player stands in the first row, the catcher in red. */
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

  /** As soon as the title stands. */
  private stampOutcome(): void {
    this.outcome.scaleX = this.outcome.scaleY = STAMP_SIZE;
    tweens.to(this.outcome, { scaleX: 1, scaleY: 1, alpha: 1 }, STAMP_TIME, { ease: Ease.cubicIn, delay: TITLE_TIME });
  }

  /** Whom the player was. */
  private showModel(): void {
    this.model = new ModelStage(new Vector3(), { fieldOfView: LENS, light: this.outcomeLook.light });
    this.model.camera.transform.localRotationEuler = new Vector3();
    this.contentRoot.addChildAt(this.model.node, 1);
    this.model.turnBy(this.CheckDown);
    const role = createRoleBySkinId(GameMgr.instance.roleData?.skinCfg.id ?? UserData.instance.curSkin);
    if (!role) return;
    this.model.show(role);
    this.model.spRoot.transform.localRotationEuler = new Vector3(0, YAW, 0);
    this.model.animator?.play(AnimationTable.role.stand.name);
  }

  private async showRows(rows: readonly SettlementRow[]): Promise<void> {
    await Promise.all(rows.map((row) => row.enter()));
    const best = rows.reduce((first, row) => (row.score > first.score ? row : first));
    const { mvp } = this;
    mvp.centerY = MVP_AT[best.place] + MVP_RISE;
    tweens.to(mvp, { alpha: 1, centerY: MVP_AT[best.place] }, MVP_TIME);
  }

  private share(): void {
    platform.onShare({
      title: "我从古堡里活着出来了，你敢进来吗？",
      time: CommonUtils.randomRange(2000, 5000),
      success: () => {
        // Meanwhile the button can be pressed again.
        if (this.destroyed || !this.share_btn.visible) return;
        this.share_btn.visible = false;
        showRewards({ arr: rewardEntries(ConfigMgr.instance.getShareRewardCfg().shareAward.value) });
        UIManager.showTips("分享成功");
      },
      fail: () => UIManager.showTips("分享失败，请稍后再试"),
    });
  }

  private async onNext(): Promise<void> {
    await inTheDark(() => {
      GameMgr.instance.leaveMatch();
      UIManager.openUI(ScreenTable.RankGetRewardView, this.dataSource.rewards);
      UIManager.closeUI(ScreenTable.FinishView);
    }, { light: [200, 100] });
  }
}
