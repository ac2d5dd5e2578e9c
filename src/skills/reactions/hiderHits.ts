import { sameFor, sameForSteps } from "../sameFor.ts";
import { BeHitAction200101 } from "./BeHitAction200101.ts";

/** Reactions of hiders to catchers, their creatures and puppets. */
export const hiderHits = {
  reactions: {
    ...sameFor(BeHitAction200101, 201, 203, 204, 205, 206),
    ...sameFor(BeHitAction200101, 200101, 200201, 200301, 200401, 200501, 200601, 200801),
    ...sameFor(BeHitAction200101, 300101, 300201, 300301, 300401, 300501, 300601, 300801),
    ...sameForSteps(BeHitAction200101, 800101, 801601, 100),
  },
};
