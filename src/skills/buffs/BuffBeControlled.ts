import { EventName } from "../../core/EventName.ts";
import { ExtraPrefabPath } from "../../core/ExtraPrefabPath.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

const PULL = "r_2005_attack_hit";
/** Metres above the feet. */
const CHEST = 0.8;
/** ms between two afterimages, and for which each is seen, and the pull. */
const INTERVAL = 500;
const LIFE = 1000;

/** Marked as a puppet: whenever the catcher pulls the strings, its carrier walks after it for some seconds. */
export class BuffBeControlled extends BuffDataBase {
  private isCalled = false;
  /** ms of the buff's clock at which the strings were pulled; undefined while nobody holds them */
  private takenAt: number | undefined;
  private afterimages = 0;

  override enter(): void {
    super.enter();
    this.showSpecialEffect();
    // The match lets go of it, too, when the player leaves before the buff ends.
    this.targetEntity.match.listen(EventName.BossControl, this, this.onBossControl);
    this.undo(() => {
      GlobalEvents.instance.off(EventName.BossControl, this, this.onBossControl);
      this.isCalled = false;
      this.letGo();
    });
    if (this.cfg.buffWorkingAtFirstTime) this.isCalled = true;
  }

  override update(): void {
    super.update();
    if (this.isCalled) this.takeOver();
    if (this.takenAt === undefined) return;
    const held = this.curTime - this.takenAt;
    if (held >= this.afterimages * INTERVAL) this.leaveAfterimage();
    if (held > (this.effects[0].effectValue1 as number) * 1000) this.letGo();
  }

  /** The strings are pulled in the carrier's own turn. */
  private onBossControl(): void {
    this.isCalled = true;
  }

  private takeOver(): void {
    const { targetEntity, gameViewMgr } = this;
    const { stateSystem, bttree } = targetEntity;
    this.isCalled = false;
    this.takenAt = this.curTime;
    // The strings tighten round it.
    this.attach(PULL, ExtraPrefabPath[PULL], CHEST, LIFE);
    this.afterimages = 0;
    stateSystem.isBeControl = true;
    stateSystem.isSneak = false;
    const database = bttree?.database;
    database?.setData("BeControlByTarget", this.originEntity);
    const hidePoint = database?.getDataByName("TargetHidePoint");
    if (stateSystem.isHide && hidePoint) database?.setData("ExTargetHidePoint", hidePoint);
    if (!targetEntity.isMainRole) return;
    gameViewMgr.showExHideBtn(false);
    this.showControls(false);
  }

  private letGo(): void {
    if (this.takenAt === undefined) return;
    this.takenAt = undefined;
    const { targetEntity } = this;
    targetEntity.stateSystem.isBeControl = false;
    targetEntity.bttree?.database.setData("BeControlByTarget", null);
    if (targetEntity.isMainRole) this.showControls(true);
  }

  private showControls(show: boolean): void {
    const { gameViewMgr } = this;
    // Who lies there isn't led, and crawls on.
    if (this.targetEntity.stateSystem.isFall) return;
    gameViewMgr.showRocker(show);
    gameViewMgr.showPropBox(show);
    gameViewMgr.showSneakBtn(show);
    gameViewMgr.showSkillBtn(show);
    gameViewMgr.showroleSelfSkillBtn(show);
  }

  private leaveAfterimage(): void {
    this.afterimages++;
    const { roleData, roleBone } = this.targetEntity;
    this.mapMgr.createGhostRole(roleData).showGhost(roleBone, LIFE);
  }
}
