import { sameFor } from "../sameFor.ts";
import { BeHitAction30301 } from "./BeHitAction30301.ts";
import { BeHitAction30302 } from "./BeHitAction30302.ts";

/** How creatures reel from the hiders' weapons. */
export const creatureHits = {
  reactions: {
    30301: BeHitAction30301,
    ...sameFor(BeHitAction30302, 30302, 30303),
  },
};
