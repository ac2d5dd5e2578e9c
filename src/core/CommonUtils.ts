import { cdn } from "./common/cdn.ts";
import { chance } from "./common/chance.ts";
import { clicks, clickSound } from "./common/clicks.ts";
import { lists } from "./common/lists.ts";
import { nodeEffects } from "./common/nodeEffects.ts";
import { numbers } from "./common/numbers.ts";
import { screenShape } from "./common/screenShape.ts";
import { texts } from "./common/texts.ts";

/** Shared helper functions. */
export const CommonUtils = {
  ...clicks,
  ...nodeEffects,
  ...screenShape,
  ...chance,
  ...lists,
  ...numbers,
  ...texts,
  ...cdn,

  /** Skips the common click sound once. Set by click handlers with a sound of their own. */
  get StopPlayclicksound(): boolean {
    return clickSound.skipNext;
  },
  set StopPlayclicksound(skip: boolean) {
    clickSound.skipNext = skip;
  },
};
