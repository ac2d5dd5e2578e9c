import { gesture } from "./clips/gesture.ts";
import { hiderRun, hiderStand } from "./clips/hiderMoving.ts";
import { STAND } from "./clips/hiderPoses.ts";
import { monsterStand, monsterWalk } from "./clips/monsterClips.ts";
import { withLunge } from "./clips/withLunge.ts";
import type { Figure } from "./Figure.ts";
import type { ClipPlan } from "./motion/ClipPlan.ts";

/** ms */
const HABIT_TIME = 2600;

/** Everybody moves in his own way; the other clips are shared. */
export function ownClips({ id, kind, size, gait, stance, habit, running, clips: more = [] }: Figure): ClipPlan[] {
  const clips = withLunge(more, id * 100 + 1, size);
  const move = kind === "hider" ? hiderRun(size, gait, running) : monsterWalk(size, gait, { ...stance, ...running });
  if (!stance) return [move, ...clips];
  const stand = kind === "hider" ? hiderStand(stance) : monsterStand(stance);
  if (!habit) return [move, stand, ...clips];
  // People who stand side by side don't fidget in step.
  stand.habit = { clip: "relax", after: 2 + ((id * 3) % 5) };
  return [move, stand, gesture("relax", HABIT_TIME, { ...STAND, ...stance }, habit, { loop: true }), ...clips];
}
