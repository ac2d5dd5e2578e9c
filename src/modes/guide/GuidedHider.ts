import { EventName } from "../../core/EventName.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { HiderButtons } from "../normal/HiderButtons.ts";
import { MachineVisit } from "../play/MachineVisit.ts";
import { PlayerOrders } from "../play/PlayerOrders.ts";
import type { GuidePattern } from "./GuidePattern.ts";

/** The player's hider in the guided match. At first it can only walk and look around. */
export class GuidedHider {
  readonly buttons: HiderButtons;
  readonly orders: PlayerOrders;
  readonly machineVisit: MachineVisit;
  private readonly entity: GameEntity;

  constructor(private readonly mode: GuidePattern) {
    const { match } = mode;
    this.entity = match.roleEntity;
    this.buttons = new HiderButtons(match, this.entity);
    this.buttons.canHide = false;
    this.orders = new PlayerOrders(this.entity);
    this.machineVisit = new MachineVisit(match, () => this.act());
    match.gameViewMgr.setExHideBtnClick(() => this.comeOut());
    match.listen(EventName.RoleExHideSuc, this, this.act);
  }

  showHead(): void {
    const { headIconUrl } = this.entity.roleData;
    this.mode.match.gameViewMgr.showGuideHead(headIconUrl, this.entity.roleData.getName());
  }

  /** Allows walking and looking around. */
  walk(): void {
    const { match, controls } = this.mode;
    match.gameViewMgr.showRocker(true);
    match.gameViewMgr.showBtnBox(true);
    controls.addRockerControl();
    if (!match.mapMgr.cameraScript.isLookAround) controls.addCameraControl();
  }

  /** Also shows the buttons for its surroundings. */
  act(): void {
    this.walk();
    this.buttons.start();
  }

  rest(): void {
    const { controls } = this.mode;
    this.buttons.stop();
    controls.removeRockerControl();
    controls.removeCameraControl();
  }

  /** Whether it hides, or is about to. */
  get hides(): boolean {
    return this.orders.hides;
  }

  private comeOut(): void {
    if (!this.orders.comeOut()) return;
    const { gameViewMgr } = this.mode.match;
    gameViewMgr.setExitBtnStrongEffect(false);
    gameViewMgr.showPropBtnAllMask(false);
  }
}
