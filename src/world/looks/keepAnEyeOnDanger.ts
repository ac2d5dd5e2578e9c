import { HeadTurn } from "../../engine/space/HeadTurn.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { hunterOf } from "../../systems/hunterOf.ts";

const { run, walk1, stand, walk_squat, squat } = AnimationTable.role;
/** Clips in which the head is free. */
const FREE: ReadonlySet<string | undefined> = new Set([run, walk1, stand, walk_squat, squat, AnimationTable.monster.walk].map(({ name }) => name));

/** Metres within which somebody is worth a look. */
const NEAR = 12;
/** Degrees that a head turns aside. */
const WIDEST = 72;
/** Who runs looks back for so long, once in so many ms. */
const GLANCE = { time: 750, every: 2300 } as const;
/** ms in which a head goes most of the way. */
const SPEED = 110;

/** Degrees to the left from where a character faces to another one; undefined from too far away. */
function wayTo({ transform }: GameEntity, other: GameEntity): number | undefined {
  const [from, to] = [transform.position, other.transform.position];
  const [x, z] = [to.x - from.x, to.z - from.z];
  if (Math.hypot(x, z) > NEAR) return undefined;
  return shortTurn((Math.atan2(x, z) * 180) / Math.PI - transform.rotationEuler.y);
}

/** Who is hunted looks at the hunter, over the shoulder while running; and a hunter never takes its eyes off its prey. */
export function keepAnEyeOnDanger(entity: GameEntity): void {
  const { animator, roleBone } = entity;
  if (!animator) return;
  let [angle, seenAt] = [0, 0];
  const wish = (): number => {
    if (!FREE.has(entity.curAniName)) return 0;
    const hunts = entity.match.gameMgr.monsterCampEntities.includes(entity);
    const prey = hunts ? entity.hatredSystem.target : undefined;
    const other = prey ?? hunterOf(entity);
    const way = other?.sp && wayTo(entity, other);
    if (way === undefined) return 0;
    const isFleeing = !hunts && entity.curAniName === run.name;
    if (isFleeing && (matchTimer.now + entity._globalIndex * GLANCE.time) % GLANCE.every > GLANCE.time) return 0;
    return Math.max(-WIDEST, Math.min(WIDEST, way));
  };
  animator.headTurn = new HeadTurn([roleBone.getBone("Bip001 Neck"), roleBone.getBone("Bip001 Head")], () => {
    const passed = matchTimer.now - seenAt;
    seenAt = matchTimer.now;
    angle += (wish() - angle) * (1 - Math.exp(-passed / SPEED));
    return angle;
  });
}
