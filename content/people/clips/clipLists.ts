/*
 * Gathers the clip plans into one list for hiders and one for catchers. The hiders' list is a new
 * array ending with the withLunge clips; the catchers' list is MONSTER_CLIPS itself, not a copy.
 */
import type { ClipPlan } from "../motion/ClipPlan.ts";
import { HIDER_ENDINGS } from "./hiderEndings.ts";
import { HIDER_HURT } from "./hiderHurt.ts";
import { HIDER_MOVING } from "./hiderMoving.ts";
import { HIDER_USING } from "./hiderUsing.ts";
import { MONSTER_CLIPS } from "./monsterClips.ts";
import { PUPPET } from "./puppet.ts";
import { withLunge } from "./withLunge.ts";

/** The first of the skills by which puppets strike, all alike. */
const PUPPETS_BLOW = 800101;

export const HIDER_CLIPS: readonly ClipPlan[] = [...HIDER_MOVING, ...HIDER_USING, ...HIDER_HURT, ...HIDER_ENDINGS, ...withLunge(PUPPET, PUPPETS_BLOW)];
export const CATCHER_CLIPS: readonly ClipPlan[] = MONSTER_CLIPS;
