import type { EffectRow } from "../../core/tables/effect.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import { pool } from "../../engine/base/pool.ts";
import type { GameEntity } from "../entity/GameEntity.ts";
import { Vector3Ex } from "../geometry/Vector3Ex.ts";
import type { Buff } from "./Buff.ts";

/** One use of a skill, with the effects and buffs that it brings to whom it hits. */
export class BuffRecord {
  private static _id = 0;

  readonly id = BuffRecord._id++;
  /** `id` of the record that was copied first; -1 for one that is no copy. */
  copyOrginId = -1;
  /** Who used the skill; a failed machine is nobody. */
  originEntity: GameEntity | undefined;
  skillCfg: SkillRow | undefined;
  effectCfgs: EffectRow[] = [];
  buffs: Buff[] = [];
  /** For who uses the skill. */
  selfBuffCfgs: Buff[] = [];
  /** 1: who is hit reels. */
  harmDefenseIntervention = 0;
  /** ms of the game's clock; -1 before the first use */
  lastUseTime = -1;
  /** The skill has begun to work. */
  isEffect = false;
  readonly position = new Vector3Ex();
  /** Flags of this use, such as `isMachineFailResile`. */
  extra: Record<string, unknown> = {};

  /** As new, but for its `id`. */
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

  /** Shares rows and buffs with this one; `extra` stays behind. */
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

  /** Its other fields can still be read until somebody takes it again. */
  recover(): void {
    this.extra = {};
    this.lastUseTime = -1;
    pool.give("BuffRecord", this);
  }
}
