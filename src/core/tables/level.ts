import * as v from "valibot";
import { id, pair } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  scoreSection: pair,
});

export const level = rowsById(row);

export type LevelRow = v.InferOutput<typeof row>;
