import { list } from "../../src/core/config/readers.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { EventName } from "../../src/core/EventName.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { EntityType } from "../../src/framework/entity/EntityType.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../src/framework/records/BuffRecord.ts";
import type { Match } from "../../src/world/Match.ts";
import type { CharacterReport, SkillReport } from "./MatchReport.ts";

/** ms in which several effects of a skill on a character count as one hit. */
const HIT_INTERVAL = 500;
/** Skill id of the card that trips hiders. */
const CARD_SKILL = 204;
const ORDERS = ["SelSkill", "roleSelfSkill"] as const;

interface Observed {
  entity: GameEntity;
  /** Skills in use, in the order of `ORDERS`. */
  running: (BuffRecord | null | undefined)[];
  isHidden: boolean;
  hides: number;
  falls: number;
  isConverted: boolean;
}

function nameOf(skillId: number): string {
  const tables = ConfigMgr.instance;
  return `${skillId} ${tables.getPropCfgById(skillId)?.name ?? tables.getSkillById(skillId)?.skillShowName ?? ""}`.trim();
}

/** Counts the events of a match by character and by skill. */
export class MatchWatch {
  readonly skills: Record<string, SkillReport> = {};
  rescues = 0;
  /** Longest time without any event for the player, in ms. */
  quiet = 0;
  /** Time at which the player became a puppet, in ms. */
  playerLost: number | undefined;
  private readonly observed = new Map<GameEntity, Observed>();
  private lastEvent = 0;
  /** Buff id → id of the skill that gives it. */
  private readonly givers = new Map<number, number>();
  /** Skill and character → time of the last hit. */
  private readonly lastHits = new Map<string, number>();

  constructor(private readonly match: Match) {
    for (const { id, buffID, selfBuffID } of list("skill")()) {
      for (const buff of [...buffID, ...selfBuffID]) if (!this.givers.has(buff)) this.givers.set(buff, id);
    }
    match.listen(EventName.RoleFallDown, this, (hider) => {
      this.noteEvent(hider).falls++;
      if (hider.stateSystem.skillFall) this.countHit(CARD_SKILL, hider);
    });
    match.listen(EventName.RoleBecomePuppet, this, (hider) => {
      this.noteEvent(hider).isConverted = true;
      if (hider === match.roleEntity) this.playerLost = matchTimer.now;
    });
    match.listen(EventName.RoleTreatSuc, this, (hider) => {
      this.noteEvent(hider);
      this.rescues++;
    });
  }

  /** Called before each tick, after the player's input. */
  look(): void {
    for (const entity of this.match.allEntities) {
      const seen = this.of(entity);
      const { isHide } = entity.stateSystem;
      if (isHide && !seen.isHidden) seen.hides++;
      if (isHide !== seen.isHidden) this.noteEvent(entity);
      seen.isHidden = isHide;
      this.watchSkills(seen);
    }
    const { roleEntity, monsterCampEntities } = this.match;
    const { isControlMachine, isMove } = roleEntity.stateSystem;
    const isHunted = monsterCampEntities.some(
      ({ hatredSystem, isPause }) => !isPause && hatredSystem?.target === roleEntity,
    );
    if (isHunted || (isControlMachine && !isMove)) this.lastEvent = matchTimer.now;
    this.quiet = Math.max(this.quiet, matchTimer.now - this.lastEvent);
  }

  /** Reports on hiders, catchers and creatures. A puppet is part of its hider's report. */
  describe(): CharacterReport[] {
    return [...this.observed.values()]
      .filter(({ entity }) => entity.roleData.type !== EntityType.Puppet)
      .map(({ entity: { roleData, stateSystem, gameInfo, isMainRole }, hides, falls, isConverted }) => ({
        name: roleData.cfg.name,
        isHider: roleData.type === EntityType.Player,
        isCatcher: roleData.type === EntityType.Boss,
        isPlayer: isMainRole,
        hasEscaped: stateSystem.isClear,
        isDead: stateSystem.isDead,
        isConverted,
        hides,
        falls,
        rescues: gameInfo.rescueNum,
        quarters: gameInfo.crystalNum,
        hits: gameInfo.hitCount,
        knockdowns: gameInfo.hitDownNum,
      }));
  }

  private of(entity: GameEntity): Observed {
    const known = this.observed.get(entity);
    if (known) return known;
    const seen: Observed = { entity, running: [], isHidden: false, hides: 0, falls: 0, isConverted: false };
    this.observed.set(entity, seen);
    const { skillSystem, attrSystem } = entity;
    const beAttack = skillSystem.beAttack.bind(skillSystem);
    skillSystem.beAttack = (record) => {
      const id = record.skillCfg?.id;
      // Computer hiders drink potions without an order.
      const isDrink =
        id !== undefined && record.originEntity === entity && !seen.running.some((other) => other?.skillCfg?.id === id);
      if (isDrink) this.skill(id).uses++;
      this.countHit(id, entity);
      beAttack(record);
    };
    const addBuff = attrSystem.addBuff.bind(attrSystem);
    attrSystem.addBuff = (buff) => {
      this.countHit(this.givers.get(buff.cfg.id), entity);
      addBuff(buff);
    };
    return seen;
  }

  private countHit(skillId: number | undefined, entity: GameEntity): void {
    if (skillId === undefined) return;
    const key = `${skillId} ${entity.id}`;
    if (matchTimer.now - (this.lastHits.get(key) ?? -Infinity) > HIT_INTERVAL) this.skill(skillId).hits++;
    this.lastHits.set(key, matchTimer.now);
    this.noteEvent(entity);
  }

  private skill(id: number): SkillReport {
    return (this.skills[nameOf(id)] ??= { uses: 0, hits: 0 });
  }

  private watchSkills(seen: Observed): void {
    const { database } = seen.entity.mind;
    for (const [i, order] of ORDERS.entries()) {
      const record = database.getDataByName(order);
      if (record && record !== seen.running[i] && record.skillCfg) {
        this.skill(record.skillCfg.id).uses++;
        this.noteEvent(seen.entity);
      }
      seen.running[i] = record;
    }
  }

  /** Notes an event, which ends a quiet time of the player. */
  private noteEvent(entity: GameEntity): Observed {
    if (entity === this.match.roleEntity) this.lastEvent = matchTimer.now;
    return this.of(entity);
  }
}
