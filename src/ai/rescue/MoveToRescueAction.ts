import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { bolt } from "../../systems/bolt.ts";
import { isNearPlayersCatcher } from "../../systems/isNearPlayersCatcher.ts";
import { turnTowards } from "../walking/turnTowards.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";

/** Metres */
const REACH = 1;
/** Metres from which the player's catcher guards who lies there, and at which a friend waits for it to leave. */
const GUARDED = 5;
const LURK = 8;
/** ms after which it dares it all the same, and by what share it runs faster then. */
const COURAGE = 800;
const HASTE = 0.5;

/** Runs to the team-mate who lies there, and gives up when somebody else helps. */
export class MoveToRescueAction extends WalkAction {
  protected override readonly renewal = 20;
  private readonly patient = this.slot("TreatTarget");
  private lurkedSince: number | undefined;
  private isDaring = false;

  override enter(): void {
    this.lurkedSince = undefined;
    this.isDaring = false;
  }

  override execute(): BTStatus {
    const patient = this.patient.value;
    if (!patient) return BTStatus.Success;
    if (patient.stateSystem.isOut || patient.stateSystem.isBeTreat) {
      // Who lies there would go on hoping for this one.
      this.match.gameMgr.roleMStates[patient._index].release(this.entity._index);
      this.patient.value = undefined;
      return BTStatus.Success;
    }
    const distance = patient.transform.position.distanceTo(this.entity.transform.position);
    if (distance <= REACH) return BTStatus.Success;
    if (distance > LURK || !isNearPlayersCatcher(patient, GUARDED)) return this.walk();
    this.lurkedSince ??= matchTimer.now;
    return matchTimer.now - this.lurkedSince < COURAGE ? this.lurk(patient) : this.dare();
  }

  /** Runs in under its hunter's eyes. */
  private dare(): BTStatus {
    if (!this.isDaring) bolt(this.entity, HASTE);
    this.isDaring = true;
    return this.walk();
  }

  /** In its hunter's sight: that one has to choose between the two. */
  private lurk({ transform }: GameEntity): BTStatus {
    this.entity.stateSystem.isMove = false;
    this.entity.playAni(AnimationTable.role.stand);
    turnTowards(this.entity, transform);
    return BTStatus.Running;
  }

  /** Not those who stand beside the patient: it would go round and round them. */
  protected override avoided(): Vector3[] {
    const place = this.patient.value?.transform.position;
    return super.avoided().filter((hunter) => !place || hunter.distanceTo(place) > GUARDED);
  }

  protected override goal(): Node3D | undefined {
    return this.patient.value?.sp;
  }

  protected override style(): WalkStyle {
    return { facing: this.patient.value?.transform.position };
  }

  protected override arrive(): BTStatus {
    return BTStatus.Success;
  }

  protected override lost(): BTStatus {
    return BTStatus.Success;
  }
}
