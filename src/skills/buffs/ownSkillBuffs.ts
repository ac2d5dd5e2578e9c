import type { SkillArea } from "../SkillArea.ts";
import { BuffAreaSpeed } from "./BuffAreaSpeed.ts";
import { BuffClearable } from "./BuffClearable.ts";
import { BuffData700301001 } from "./BuffData700301001.ts";
import { BuffData700601002 } from "./BuffData700601002.ts";
import { BuffData700901001 } from "./BuffData700901001.ts";
import { BuffData701101001 } from "./BuffData701101001.ts";
import { BuffData701201001 } from "./BuffData701201001.ts";
import { BuffData90101 } from "./BuffData90101.ts";
import { BuffDataBase } from "./BuffDataBase.ts";
import { BuffHeal } from "./BuffHeal.ts";
import { BuffIndexedEffect } from "./BuffIndexedEffect.ts";
import { BuffSelfSpeed } from "./BuffSelfSpeed.ts";
import { HealAuraBuff } from "./HealAuraBuff.ts";
import { seen } from "./seen.ts";

/** What the hiders' own skills and the dash leave on somebody for a while. */
export const ownSkillBuffs: SkillArea = {
  buffs: {
    90101: BuffData90101,
    700101001: BuffDataBase,
    700201001: BuffDataBase,
    700301001: seen(BuffData700301001),
    700301002: BuffSelfSpeed,
    700401001: seen(BuffAreaSpeed),
    700501001: BuffIndexedEffect,
    700601001: seen(BuffSelfSpeed),
    700601002: seen(BuffData700601002),
    700701001: BuffHeal,
    700801002: HealAuraBuff,
    700901001: seen(BuffData700901001),
    701001001: seen(),
    701101001: seen(BuffData701101001),
    701201001: seen(BuffData701201001),
    701301001: seen(BuffSelfSpeed),
    701301002: BuffDataBase,
    701401001: seen(BuffSelfSpeed),
    701501001: BuffClearable,
  },
};
