import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { waitsForLight } from "../../framework/match/waitsForLight.ts";
import type { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import { PlayerButtons } from "../play/PlayerButtons.ts";

/** Distance from which hide points are marked, in metres. */
const MARKER_DISTANCE = 10;
/** Squared distance from which a prop can be picked up, in square metres. */
const PICKUP_DISTANCE_SQUARED = 4;
/** Squared distance from which a friend can be rescued, in square metres. */
const RESCUE_DISTANCE_SQUARED = 1;
/** Time for which longer messages are shown, in ms. */
const LONG_TIP_TIME = 2000;

const here = new Vector3();

/** Buttons of the player's hider for objects and friends within reach. */
export class HiderButtons extends PlayerButtons {
  /** False in the guided match until the lesson about hiding. */
  canHide = true;
  private tempHidePoint: TargetSlotState<HidePointObject> | undefined;
  private tempTreatRole: TargetSlotState<GameEntity> | undefined;
  private tempPickProp: PropObject | undefined;
  private tempMachine: TargetSlotState<MachineObject> | undefined;

  /** Begins to check the surroundings in each tick. */
  start(): void {
    const hud = this.match.gameViewMgr;
    hud.setHideBtnClick(() => this.onRoleHide());
    hud.setTreatBtnClick(() => this.onTreatRole());
    hud.setPickBtnClick(() => this.onPickProp());
    hud.setInstallBtnClick(() => this.onInstallMahine());
    matchTimer.frameLoop(1, this, this.look);
  }

  stop(): void {
    matchTimer.clear(this, this.look);
    this.forget();
  }

  private forget(): void {
    this.tempHidePoint = this.tempTreatRole = this.tempPickProp = this.tempMachine = undefined;
    this.showButtons();
  }

  private look(): void {
    // During a rescue no other order is possible.
    if (!this.orders.isFree || this.orders.get("TreatTarget")) return this.forget();
    this.markHidePoints();
    this.tempHidePoint = this._checkHidePoint();
    this.tempTreatRole = this._checkFallDownRole();
    // Only one of these buttons is shown: hiding, then picking up, then machines.
    const hides = this.tempHidePoint !== undefined || this.player.stateSystem.isHide;
    this.tempPickProp = hides ? undefined : this._checkPickProp();
    this.tempMachine = hides || this.tempPickProp ? undefined : this._checkMachine();
    this.showButtons();
  }

  private showButtons(): void {
    const hud = this.match.gameViewMgr;
    hud.showHideBtn(!!this.tempHidePoint, this.isTaken(this.tempHidePoint));
    hud.showTreatBtn(!!this.tempTreatRole, this.isTaken(this.tempTreatRole));
    hud.showPickBtn(!!this.tempPickProp);
    hud.showInstallBtn(!!this.tempMachine, this.isTaken(this.tempMachine));
  }

  /** Whether another hider uses it. */
  private isTaken(target: TargetSlotState<unknown> | undefined): boolean {
    return target !== undefined && target.isTakenFrom(this.player._index);
  }

  private markHidePoints(): void {
    const { hidePointMStates, mapMgr } = this.match;
    const camera = mapMgr.camera.transform.position;
    for (const state of hidePointMStates) {
      const isNear = camera.distanceTo(state.entity.checkPos) <= MARKER_DISTANCE;
      state.entity.showMarker(isNear && !state.isUsed() && mapMgr.curMap.bossIsShow);
    }
  }

  private _checkHidePoint(): TargetSlotState<HidePointObject> | undefined {
    const { hidePointMStates, mapMgr } = this.match;
    if (!this.canHide || !mapMgr.curMap.bossIsShow || this.orders.hides || this.player.stateSystem.isControlMachine)
      return undefined;
    return hidePointMStates.find(({ entity }) => this.distanceSq(entity.checkPos) <= entity.radiusSqua);
  }

  private _checkFallDownRole(): TargetSlotState<GameEntity> | undefined {
    if (this.player.stateSystem.isHide) return undefined;
    return this.match.roleMStates.find(({ entity }) => {
      const isDown = entity !== this.player && entity.stateSystem.isFall;
      return isDown && (this.match.overlapSys.getPairDisSq(this.player, entity) ?? Infinity) < RESCUE_DISTANCE_SQUARED;
    });
  }

  private _checkPickProp(): PropObject | undefined {
    if (this.orders.get("PickProp")) return undefined;
    return this.match.props.find(
      (prop) => prop.sp && prop.canPick() && this.distanceSq(prop.sp.transform.position) < PICKUP_DISTANCE_SQUARED,
    );
  }

  private _checkMachine(): TargetSlotState<MachineObject> | undefined {
    if (this.orders.get("TargetMahine") || !this.match.mapMgr.curMap.bossIsShow) return undefined;
    const { y } = this.player.transform.position;
    return this.match.machineMStates.find((machine) => {
      const { checkPos, radiusSqua } = machine.entity;
      return waitsForLight(machine.entity) && isSameFloor(checkPos.y, y) && this.distanceSq(checkPos) <= radiusSqua;
    });
  }

  private distanceSq(place: { x: number; y: number; z: number }): number {
    return this.player.transform.readPosition(here).distanceToSquared(place);
  }

  private onRoleHide(): void {
    const { match, player, tempHidePoint: hidePoint, orders } = this;
    if (!hidePoint) return this.say("附近无隐藏点");
    if (this.isTaken(hidePoint)) return this.say("隐藏点里已经有躲藏者了");
    if (player.stateSystem.isTeleport) return this.say("当前无法躲藏");
    if (this.refuses("当前无法躲藏")) return;
    hidePoint.addUsedBy(player._index);
    orders.give("TargetHidePoint", hidePoint.entity);
    match.keyBoardInput.click_SneakBtn = false;
    const hud = match.gameViewMgr;
    hud.setSneakTxt(false);
    hud.showHideBtn(false);
    hud.removeRockerControl();
    hud.showRocker(false);
    hud.showSneakBtn(false);
    hud.showSkillBtn(false);
    hud.showroleSelfSkillBtn(false);
    hud.showPropBox(false);
    hud.showPropBtnAllMask(true);
  }

  private onTreatRole(): void {
    const { player, tempTreatRole: friend, orders } = this;
    if (!friend) return this.say("附近没有可救援的队友");
    if (this.isTaken(friend)) return this.say("已经有人在救援了");
    if (friend.entity.attrSystem.healthPoint > 0) return this.say("队友不需要救援");
    if (orders.hides) return this.say("你正忙着躲藏");
    if (this.refuses("当前无法救援")) return;
    friend.addUsedBy(player._index);
    orders.give("TreatTarget", friend.entity);
    this.match.gameViewMgr.showTreatBtn(false);
  }

  private onPickProp(): void {
    const { match, player, tempPickProp: prop, orders } = this;
    if (!prop) return this.say("附近没有道具");
    if (!prop.canPick()) return this.say("道具已经被捡走了");
    if (!player.propSystem.hasEmpityPos()) return this.say("道具栏已满");
    if (orders.hides) return this.say("你正忙着躲藏");
    if (this.refuses("当前无法拾取")) return;
    prop.bindOwener(player);
    player.propSystem.addPropEntity(prop);
    match.addPropNum(prop.cfg.id, 1);
    match.gameViewMgr.updatePropBox(player.propSystem.suitPropEntities);
    orders.give("PickProp", prop);
  }

  private onInstallMahine(): void {
    const { player, tempMachine: machine, orders } = this;
    if (!machine) return this.say("附近没有水晶", LONG_TIP_TIME);
    if (machine.entity.state === MachineState.triggered) return this.say("这座水晶已经点亮了", LONG_TIP_TIME);
    if (this.isTaken(machine)) return this.say("此水晶被占用了", LONG_TIP_TIME);
    if (this.refuses("当前不可操作")) return;
    machine.addUsedBy(player._index);
    orders.give("TargetMahine", machine.entity);
    this.match.gameViewMgr.showInstallBtn(false);
  }

  private say(text: string, ms?: number): void {
    this.match.screens.showTips(text, ms);
  }
}
