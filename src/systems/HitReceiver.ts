import { AppConfig } from "../core/AppConfig.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import type { EffectRow } from "../core/tables/effect.ts";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { random } from "../engine/time/random.ts";
import { bodyLooks } from "../framework/entity/bodyLooks.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { BuffId } from "../framework/records/BuffId.ts";
import type { BuffRecord } from "../framework/records/BuffRecord.ts";
import { giveBuffs } from "../framework/records/giveBuffs.ts";
import type { HarmKind } from "./AttrSystem.ts";
import { cry } from "./cry.ts";
import { showHitOn } from "./showHitOn.ts";

/** `effectSlaveType` of effects that take health. */
const HARM_EFFECT = 103;

/** Buffs that cancel the defence. */
const WOUND_BUFFS = [BuffId.Cut, BuffId.Bleeding];
/** Effect of the blow that opens a wound. It doesn't hurt a wounded victim. */
const WOUNDING_EFFECT = 20101;
/** Effect of the blow that kills a doomed victim. */
const DEADLY_EFFECT = 200801;

/** Applies a hit to a character: dodging, protection, damage, buffs and the time for which it reels. */
export class HitReceiver {
  constructor(private readonly entity: GameEntity) {}

  /** `record` is a copy for this hit. */
  beAttack(record: BuffRecord): void {
    const { gameInfo, match, isMainRole, stateSystem } = this.entity;
    // Only blows interrupt the view from a hide point or a crystal.
    const keepsView = stateSystem.isHide || (stateSystem.isControlMachine && record.harmDefenseIntervention !== 1);
    if (isMainRole && !keepsView) match.mapMgr.cameraScript.clearFixedAni();
    gameInfo.flag_hitWithHiding = gameInfo.flag_tryHiding;
    if (this.dodges() || (record.harmDefenseIntervention === 1 && this.isParried(record))) return;
    matchTimer.once(record.skillCfg?.resultDelayTime ?? 0, this, () => this.onHitEffect(record));
  }

  /** Cancels hits that haven't taken effect yet. */
  clear(): void {
    const { skillSystem } = this.entity;
    matchTimer.clearAll(this);
    skillSystem.beAttkSkills = [];
    skillSystem.lastBeAttkSkill = undefined;
  }

  /** Dodging by luck. It may also dodge the character's own potion. */
  private dodges(): boolean {
    const { attrSystem, isMainRole, match, roleData } = this.entity;
    const [odds, change] = attrSystem.getishasbuff701101001();
    if (!odds || !attrSystem.hasBuff(BuffId.Lucky)) return false;
    const hasDodged = random.next() * odds[1] < attrSystem.beattAckRandom;
    attrSystem.beattAckRandom += change[hasDodged ? 0 : 1];
    if (!hasDodged) return false;
    if (isMainRole) GlobalEvents.instance.event(EventName.UI_SHOW_TIPS, "闪避成功");
    else if (match.gameMgr.monsterCampEntities[0]?.isMainRole)
      GlobalEvents.instance.event(EventName.UI_SHOW_TIPS, `${roleData.getName()}闪避了此攻击`);
    return true;
  }

  /** Handles a blow that makes its victim reel. Returns true if nothing else of it takes effect. */
  private isParried(record: BuffRecord): boolean {
    const { attrSystem } = this.entity;
    if (attrSystem.hasBuff(BuffId.Amulet)) {
      attrSystem.removeBuffById(BuffId.Amulet);
      return true;
    }
    if (attrSystem.hasBuff(BuffId.Tough) && record.originEntity) {
      this.harm(this.valueOf(record, record.effectCfgs), record);
      this.flinch(record);
      return true;
    }
    this.reel(record);
    if (WOUND_BUFFS.some((id) => attrSystem.hasBuff(id))) {
      this.harm(
        this.valueOf(
          record,
          record.effectCfgs.filter(({ id }) => id !== WOUNDING_EFFECT),
        ),
        record,
        2,
      );
      return true;
    }
    if (!attrSystem.hasBuff(BuffId.Shielded) || attrSystem.hasBuff(BuffId.Doomed)) return false;
    attrSystem.recvalueOnShield(this.valueOf(record, record.effectCfgs));
    return true;
  }

  /** Shows a hit on a victim that doesn't reel. */
  private flinch({ originEntity, skillCfg }: BuffRecord): void {
    bodyLooks.strike(this.entity.sp);
    if (originEntity?.sp && skillCfg) showHitOn(this.entity, skillCfg.id, originEntity.sp);
  }

  /** Interrupts everything that the character does. */
  private reel(record: BuffRecord): void {
    const { skillSystem, bttree } = this.entity;
    skillSystem.lastBeAttkSkill = record;
    skillSystem.endConcealment();
    bttree?.reset();
    skillSystem.beAttkSkills = [...skillSystem.beAttkSkills, record];
    matchTimer.once(record.skillCfg?.hitActionTime ?? 0, this, () => this.removeBeAttkSkill(record));
  }

  /** Ends the reeling from one hit. */
  private removeBeAttkSkill(record: BuffRecord): void {
    const { skillSystem } = this.entity;
    skillSystem.beAttkSkills = skillSystem.beAttkSkills.filter((other) => other !== record);
    if (skillSystem.lastBeAttkSkill === record) skillSystem.lastBeAttkSkill = undefined;
  }

  private onHitEffect(record: BuffRecord): void {
    const { isMainRole } = this.entity;
    for (const effect of record.effectCfgs) {
      if (effect.effectSlaveType === HARM_EFFECT && !(isMainRole && AppConfig.debug_god)) this.wound(effect, record);
    }
    if (record.extra.isMachineFailResile && isMainRole) cry(this.entity);
    giveBuffs(record.buffs, this.entity);
  }

  private wound(effect: EffectRow, record: BuffRecord): void {
    const { attrSystem, gameInfo } = this.entity;
    const isDeadly = AppConfig.Mustkill || (effect.id === DEADLY_EFFECT && attrSystem.hasBuff(BuffId.Doomed));
    const rest = attrSystem.healthPoint + attrSystem.defensePoint;
    const value = isDeadly ? (effect.effectValue1 as number) * rest : this.valueOf(record, [effect]);
    const stats = record.originEntity?.gameInfo;
    if (stats) {
      stats.hitCount++;
      stats.damageNum -= value;
    }
    gameInfo.damageTaken -= value;
    this.harm(value, record);
  }

  /** Takes health, and counts falls. */
  private harm(value: number, { originEntity }: BuffRecord, kind: HarmKind = 1): void {
    const { attrSystem, gameInfo, match } = this.entity;
    cry(this.entity);
    const wasUp = attrSystem.healthPoint > 0;
    attrSystem.countHp(value, kind);
    if (wasUp && attrSystem.healthPoint <= 0) {
      gameInfo.collapseNum++;
      if (originEntity) originEntity.gameInfo.hitDownNum++;
      if (originEntity?.isMainRole) match.player.totalHitDownNum++;
    }
    GlobalEvents.instance.event(EventName.UpdateHeadIcon, this.entity);
  }

  /** Health that a hit takes, as a negative number. Only its last harmful effect counts. */
  private valueOf({ originEntity }: BuffRecord, effects: readonly EffectRow[]): number {
    const effect = [...effects].reverse().find(({ effectSlaveType }) => effectSlaveType === HARM_EFFECT);
    if (!effect) return 0;
    const value = effect.effectValue1 as number;
    return effect.effectValueType === 1 ? value : value * (originEntity?.attrSystem.attackPoint ?? 0);
  }
}
