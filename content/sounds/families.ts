import type { Family } from "./Family.ts";
import { music } from "./music/music.ts";
import { castle } from "./recipes/castle.ts";
import { catchers } from "./recipes/catchers.ts";
import { ownSkills } from "./recipes/ownSkills.ts";
import { people } from "./recipes/people.ts";
import { props } from "./recipes/props.ts";
import { screens } from "./recipes/screens.ts";
import { steps } from "./recipes/steps.ts";

/** All sounds of the game. */
export const families: readonly Family[] = [...screens, ...castle, ...people, ...catchers, ...props, ...ownSkills, ...steps, ...music];
