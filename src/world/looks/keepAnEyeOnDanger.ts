import { HeadTurn } from "../../engine/space/HeadTurn.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { hunterOf } from "../../systems/hunterOf.ts";

const { run, walk1, stand, walk_squat, squat } = AnimationTable.role;
/** Clips that leave the head free to turn. */
const FREE_CLIPS: ReadonlySet<string | undefined> = new Set(
  [run, walk1, stand, walk_squat, squat, AnimationTable.monster.walk].map(({ name }) => name),
);

/** Distance within which a character looks at another one, in metres. */
const RANGE = 12;
/** Greatest angle by which a head turns, in degrees. */
const MAX_ANGLE = 72;
/** Duration of a runner's glance back, in ms. */
const GLANCE_TIME = 750;
/** Time from one glance to the next, in ms. */
const GLANCE_INTERVAL = 2300;
/** Time in which a head turns most of the way, in ms. */
const TURN_TIME = 110;

/** Angle from a character's front to another one, in degrees to the left; undefined from too far away. */
function wayTo({ transform }: GameEntity, other: GameEntity): number | undefined {
  const [from, to] = [transform.position, other.transform.position];
  const [x, z] = [to.x - from.x, to.z - from.z];
  if (Math.hypot(x, z) > RANGE) return undefined;
  return shortTurn((Math.atan2(x, z) * 180) / Math.PI - transform.rotationEuler.y);
}

/**
 * Turns a character's head: hunted hiders look at their hunter, over the shoulder while they run, and hunters at their
 * prey.
 */
export function keepAnEyeOnDanger(entity: GameEntity): void {
  const { animator, roleBone } = entity;
  if (!animator) return;
  let [angle, seenAt] = [0, 0];
  const wish = (): number => {
    if (!FREE_CLIPS.has(entity.curAniName)) return 0;
    const hunts = entity.match.gameMgr.monsterCampEntities.includes(entity);
    const prey = hunts ? entity.hatredSystem.target : undefined;
    const other = prey ?? hunterOf(entity);
    const way = other?.sp && wayTo(entity, other);
    if (way === undefined) return 0;
    const isFleeing = !hunts && entity.curAniName === run.name;
    if (isFleeing && (matchTimer.now + entity._globalIndex * GLANCE_TIME) % GLANCE_INTERVAL > GLANCE_TIME) return 0;
    return Math.max(-MAX_ANGLE, Math.min(MAX_ANGLE, way));
  };
  animator.headTurn = new HeadTurn([roleBone.getBone("Bip001 Neck"), roleBone.getBone("Bip001 Head")], () => {
    const passed = matchTimer.now - seenAt;
    seenAt = matchTimer.now;
    angle += (wish() - angle) * (1 - Math.exp(-passed / TURN_TIME));
    return angle;
  });
}
