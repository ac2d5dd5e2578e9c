import { EventName } from "../../core/EventName.ts";
import { ExtraPrefabPath } from "../../core/ExtraPrefabPath.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

const STRINGS_EFFECT = "r_2005_attack_hit";
const STRINGS_EFFECT_TIME = 1000; // ms
/** Height of the effect above the carrier's feet, in metres. */
const CHEST_HEIGHT = 0.8;
const AFTERIMAGE_INTERVAL = 500; // ms
const AFTERIMAGE_TIME = 1000; // ms

/** Marionette: whenever the catcher uses its skill, the carrier walks to it for some seconds. */
export class BuffBeControlled extends BuffDataBase {
  private isCalled = false;
  /** Time on the buff's clock when the control began, in ms; undefined without control. */
  private controlStart: number | undefined;
  private afterimageCount = 0;

  override enter(): void {
    super.enter();
    this.showSpecialEffect();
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
    if (this.controlStart === undefined) return;
    const controlTime = this.curTime - this.controlStart;
    if (controlTime >= this.afterimageCount * AFTERIMAGE_INTERVAL) this.leaveAfterimage();
    if (controlTime > (this.effects[0].effectValue1 as number) * 1000) this.letGo();
  }

  /** The control begins with the next `update`. */
  private onBossControl(): void {
    this.isCalled = true;
  }

  private takeOver(): void {
    const { targetEntity, gameViewMgr } = this;
    const { stateSystem, bttree } = targetEntity;
    this.isCalled = false;
    this.controlStart = this.curTime;
    this.attach(STRINGS_EFFECT, ExtraPrefabPath[STRINGS_EFFECT], CHEST_HEIGHT, STRINGS_EFFECT_TIME);
    this.afterimageCount = 0;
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
    if (this.controlStart === undefined) return;
    this.controlStart = undefined;
    const { targetEntity } = this;
    targetEntity.stateSystem.isBeControl = false;
    targetEntity.bttree?.database.setData("BeControlByTarget", null);
    if (targetEntity.isMainRole) this.showControls(true);
  }

  private showControls(show: boolean): void {
    const { gameViewMgr } = this;
    // A fallen hider can't be controlled, and keeps its controls.
    if (this.targetEntity.stateSystem.isFall) return;
    gameViewMgr.showRocker(show);
    gameViewMgr.showPropBox(show);
    gameViewMgr.showSneakBtn(show);
    gameViewMgr.showSkillBtn(show);
    gameViewMgr.showroleSelfSkillBtn(show);
  }

  private leaveAfterimage(): void {
    this.afterimageCount++;
    const { roleData, roleBone } = this.targetEntity;
    this.mapMgr.createGhostRole(roleData).showGhost(roleBone, AFTERIMAGE_TIME);
  }
}
