import type { BuffRecord } from "../records/BuffRecord.ts";
import { skillRecords } from "../records/skillRecords.ts";

const SKILL = 200101;
/** `effectSlaveType` of an effect that takes no health. */
const HARMLESS = 0;

/** The blow of a machine that was handled wrongly: like a catcher's, but without harm, and by nobody. */
export function machineFailure(): BuffRecord {
  const record = skillRecords.ofSkill(SKILL, undefined)!;
  record.effectCfgs = record.effectCfgs.map((row) => ({ ...row, effectSlaveType: HARMLESS }));
  record.extra.isMachineFailResile = true;
  return record;
}
