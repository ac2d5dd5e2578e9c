import { sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";
import { BuffBeControlled } from "./BuffBeControlled.ts";
import { BuffData20202 } from "./BuffData20202.ts";
import { BuffData20402 } from "./BuffData20402.ts";
import { BuffData20801 } from "./BuffData20801.ts";
import { BuffFollowEffect } from "./BuffFollowEffect.ts";
import { BuffSpeed } from "./BuffSpeed.ts";
import { BuffTraction } from "./BuffTraction.ts";
import { TractionBuff } from "./TractionBuff.ts";

/** What catchers put on hiders, and the called robot on a catcher. */
export const catcherBuffs: SkillArea = {
  buffs: {
    20102: BuffFollowEffect,
    20103: BuffFollowEffect,
    20202: BuffData20202,
    20302: BuffFollowEffect,
    20402: BuffData20402,
    20502: BuffBeControlled,
    20601: BuffSpeed,
    20801: BuffData20801,
    ...sameForSteps(TractionBuff, 200103001, 201103001, 100_000),
    902001: BuffTraction,
  },
};
