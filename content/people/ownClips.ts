import { skillRows } from "../skillRows.ts";
import { gesture } from "./clips/gesture.ts";
import { hiderRun, hiderStand } from "./clips/hiderMoving.ts";
import { STAND } from "./clips/hiderPoses.ts";
import { lunge } from "./clips/lunge.ts";
import { monsterStand, monsterWalk } from "./clips/monsterClips.ts";
import type { Figure } from "./Figure.ts";
import type { ClipPlan } from "./motion/ClipPlan.ts";

/** ms */
const HABIT_TIME = 2600;

/** Ticks after which any leap ends, and ticks in a second. */
const LONGEST_LEAP = 76;
const TICKS = 60;

/** With its blow a hunter has the same on the run, if it leaps. */
function withLunge({ id, size, clips = [] }: Figure): readonly ClipPlan[] {
  const blow = clips.find(({ name }) => name === "attack1");
  if (!blow) return clips;
  const { skillSlidingDistance: way, skillSlidingTime: time } = skillRows[id * 100 + 1];
  return way ? [...clips, lunge(blow, (way / time) * (TICKS / size), Math.min(LONGEST_LEAP, time) / TICKS)] : clips;
}

/** Everybody moves in his own way; the other clips are shared. */
export function ownClips(figure: Figure): ClipPlan[] {
  const { id, kind, size, gait, stance, habit, running } = figure;
  const clips = withLunge(figure);
  const move = kind === "hider" ? hiderRun(size, gait, running) : monsterWalk(size, gait, { ...stance, ...running });
  if (!stance) return [move, ...clips];
  const stand = kind === "hider" ? hiderStand(stance) : monsterStand(stance);
  if (!habit) return [move, stand, ...clips];
  // People who stand side by side don't fidget in step.
  stand.habit = { clip: "relax", after: 2 + ((id * 3) % 5) };
  return [move, stand, gesture("relax", HABIT_TIME, { ...STAND, ...stance }, habit, { loop: true }), ...clips];
}
