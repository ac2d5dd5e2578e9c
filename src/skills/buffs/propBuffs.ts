import type { SkillArea } from "../SkillArea.ts";
import { BuffData30102 } from "./BuffData30102.ts";
import { BuffData30105 } from "./BuffData30105.ts";
import { BuffData30207 } from "./BuffData30207.ts";
import { BuffData30302 } from "./BuffData30302.ts";
import { BuffData30304 } from "./BuffData30304.ts";
import { BuffDataBase } from "./BuffDataBase.ts";
import { BuffEndSound } from "./BuffEndSound.ts";
import { BuffGhostRole } from "./BuffGhostRole.ts";
import { BuffMapEffect } from "./BuffMapEffect.ts";
import { BuffMonsterEffect } from "./BuffMonsterEffect.ts";
import { FireLanternBuff } from "./FireLanternBuff.ts";
import { HealthPotionBuff } from "./HealthPotionBuff.ts";
import { HitImmunityBuff } from "./HitImmunityBuff.ts";
import { StandInDollBuff } from "./StandInDollBuff.ts";
import { WindHourglassBuff } from "./WindHourglassBuff.ts";

/** What potions and relics do to who uses them, and weapons to catchers. */
export const propBuffs: SkillArea = {
  buffs: {
    30101: HealthPotionBuff,
    30102: BuffData30102,
    30104: BuffDataBase,
    30105: BuffData30105,
    30201: BuffGhostRole,
    30202: BuffEndSound,
    30203: HitImmunityBuff,
    30204: BuffMapEffect,
    30205: BuffMonsterEffect,
    30206: StandInDollBuff,
    30207: BuffData30207,
    30301: FireLanternBuff,
    30302: BuffData30302,
    30303: WindHourglassBuff,
    30304: BuffData30304,
  },
};
