import type { BuffRecord } from "../records/BuffRecord.ts";
import { skillRecords } from "../records/skillRecords.ts";

/** A catcher's blow, whose record is reused. */
const BLOW = 200101;
/** `effectSlaveType` of an effect that takes no health. */
const HARMLESS = 0;

/** The harmless blow of a machine that was handled wrongly. It has no owner. */
export function machineFailure(): BuffRecord {
  const record = skillRecords.ofSkill(BLOW, undefined)!;
  record.effectCfgs = record.effectCfgs.map((row) => ({ ...row, effectSlaveType: HARMLESS }));
  record.extra.isMachineFailResile = true;
  return record;
}
