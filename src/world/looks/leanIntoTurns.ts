import { numbers } from "../../core/common/numbers.ts";
import { BodyLean } from "../../engine/space/BodyLean.ts";
import type { Transform } from "../../engine/space/Transform.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";

/** How much bodies lean in each clip, from 0 to 1. Hunters lean less, since they stoop already. */
const LEAN_SHARES: Readonly<Record<string, number>> = {
  [AnimationTable.role.run.name]: 1,
  [AnimationTable.monster.walk.name]: 0.5,
  [AnimationTable.role.walk1.name]: 0.4,
};
/** Lean to one side, in radians for each degree a second that a body turns. */
const SIDE_LEAN = 0.0018;
/** Lean forwards, in radians for each m/s² by which a body gets faster. */
const FORWARD_LEAN = 0.022;
/** Greatest lean, in radians. */
const MAX_LEAN = 0.3;
/** Time in which a body leans most of the way, in ms. */
const LEAN_TIME = 120;
/** Share of the rest of a turn that a body makes in a second. */
const TURN_RATE = 18;
/** Greatest speed of a turn, in degrees a second. */
const MAX_TURN_SPEED = 800;
/** Speed from which on a body hasn't run but was moved, in metres a second. */
const MAX_SPEED = 12;
/** Time after which a body that wasn't drawn begins anew, in ms. */
const MAX_PAUSE = 200;

const within = (value: number, most: number): number => Math.max(-most, Math.min(most, value));

/** Smooths a character's turns and starts for the eye. Asked before each picture. */
class Carriage {
  private seenAt = 0;
  private place = new Vector3();
  /** Where the body faces, in degrees. */
  private yaw = 0;
  private speed = 0;
  private ahead = 0;
  private aside = 0;

  constructor(private readonly entity: GameEntity) {}

  /** Lean forwards and to the left, and the rest of the turn, in radians. */
  angles(): readonly [ahead: number, aside: number, turn: number] {
    const passed = matchTimer.now - this.seenAt;
    this.seenAt = matchTimer.now;
    if (passed > 0 && this.entity.sp) this.follow(this.entity.transform, passed);
    const {
      isMainRole,
      stateSystem: { isHide, isComingOut },
    } = this.entity;
    // A hunter must see the face of a hidden hider.
    const looksOut = isHide && !isComingOut && !isMainRole ? 180 : 0;
    const behind = shortTurn(this.yaw + looksOut - (this.entity.sp?.transform.rotationEuler.y ?? this.yaw));
    return [this.ahead, this.aside, numbers.degToRad(behind)];
  }

  private follow({ position, rotationEuler }: Transform, passed: number): void {
    const seconds = passed / 1000;
    const pace = Math.hypot(position.x - this.place.x, position.z - this.place.z) / seconds;
    this.place = position;
    const isLost = passed > MAX_PAUSE || pace > MAX_SPEED;
    const rest = shortTurn(rotationEuler.y - this.yaw);
    const turned = isLost ? rest : within(rest * Math.min(1, TURN_RATE * seconds), MAX_TURN_SPEED * seconds);
    this.yaw += turned;
    const share = isLost ? 0 : (LEAN_SHARES[this.entity.curAniName ?? ""] ?? 0);
    const gained = (pace - this.speed) / seconds;
    this.speed += ((isLost ? 0 : pace) - this.speed) * Math.min(1, seconds * 9);
    const near = 1 - Math.exp(-passed / LEAN_TIME);
    this.aside +=
      (within((turned / seconds) * SIDE_LEAN * Math.min(1, pace / 3), MAX_LEAN) * share - this.aside) * near;
    this.ahead += (within(gained * FORWARD_LEAN, MAX_LEAN) * share - this.ahead) * near;
  }
}

/** Makes a character lean into curves and forwards as it starts to run, and turn round gradually. */
export function leanIntoTurns(entity: GameEntity): void {
  const { animator, roleBone } = entity;
  const root = roleBone.getBone("Bip001");
  if (!animator || !root) return;
  const carriage = new Carriage(entity);
  animator.lean = new BodyLean(root, entity.model, () => carriage.angles());
}
