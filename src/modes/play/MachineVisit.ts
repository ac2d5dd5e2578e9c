import { EventName } from "../../core/EventName.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { MachineState } from "../../framework/match/MachineState.ts";
import type { TargetSlotState } from "../../framework/records/TargetSlotState.ts";
import { playFrom } from "../../systems/playFrom.ts";
import type { Match } from "../../world/Match.ts";

/** Time in which the timing game closes, in ms. */
const CLOSING_TIME = 500;

/** Shows the timing game while the player works at a machine. */
export class MachineVisit {
  isRunning = false;

  /** `onEnd` is called when the player can move again. */
  constructor(
    private readonly match: Match,
    private readonly onEnd: () => void,
  ) {
    match.listen(EventName.CONTROL_MACHINE, this, this.begin);
  }

  private begin(entity: GameEntity, state: TargetSlotState<MachineObject>): void {
    const { roleEntity, mapMgr, gameViewMgr: hud } = this.match;
    if (entity !== roleEntity) return;
    matchTimer.clearAll(this);
    this.isRunning = true;
    // The camera may still be returning from the last visit.
    mapMgr.cameraScript.clearFixedAni();
    hud.showRocker(false);
    hud.showSneakBtn(false);
    hud.showSkillBtn(false);
    hud.showroleSelfSkillBtn(false);
    hud.setControlMachineFinish(() => this.end(entity, state), entity, state);
    hud.showControlMachineView(true);
  }

  /** After a hit, the tree leaves the machine by itself. */
  private end({ _index, skillSystem, mind }: GameEntity, state: TargetSlotState<MachineObject>): void {
    matchTimer.once(CLOSING_TIME, this, () => (this.isRunning = false));
    this.match.gameViewMgr.showControlMachineView(false);
    if (state.entity.state === MachineState.triggered) playFrom(state.entity, "machineLit");
    state.release(_index);
    if (!skillSystem.lastBeAttkSkill) {
      mind.database.setData("TargetMahine", null);
      mind.reset();
    }
    this.onEnd();
  }
}
