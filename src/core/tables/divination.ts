import * as v from "valibot";
import { id } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Prize pool of the round. */
  normalJackpot: id,
  /** Factor by which the demon approaches. */
  devilAppear: v.number(),
});

/** Rounds of a divination. */
export const divination = rowsById(row);
