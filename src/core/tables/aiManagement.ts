import * as v from "valibot";
import { id, ids } from "./fields.ts";
import { rowsById } from "./rowsById.ts";

const row = v.strictObject({
  id,
  /** Skins for computer players. */
  skinRoleID: ids,
  skinBossID: ids,
});

export const aiManagement = rowsById(row);

export type AiManagementRow = v.InferOutput<typeof row>;
