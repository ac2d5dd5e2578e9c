import type { EffectRow } from "../../core/tables/effect.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import { pool } from "../../engine/base/pool.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import { Vector3Ex } from "../geometry/Vector3Ex.ts";
import type { Buff } from "./Buff.ts";

/** One use of a skill, with its effects and buffs. */
export class BuffRecord {
  private static _id = 0;

  readonly id = BuffRecord._id++;
  /** `id` of the original record; -1 if this is the original. */
  copyOrginId = -1;
  /** User of the skill. Undefined for a failed machine. */
  originEntity: GameEntity | undefined;
  skillCfg: SkillRow | undefined;
  effectCfgs: EffectRow[] = [];
  buffs: Buff[] = [];
  /** Buffs for the user. */
  selfBuffCfgs: Buff[] = [];
  /** 1: the hit character shows a reaction. */
  harmDefenseIntervention = 0;
  /** Time on the clock of the match, in ms; -1 before the first use. */
  lastUseTime = -1;
  /** The skill has taken effect. */
  isEffect = false;
  readonly position = new Vector3Ex();
  /** Further flags, such as `isMachineFailResile`. */
  extra: Record<string, unknown> = {};

  /** An empty record from the pool. */
  static create(): BuffRecord {
    const record = pool.take("BuffRecord", () => new BuffRecord());
    record.copyOrginId = -1;
    record.originEntity = undefined;
    record.skillCfg = undefined;
    record.effectCfgs = [];
    record.buffs = [];
    record.selfBuffCfgs = [];
    record.harmDefenseIntervention = 0;
    record.lastUseTime = -1;
    record.isEffect = false;
    record.position.toDefault();
    record.extra = {};
    return record;
  }

  /** A copy with the same rows and buffs, without `extra`. */
  clone(): BuffRecord {
    const copy = BuffRecord.create();
    copy.copyOrginId = this.copyOrginId === -1 ? this.id : this.copyOrginId;
    copy.originEntity = this.originEntity;
    copy.skillCfg = this.skillCfg;
    copy.effectCfgs = this.effectCfgs;
    copy.buffs = this.buffs;
    copy.selfBuffCfgs = this.selfBuffCfgs;
    copy.harmDefenseIntervention = this.harmDefenseIntervention;
    copy.lastUseTime = this.lastUseTime;
    copy.position.copy(this.position);
    return copy;
  }

  /** Returns the record to the pool. Its other fields can be read until it is taken again. */
  recover(): void {
    this.extra = {};
    this.lastUseTime = -1;
    pool.give("BuffRecord", this);
  }
}
