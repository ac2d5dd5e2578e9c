import { chance } from "../core/common/chance.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import type { CharacterRow } from "../core/tables/CharacterRow.ts";
import { assign } from "../engine/base/assign.ts";
import type { Buff } from "../framework/records/Buff.ts";
import { BuffId } from "../framework/records/BuffId.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { stackBuff } from "./stackBuff.ts";

/** How a change of health is applied: 1 is softened by the defence, 2 isn't. */
export type HarmKind = 1 | 2;

/** `buffType` of buffs that prevent their carrier from using skills. */
const BINDING_BUFF_TYPE = 244;

/** Health, shield, strength and buffs of a character. */
export class AttrSystem extends EntitySystem {
  /** Factor on the speed. */
  speedPer = 1;
  /** Factor on the time for which the breath lasts in a hide point. */
  breathHoldPer = 1;
  /** Oldest first. Each change creates a new list, so that buffs may come and go while the list is iterated. */
  buffs: readonly Buff[] = [];
  Shieldvalue = 0;
  /** Chance that an effect with a probability hits this character, in percent. */
  rollPercent = 100;
  /** Timid characters run from a catcher. */
  canEscape = false;
  /** Courage, from 1 to 100. */
  breavecowardValue = 0;
  /** Chance to dodge the next hit, in percent. It changes with each hit. */
  beattAckRandom = 0;

  attrCfg!: CharacterRow;
  healthPoint = 0;
  attackPoint = 0;
  defensePoint = 0;

  private dodgeData: number[][] = [];
  private addValue: number[] | undefined;

  initByCfg(cfg: CharacterRow): void {
    this.attrCfg = cfg;
    const { healthPoint, attackPoint, defensePoint } = cfg;
    assign<AttrSystem>(this, { healthPoint, attackPoint, defensePoint });
    const { specificRollSection, courage_fleeRisk_break } = ConfigMgr.instance.getDeedDecisionCfg();
    this.breavecowardValue = chance.RandomNum(...specificRollSection.value);
    this.canEscape = this.breavecowardValue <= courage_fleeRisk_break.value;
  }

  /** Rounds the health, limits it to its range, and shows it. */
  syncHp(): void {
    this.healthPoint = Math.min(Math.max(Math.floor(this.healthPoint), 0), this.attrCfg.healthPoint);
    this.entity.roleData.HP = this.healthPoint;
  }

  addHp(value: number): void {
    this.healthPoint += value;
    this.syncHp();
  }

  /** `value` is negative. */
  reduceHp(value: number, kind: HarmKind = 1): void {
    this.healthPoint += kind === 1 ? Math.min(value + this.defensePoint, 0) : value;
  }

  /** Heals with a positive value, harms with a negative one. */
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

  /** Whether this change would leave no health. */
  isDeadForValue(value: number): boolean {
    return this.healthPoint + value <= 0;
  }

  setShieldvalue(value: number): void {
    this.Shieldvalue = value;
  }

  /** Takes a hit from the shield. `value` is negative. An empty shield ends its buff. */
  recvalueOnShield(value: number): void {
    this.Shieldvalue = Math.max(0, this.Shieldvalue + value);
    if (this.Shieldvalue === 0) this.removeBuffById(BuffId.Shielded);
  }

  /** Adds a buff. It may replace buffs that the character has, restart one of them, or be rejected. */
  addBuff(buff: Buff): void {
    const present = this.buffs;
    const { newBuffList, superposed } = stackBuff(this.entity, buff.cfg.id);
    this.removeBuffs((_, place) => newBuffList[place] === null);
    for (const restarted of this.buffs.filter(({ cfg }) => cfg.id === superposed)) {
      restarted.exit();
      restarted.enter();
    }
    if (newBuffList.length > present.length) {
      this.buffs = [...this.buffs, buff];
      buff.enter();
    }
    this.updateBuffIconNum();
  }

  hasBuff(id: number): boolean {
    return this.buffs.some((buff) => buff.cfg.id === id);
  }

  get canUseSkills(): boolean {
    return !this.buffs.some(({ cfg }) => cfg.buffType === BINDING_BUFF_TYPE);
  }

  removeBuffById(id: number): void {
    this.removeBuffs(({ cfg }) => cfg.id === id);
  }

  removeAllBuff(): void {
    this.removeBuffs(() => true);
  }

  /** Removes the buffs that end when their carrier is knocked down. */
  removeCollapseBuffs(): void {
    this.removeBuffs(({ cfg }) => cfg.isCollapseRemove);
  }

  /** `odds`: [initial chance, range]. `change`: [after a dodge, after a hit]. */
  setDodgeData(odds: number[], change: number[]): void {
    this.dodgeData = [odds, change];
    this.beattAckRandom = odds[0];
  }

  getishasbuff701101001(): number[][] {
    return this.dodgeData;
  }

  clearDodgeData(): void {
    this.dodgeData = [];
    this.beattAckRandom = 0;
  }

  setAddValue(values: number[]): void {
    this.addValue = values;
  }

  getAddValue(): number[] | undefined {
    return this.addValue;
  }

  clearAddValue(): void {
    this.addValue = undefined;
  }

  override _update(): void {
    for (const buff of this.buffs) {
      // An earlier buff may have removed this one.
      if (!this.buffs.includes(buff)) continue;
      if (buff.isFinished) this.removeBuffs((other) => other === buff);
      else buff.update();
    }
    if (this.entity.roleData.isPlayerRole) this.updateIconPro();
  }

  private removeBuffs(leaves: (buff: Buff, place: number) => boolean): void {
    const leaving = this.buffs.filter(leaves);
    if (!leaving.length) return;
    this.buffs = this.buffs.filter((buff) => !leaving.includes(buff));
    for (const buff of leaving) buff.exit();
    this.updateBuffIconNum();
  }

  /** Shows the player's buffs as icons. */
  private updateBuffIconNum(): void {
    if (!this.entity.roleData.isPlayerRole) return;
    const { buffBox } = this.entity.match.gameViewMgr;
    let count = 0;
    for (const buff of this.buffs) {
      buff.iconIndex = buff.cfg.icon ? ++count : -1;
      if (buff.cfg.icon) buffBox.setBuffIcon(count, ConfigMgr.instance.getBuffIconUrlById(buff.cfg.id));
    }
    buffBox.setBuffIconNum(count);
    this.updateIconPro();
  }

  private updateIconPro(): void {
    const { buffBox } = this.entity.match.gameViewMgr;
    for (const { iconIndex, buffPer } of this.buffs) buffBox.drawBuffMask(iconIndex, buffPer);
  }
}
