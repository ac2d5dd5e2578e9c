import { chance } from "../core/common/chance.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { PropId } from "../framework/records/PropId.ts";
import { skillRecords } from "../framework/records/skillRecords.ts";
import { catcherAtHand } from "./catcherAtHand.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { hunterOf } from "./hunterOf.ts";
import { nearHunters } from "./memory/nearHunters.ts";
import { noticedHunter } from "./noticedHunter.ts";

/** Ticks between two checks of the health. */
const CHECK_INTERVAL = 600;
/** Pause after the clip, in ms. */
const PAUSE_AFTER_CLIP = 100;

/** Lets a hurt computer hider drink a potion where no hunter is near, a few times in a match. */
export class DrinkMedicineSystem extends EntitySystem {
  /** Ticks between two drinks. */
  override coolFrames = 3600;
  private readonly potion = skillRecords.ofSkill(
    ConfigMgr.instance.getPropCfgById(PropId.HealthPotion)!.skillID!,
    this.entity,
  )!;
  private drinksLeft = chance.RandomNum(...ConfigMgr.instance.getGlobalCfg().aiDrinkMedichineLimit.value);
  private fullHp = 0;
  private lastHp = 0;
  private ticks = 0;

  /** Called when the character has its tree. */
  override init(): void {
    this.fullHp = this.lastHp = this.entity.attrSystem.healthPoint;
  }

  override _update(): void {
    const { attrSystem, stateSystem, skillSystem } = this.entity;
    if (stateSystem.isDrink && (skillSystem.lastBeAttkSkill || attrSystem.healthPoint <= 0 || this.seesDanger()))
      this.spill();
    if (++this.ticks % CHECK_INTERVAL) return;
    const isSteady = attrSystem.healthPoint === this.lastHp;
    this.lastHp = attrSystem.healthPoint;
    const isHurt = this.lastHp / this.fullHp <= ConfigMgr.instance.getGlobalCfg().aiDrinkMedicineHealth.value;
    if (!isSteady || !isHurt || !this.drinksLeft || stateSystem.cannotDrink()) return;
    if (hunterOf(this.entity) || nearHunters(this.entity).length || !this.checkCoolTime()) return;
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
    await matchTimer.wait(skillActionTime - operantTime + PAUSE_AFTER_CLIP, this);
    stateSystem.isDrink = false;
  }

  private seesDanger(): boolean {
    return (noticedHunter(this.entity) ?? catcherAtHand(this.entity)) !== undefined;
  }

  /** Interrupts the drink without any effect. */
  private spill(): void {
    matchTimer.clearAll(this);
    this.entity.stateSystem.isDrink = false;
  }
}
