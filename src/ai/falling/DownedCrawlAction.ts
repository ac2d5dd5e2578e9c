import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CrawlAction } from "./CrawlAction.ts";

/** Distance at which a hider has reached the gate, in metres. */
const GATE_DISTANCE = 1;

/** A fallen computer hider crawls to a friend, or else to a machine. When the gate is open, it crawls out. */
export class DownedCrawlAction extends CrawlAction {
  private readonly isAtGate = this.slot("ArriveAtTrueDoor");
  /** Chosen once in a fall, so that the hider doesn't change its direction. */
  private machine: MachineObject | undefined;

  override execute(): BTStatus {
    if (!this.isGateOpen || this.entity.transform.position.distanceTo(gatePlace) >= GATE_DISTANCE)
      return super.execute();
    this.isAtGate.value = true;
    return BTStatus.Running;
  }

  override exit(): void {
    super.exit();
    this.entity.stateSystem.skillFall = false;
    this.machine = undefined;
  }

  protected override goal(): Vector3 | Node3D | undefined {
    if (this.isGateOpen) return gatePlace;
    const helper = this.helper();
    if (helper) return helper;
    this.machine ??= this.entity.memorySystem.chooseMachine();
    return this.machine?.checkPos;
  }

  private get isGateOpen(): boolean {
    return this.match.mapMgr.curMap.doorOpen;
  }
}
