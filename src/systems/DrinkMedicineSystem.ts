import { chance } from "../core/common/chance.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { PropId } from "../framework/records/PropId.ts";
import { skillRecords } from "../framework/records/skillRecords.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { hunterOf } from "./hunterOf.ts";

/** Ticks between two thoughts of it. */
const THOUGHT = 600;
/** Share of the health from which on nobody needs it. */
const WELL = 0.6;
/** ms from the end of the clip until it goes on. */
const REST = 100;

/** Lets a computer hider stop and drink when it is hurt and left in peace, a few times in a match. */
export class DrinkMedicineSystem extends EntitySystem {
  /** A minute between two drinks. */
  override coolFrames = 3600;
  private readonly potion = skillRecords.ofSkill(ConfigMgr.instance.getPropCfgById(PropId.HealthPotion)!.skillID!, this.entity)!;
  private drinksLeft = chance.RandomNum(...ConfigMgr.instance.getGlobalCfg().aiDrinkMedichineLimit.value);
  private avoidWhenHunted = true;
  private fullHp = 0;
  private lastHp = 0;
  private ticks = 0;

  /** After the tree is bound. `isCommon`: who is hunted doesn't drink. */
  override init(isCommon = true): void {
    this.avoidWhenHunted = isCommon;
    this.fullHp = this.lastHp = this.entity.attrSystem.healthPoint;
  }

  override _update(): void {
    const { attrSystem, stateSystem, skillSystem } = this.entity;
    if (stateSystem.isDrink && (skillSystem.lastBeAttkSkill || attrSystem.healthPoint <= 0)) this.spill();
    if (++this.ticks % THOUGHT) return;
    const isSteady = attrSystem.healthPoint === this.lastHp;
    this.lastHp = attrSystem.healthPoint;
    if (!isSteady || this.lastHp / this.fullHp > WELL || !this.drinksLeft || stateSystem.cannotDrink()) return;
    if ((this.avoidWhenHunted && hunterOf(this.entity)) || !this.checkCoolTime()) return;
    this.drinksLeft--;
    void this.drink();
  }

  private async drink(): Promise<void> {
    const { stateSystem, skillSystem } = this.entity;
    const { attackForwardTime, operantTime, skillAction, skillActionTime } = this.potion.skillCfg!;
    stateSystem.isDrink = true;
    await matchTimer.wait(attackForwardTime, this);
    this.entity.playAniByName(skillAction, true, skillActionTime, 0, false, true);
    await matchTimer.wait(operantTime, this);
    skillSystem.beAttack(this.potion.clone());
    await matchTimer.wait(skillActionTime - operantTime + REST, this);
    stateSystem.isDrink = false;
  }

  /** Who is hit meanwhile has drunk nothing. */
  private spill(): void {
    matchTimer.clearAll(this);
    this.entity.stateSystem.isDrink = false;
  }
}
