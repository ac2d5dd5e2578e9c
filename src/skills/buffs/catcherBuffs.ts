import { sameFor, sameForSteps } from "../sameFor.ts";
import type { SkillArea } from "../SkillArea.ts";
import { BuffBeControlled } from "./BuffBeControlled.ts";
import { BuffData20202 } from "./BuffData20202.ts";
import { BuffData20203 } from "./BuffData20203.ts";
import { BuffData20402 } from "./BuffData20402.ts";
import { BuffDataBase } from "./BuffDataBase.ts";
import { BuffMaxHp } from "./BuffMaxHp.ts";
import { BuffSpeed } from "./BuffSpeed.ts";
import { BuffTraction } from "./BuffTraction.ts";
import { seen } from "./seen.ts";
import { TractionBuff } from "./TractionBuff.ts";

const BuffPooledEffect = seen();
/** Stars round the head. */
const BuffFollowEffect = seen(BuffDataBase, 0.8);
const BuffPositionEffect = seen(BuffDataBase, 0.01);

/** What catchers put on hiders, and the called robot on a catcher. */
export const catcherBuffs: SkillArea = {
  buffs: {
    // What a cut leaves; it gives both.
    ...sameFor(BuffPooledEffect, 20102, 20103),
    20202: BuffData20202,
    20203: BuffData20203,
    20302: BuffFollowEffect,
    20402: BuffData20402,
    20502: BuffBeControlled,
    20601: BuffSpeed,
    // The gaze of death: no shield helps, and the next blow may be the last.
    20801: seen(BuffDataBase, -0.7),
    ...sameForSteps(TractionBuff, 200103001, 201103001, 100_000),
    902001: BuffTraction,
    // No row asks for these yet.
    20602: BuffMaxHp,
    ...sameFor(BuffPooledEffect, 20503, 20701),
    20301: BuffPositionEffect,
  },
};
