import { cdn } from "./common/cdn.ts";
import { chance } from "./common/chance.ts";
import { clicks, clickSound } from "./common/clicks.ts";
import { lists } from "./common/lists.ts";
import { nodeEffects } from "./common/nodeEffects.ts";
import { numbers } from "./common/numbers.ts";
import { screenShape } from "./common/screenShape.ts";
import { texts } from "./common/texts.ts";

/** The small functions that the whole game shares. */
export const CommonUtils = {
  ...clicks,
  ...nodeEffects,
  ...screenShape,
  ...chance,
  ...lists,
  ...numbers,
  ...texts,
  ...cdn,

  /** A click handler that plays a sound of its own sets it: the common one is left out this time. */
  get StopPlayclicksound(): boolean {
    return clickSound.skipNext;
  },
  set StopPlayclicksound(skip: boolean) {
    clickSound.skipNext = skip;
  },
};
