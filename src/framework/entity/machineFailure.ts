import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { EffectRow } from "../../core/tables/effect.ts";
import { BuffRecord } from "../records/BuffRecord.ts";

const SKILL = 200101;
/** `effectSlaveType` of an effect that takes no health. */
const HARMLESS = 0;

/** The blow of a machine that was handled wrongly: like a catcher's, but without harm, and by nobody. */
export function machineFailure(): BuffRecord {
  const record = BuffRecord.create();
  record.skillCfg = ConfigMgr.instance.getSkillById(SKILL);
  const effects = (record.skillCfg?.effectID ?? []).map((id) => ConfigMgr.instance.getEffectCfgById(id));
  record.effectCfgs = effects
    .filter((row): row is EffectRow => row !== undefined)
    .map((row) => Object.assign(structuredClone(row), { effectSlaveType: HARMLESS }));
  record.harmDefenseIntervention = record.effectCfgs.some((row) => row.harmDefenseIntervention === 1) ? 1 : 0;
  record.extra.isMachineFailResile = true;
  return record;
}
