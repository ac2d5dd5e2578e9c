import { platform } from "../account/platform.ts";
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { fetchPicture } from "../core/fetchPicture.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { Music } from "../core/Music.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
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
import { type Place, SettlementRow } from "./settlement/SettlementRow.ts";

/** Where the camera stands, and how it looks: metres and degrees. Catchers are taller. */
const views = {
  hider: { eye: new Vector3(1.6, 1, 3), tilt: 2, yaw: 30 },
  catcher: { eye: new Vector3(2.5, 2, 4.6), tilt: -4, yaw: 15 },
};
const MODEL_SCALE = 1.2;
/** How far the mark of the best player stands below the middle, by its row; and from how far below it rises there. */
const MVP_AT = { 1: -163, 2: -89, 3: -15, 4: 59, 5: 132 } as const;
const MVP_RISE = 21;
/** ms */
const MVP_TIME = 500;
/** The outcome comes down on the title's line from this many times its size. */
const STAMP_SIZE = 2.6;
const STAMP_TIME = 240;
const TITLE_TIME = 650;

/** How it went for the player. */
const outcomes = { won: "commercializeiii/settlement_won.png", lost: "commercializeiii/settlement_lost.png" };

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
    bindMainButton(this, this.resume_btn, this.onNext);
    bindMainButton(this, this.share_btn, this.share);
    this.ani1.play(0, false);
    this.stampOutcome();
    this.showModel();
    void this.showRows(rows);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.model.destroy();
  }

  /** The player stands in the first row, the catcher in red. */
  private initView(): SettlementRow[] {
    const { isWin, isBossMode, playerArray, bossInfo, scores, rewards } = this.dataSource;
    const hiderRows = playerArray.slice(0, 4).map((who, index) => ({ who, score: scores.hiders[index] }));
    const bossRow = { who: bossInfo, score: scores.catcher };
    const everybody = isBossMode ? [bossRow, ...hiderRows] : [...hiderRows, bossRow];
    const rows = everybody.map(({ who, score }, index) => new SettlementRow(this, (index + 1) as Place, who, score));
    rows[everybody.indexOf(bossRow)].paintAsCatcher();
    this.outcome.skin = outcomes[isWin ? "won" : "lost"];
    this.outcomeText.text = outcomeLine(this.dataSource);
    this.WoIcon.visible = this.frame1.visible = true;
    this.diIocn.visible = !isBossMode;
    // They are seen next.
    for (const { id } of rewards.arr) void fetchPicture(ConfigMgr.instance.getGoodsImageUrlById(id));
    return rows;
  }

  /** As soon as the title stands. */
  private stampOutcome(): void {
    this.outcome.scaleX = this.outcome.scaleY = STAMP_SIZE;
    tweens.to(this.outcome, { scaleX: 1, scaleY: 1, alpha: 1 }, STAMP_TIME, { ease: Ease.cubicIn, delay: TITLE_TIME });
  }

  /** Whom the player was. */
  private showModel(): void {
    const { isWin, isBossMode } = this.dataSource;
    const { eye, tilt, yaw } = isBossMode ? views.catcher : views.hider;
    this.model = new ModelStage(eye);
    this.model.camera.transform.localRotationEuler = new Vector3(tilt, 0, 0);
    this.contentRoot.addChildAt(this.model.node, 1);
    this.model.turnBy(this.CheckDown);
    const role = createRoleBySkinId(GameMgr.instance.roleData?.skinCfg.id ?? UserData.instance.curSkin);
    if (!role) return;
    this.model.show(role);
    this.model.spRoot.transform.localRotationEuler = new Vector3(0, yaw, 0);
    this.model.spRoot.transform.localScale = new Vector3(MODEL_SCALE, MODEL_SCALE, MODEL_SCALE);
    const { stand, cheer, mourn } = AnimationTable.role;
    this.model.animator?.play((isBossMode ? stand : isWin ? cheer : mourn).name);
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
