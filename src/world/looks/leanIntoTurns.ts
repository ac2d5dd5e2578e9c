import { BodyLean } from "../../engine/space/BodyLean.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";

/** Clips in which a body leans, and how much: who runs more than who walks. */
const SHARES: Readonly<Record<string, number>> = {
  [AnimationTable.role.run.name]: 1,
  [AnimationTable.monster.walk.name]: 1,
  [AnimationTable.role.walk1.name]: 0.4,
};
/** Radians for each degree a second that it turns, and for each metre a second, each second, that it gains. */
const ASIDE = 0.0018;
const AHEAD = 0.022;
const WIDEST = 0.3;
/** ms in which a body goes most of the way. */
const SPEED = 120;
/** Metres a second faster than which somebody hasn't run but was put elsewhere. */
const LEAP = 12;

const within = (value: number): number => Math.max(-WIDEST, Math.min(WIDEST, value));

/** Who runs leans into curves, forwards when setting out, and back when stopping. */
export function leanIntoTurns(entity: GameEntity): void {
  const { animator, roleBone } = entity;
  const root = roleBone.getBone("Bip001");
  if (!animator || !root) return;
  let [yaw, speed, seenAt, ahead, aside] = [0, 0, 0, 0, 0];
  let place = entity.transform.position;
  animator.lean = new BodyLean(root, () => {
    const passed = matchTimer.now - seenAt;
    if (passed <= 0 || !entity.sp) return [ahead, aside];
    seenAt = matchTimer.now;
    const { position, rotationEuler } = entity.transform;
    const seconds = passed / 1000;
    const pace = Math.hypot(position.x - place.x, position.z - place.z) / seconds;
    const [turned, gained] = [shortTurn(rotationEuler.y - yaw) / seconds, (pace - speed) / seconds];
    [yaw, place] = [rotationEuler.y, position];
    const isLost = passed > 200 || pace > LEAP;
    const share = isLost ? 0 : (SHARES[entity.curAniName ?? ""] ?? 0);
    speed += ((isLost ? 0 : pace) - speed) * Math.min(1, seconds * 9);
    const near = 1 - Math.exp(-passed / SPEED);
    aside += (within(turned * ASIDE * Math.min(1, pace / 3)) * share - aside) * near;
    ahead += (within(gained * AHEAD) * share - ahead) * near;
    return [ahead, aside];
  });
}
