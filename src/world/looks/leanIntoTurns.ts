import { numbers } from "../../core/common/numbers.ts";
import { BodyLean } from "../../engine/space/BodyLean.ts";
import type { Transform } from "../../engine/space/Transform.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";

/** Clips in which a body leans, and how much: who runs more than who walks, and hunters less, who are stooped already. */
const SHARES: Readonly<Record<string, number>> = {
  [AnimationTable.role.run.name]: 1,
  [AnimationTable.monster.walk.name]: 0.5,
  [AnimationTable.role.walk1.name]: 0.4,
};
/** Radians for each degree a second that it turns, and for each metre a second, each second, that it gains. */
const ASIDE = 0.0018;
const AHEAD = 0.022;
const WIDEST = 0.3;
/** ms in which a body goes most of the way. */
const SPEED = 120;
/** Share of what it still has to turn that a body turns in a second, and the most degrees: nobody faces about in one picture. */
const TURN = { share: 18, most: 800 } as const;
/** Metres a second faster than which somebody hasn't run but was put elsewhere; ms after which nobody knows any more. */
const LEAP = 12;
const UNSEEN = 200;

const within = (value: number, most: number): number => Math.max(-most, Math.min(most, value));

/** How a body carries what its character does at once: asked before each picture. */
class Carriage {
  private seenAt = 0;
  private place = new Vector3();
  /** Degrees: where the body faces. */
  private yaw = 0;
  private speed = 0;
  private ahead = 0;
  private aside = 0;

  constructor(private readonly entity: GameEntity) {}

  /** In radians: forwards, to the left, and what it has still to turn. */
  angles(): readonly [ahead: number, aside: number, turn: number] {
    const passed = matchTimer.now - this.seenAt;
    this.seenAt = matchTimer.now;
    if (passed > 0 && this.entity.sp) this.follow(this.entity.transform, passed);
    const { isMainRole, stateSystem: { isHide, isComingOut } } = this.entity;
    // A hunter sees the face of who hides.
    const looksOut = isHide && !isComingOut && !isMainRole ? 180 : 0;
    const behind = shortTurn(this.yaw + looksOut - (this.entity.sp?.transform.rotationEuler.y ?? this.yaw));
    return [this.ahead, this.aside, numbers.degToRad(behind)];
  }

  private follow({ position, rotationEuler }: Transform, passed: number): void {
    const seconds = passed / 1000;
    const pace = Math.hypot(position.x - this.place.x, position.z - this.place.z) / seconds;
    this.place = position;
    const isLost = passed > UNSEEN || pace > LEAP;
    const rest = shortTurn(rotationEuler.y - this.yaw);
    const turned = isLost ? rest : within(rest * Math.min(1, TURN.share * seconds), TURN.most * seconds);
    this.yaw += turned;
    const share = isLost ? 0 : (SHARES[this.entity.curAniName ?? ""] ?? 0);
    const gained = (pace - this.speed) / seconds;
    this.speed += ((isLost ? 0 : pace) - this.speed) * Math.min(1, seconds * 9);
    const near = 1 - Math.exp(-passed / SPEED);
    this.aside += (within((turned / seconds) * ASIDE * Math.min(1, pace / 3), WIDEST) * share - this.aside) * near;
    this.ahead += (within(gained * AHEAD, WIDEST) * share - this.ahead) * near;
  }
}

/** Who runs leans into curves and forwards when setting out, and nobody faces about at once. */
export function leanIntoTurns(entity: GameEntity): void {
  const { animator, roleBone } = entity;
  const root = roleBone.getBone("Bip001");
  if (!animator || !root) return;
  const carriage = new Carriage(entity);
  animator.lean = new BodyLean(root, entity.model, () => carriage.angles());
}
