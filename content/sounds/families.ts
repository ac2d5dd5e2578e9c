import type { Family } from "./Family.ts";
import { music } from "./music/music.ts";
import * as castle from "./recipes/castle.ts";
import * as catchers from "./recipes/catchers.ts";
import * as screens from "./recipes/interface.ts";
import * as people from "./recipes/people.ts";
import * as props from "./recipes/props.ts";
import { steps } from "./recipes/steps.ts";

/** Every sound of the game. */
export const families: readonly Family[] = [
  ...Object.values(screens),
  ...Object.values(castle),
  ...Object.values(people),
  ...Object.values(catchers),
  ...Object.values(props),
  ...steps,
  ...music,
];
