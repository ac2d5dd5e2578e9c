import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { MemoryState } from "../../src/framework/records/TargetSlotState.ts";
import type { StartedMatch } from "../startMatch.ts";
import { MachineGame } from "./MachineGame.ts";
import type { StandIn } from "./StandIn.ts";
import { Walker } from "./Walker.ts";

const GATE = new Vector3();

/** Plays a hider by the buttons that the match screen shows. */
export class Hider implements StandIn {
  private readonly walker: Walker;
  private readonly machineGame: MachineGame;

  /** `skill`: share of the presses at machines that hit. */
  constructor(
    private readonly started: StartedMatch,
    skill = 0.8,
  ) {
    this.walker = new Walker(started.match, started.hud);
    this.machineGame = new MachineGame(started.hud, skill);
  }

  play(): void {
    const { hud } = this.started;
    this.machineGame.play();
    if (hud.isShown("showGameFailView")) hud.press("setGameFailBtnClick");
    if (hud.isShown("showControlMachineView")) return;
    if (hud.isShown("showInstallBtn") && !this.isTaken) hud.press("setInstallBtnClick");
    else this.walker.walkTo(this.nextGoal());
  }

  /** Somebody else works at the machine in reach. */
  private get isTaken(): boolean {
    const { machineMStates, roleEntity } = this.started.match;
    const place = roleEntity!.transform.position;
    const near = machineMStates.find(({ entity }) => entity.checkPos.distanceToSquared(place) <= entity.radiusSqua);
    return near?.isUsed() ?? false;
  }

  private nextGoal(): Vector3 {
    const { machines, machineMStates, mapMgr, portal } = this.started.match;
    if (mapMgr.curMap.doorOpen) return GATE;
    const open = machines.filter(({ ismachine, state }) => ismachine && state !== MemoryState.triggered);
    const free = open.find(({ _index }) => !machineMStates[_index].isUsed());
    return open.length ? (free ?? open[0]).checkPos : portal!.checkPos;
  }
}
