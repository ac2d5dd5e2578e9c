import type { MonsterRow } from "../core/tables/monster.ts";
import type { RoleRow } from "../core/tables/role.ts";
import type { Buff } from "../framework/records/Buff.ts";
import { EntitySystem } from "./EntitySystem.ts";

/** Kind of a change of health: softened by the victim's defence, or taken as it is. */
export type HarmKind = 1 | 2;

/** Health, shield, strength and buffs of a character. */
export class AttrSystem extends EntitySystem {
  /** Factors on the speed, and on the time for which the breath lasts in a hide point. */
  speedPer = 1;
  breathHoldPer = 1;
  buffs: Buff[] = [];
  Shieldvalue = 0;
  /** Draws from 1 to 100 above it spare the character. */
  rollPercent = 100;
  /** Brave enough not to run from a catcher. */
  canEscape = false;
  canRescue = true;

  attrCfg!: RoleRow | MonsterRow;
  healthPoint = 0;
  attackPoint = 0;
  defensePoint = 0;

  initByCfg(cfg: RoleRow | MonsterRow): void {
    this.attrCfg = cfg;
    const { healthPoint, attackPoint, defensePoint } = cfg;
    Object.assign(this, { healthPoint, attackPoint, defensePoint });
  }

  /** Whole, within its bounds, and shown. */
  syncHp(): void {
    this.healthPoint = Math.min(Math.max(Math.floor(this.healthPoint), 0), this.attrCfg.healthPoint);
    this.entity.roleData.HP = this.healthPoint;
  }

  addHp(value: number): void {
    this.healthPoint += value;
    this.syncHp();
  }

  /** `value` is below 0. */
  reduceHp(value: number, kind: HarmKind = 1): void {
    this.healthPoint += kind === 1 ? Math.min(value + this.defensePoint, 0) : value;
  }

  /** Heals above 0, harms below. */
  countHp(value: number, kind: HarmKind = 1): void {
    if (value > 0) this.addHp(value);
    else this.reduceHp(value, kind);
    this.syncHp();
  }

  setHp(value: number): void {
    this.healthPoint = value;
    this.syncHp();
  }

  setHpByRatio(ratio: number): void {
    this.setHp(Math.floor(this.entity.roleData.MaxHP * Math.min(ratio, 1)));
  }

  isFullHp(): boolean {
    return this.healthPoint === this.entity.roleData.MaxHP;
  }

  /** Would this change leave no health? */
  isDeadForValue(value: number): boolean {
    return this.healthPoint + value <= 0;
  }

  setShieldvalue(value: number): void {
    this.Shieldvalue = value;
  }

  /** A hit that the shield takes; `value` is below 0. */
  recvalueOnShield(_value: number): void {}

  addBuff(_buff: Buff): void {}

  hasBuff(id: number): boolean {
    return this.buffs.some((buff) => buff.cfg.id === id);
  }

  removeBuffById(_id: number): void {}

  removeAllBuff(): void {}

  /** Those that end when their bearer goes down. */
  removeCollapseBuffs(): void {}

  /** The growing chance to dodge: [base, range] and [after a dodge, after a hit]. */
  setDodgeData(_chance: number[], _change: number[]): void {}
  getishasbuff701101001(): number[][] {
    return [];
  }
  clearDodgeData(): void {}

  setAddValue(_values: number[]): void {}
  getAddValue(): number[] | undefined {
    return undefined;
  }
  clearAddValue(): void {}
}
