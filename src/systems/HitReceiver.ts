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

/** `effectSlaveType` of what takes health. */
const HARM = 103;

/** Who carries them has no defence. */
const WOUNDS = [BuffId.Cut, BuffId.Bleeding];
/** Effects: of the cut that opened the wounds, which doesn't hurt through them; and the blow that kills who is doomed. */
const CUT = 20101;
const DEADLY = 200801;

/** What a hit does to a character: whether it lands, what it takes and brings, and for how long its victim reels. */
export class HitReceiver {
  constructor(private readonly entity: GameEntity) {}

  /** The record is the hit's own: a copy for each. */
  beAttack(record: BuffRecord): void {
    const { gameInfo, match, isMainRole, stateSystem } = this.entity;
    // Who sits in a hide point goes on looking out of it, whatever a spell does there: being torn out ends that. So does who works on at a crystal.
    const goesOn = stateSystem.isHide || (stateSystem.isControlMachine && record.harmDefenseIntervention !== 1);
    if (isMainRole && !goesOn) match.mapMgr.cameraScript.clearFixedAni();
    gameInfo.flag_hitWithHiding = gameInfo.flag_tryHiding;
    if (this.dodges() || (record.harmDefenseIntervention === 1 && this.isParried(record))) return;
    matchTimer.once(record.skillCfg?.resultDelayTime ?? 0, this, () => this.onHitEffect(record));
  }

  /** Hits that are still under way come to nothing. */
  clear(): void {
    const { skillSystem } = this.entity;
    matchTimer.clearAll(this);
    skillSystem.beAttkSkills = [];
    skillSystem.lastBeAttkSkill = undefined;
  }

  /** Luck asks nobody who strikes: it may dodge one's own potion. */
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

  /** For blows that make reel. Answers whether everything has been done about it. */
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
    if (WOUNDS.some((id) => attrSystem.hasBuff(id))) {
      this.harm(
        this.valueOf(
          record,
          record.effectCfgs.filter(({ id }) => id !== CUT),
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

  /** Who isn't thrown off by a blow is seen to be hurt all the same. */
  private flinch({ originEntity, skillCfg }: BuffRecord): void {
    bodyLooks.strike(this.entity.sp);
    if (originEntity?.sp && skillCfg) showHitOn(this.entity, skillCfg.id, originEntity.sp);
  }

  /** Whatever the character did, it drops it. */
  private reel(record: BuffRecord): void {
    const { skillSystem, bttree } = this.entity;
    skillSystem.lastBeAttkSkill = record;
    skillSystem.endConcealment();
    bttree?.reset();
    skillSystem.beAttkSkills = [...skillSystem.beAttkSkills, record];
    matchTimer.once(record.skillCfg?.hitActionTime ?? 0, this, () => this.removeBeAttkSkill(record));
  }

  /** It has stopped reeling from this one. */
  private removeBeAttkSkill(record: BuffRecord): void {
    const { skillSystem } = this.entity;
    skillSystem.beAttkSkills = skillSystem.beAttkSkills.filter((other) => other !== record);
    if (skillSystem.lastBeAttkSkill === record) skillSystem.lastBeAttkSkill = undefined;
  }

  private onHitEffect(record: BuffRecord): void {
    const { isMainRole } = this.entity;
    for (const effect of record.effectCfgs) {
      if (effect.effectSlaveType === HARM && !(isMainRole && AppConfig.debug_god)) this.wound(effect, record);
    }
    if (record.extra.isMachineFailResile && isMainRole) cry(this.entity);
    giveBuffs(record.buffs, this.entity);
  }

  private wound(effect: EffectRow, record: BuffRecord): void {
    const { attrSystem, gameInfo } = this.entity;
    const isDeadly = AppConfig.Mustkill || (effect.id === DEADLY && attrSystem.hasBuff(BuffId.Doomed));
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

  /** Takes health, which is heard, and counts who is knocked down by it. */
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

  /** Health that a hit takes, below 0: that of its last harmful effect. Nobody strikes without strength. */
  private valueOf({ originEntity }: BuffRecord, effects: readonly EffectRow[]): number {
    const effect = [...effects].reverse().find(({ effectSlaveType }) => effectSlaveType === HARM);
    if (!effect) return 0;
    const value = effect.effectValue1 as number;
    return effect.effectValueType === 1 ? value : value * (originEntity?.attrSystem.attackPoint ?? 0);
  }
}
