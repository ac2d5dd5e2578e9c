import { list } from "../../src/core/config/readers.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { EventName } from "../../src/core/EventName.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { EntityType } from "../../src/framework/entity/EntityType.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../src/framework/records/BuffRecord.ts";
import type { Match } from "../../src/world/Match.ts";
import type { CharacterReport, SkillReport } from "./MatchReport.ts";

/** ms within which a skill reaches a character but once */
const ONE_BLOW = 500;
/** The card on the floor, which makes fall who steps on it. */
const CARD = 204;
const ORDERS = ["SelSkill", "roleSelfSkill"] as const;

interface Observed {
  entity: GameEntity;
  /** Skills that it uses now, in the order of `ORDERS`. */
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

/** Looks on, and counts what happens. */
export class MatchWatch {
  readonly skills: Record<string, SkillReport> = {};
  rescues = 0;
  /** ms */
  quiet = 0;
  /** When the player became a puppet, in ms: all is lost then, though the others may go on. */
  playerLost: number | undefined;
  private readonly observed = new Map<GameEntity, Observed>();
  private lastEvent = 0;
  /** Skills that give each buff. */
  private readonly givers = new Map<number, number>();
  /** When a skill reached a character last: a blow and its buffs count once. */
  private readonly reached = new Map<string, number>();

  constructor(private readonly match: Match) {
    for (const { id, buffID, selfBuffID } of list("skill")()) {
      for (const buff of [...buffID, ...selfBuffID]) if (!this.givers.has(buff)) this.givers.set(buff, id);
    }
    match.listen(EventName.RoleFallDown, this, (hider) => {
      this.happen(hider).falls++;
      if (hider.stateSystem.skillFall) this.reach(CARD, hider);
    });
    match.listen(EventName.RoleBecomePuppet, this, (hider) => {
      this.happen(hider).isConverted = true;
      if (hider === match.roleEntity) this.playerLost = matchTimer.now;
    });
    match.listen(EventName.RoleTreatSuc, this, (hider) => {
      this.happen(hider);
      this.rescues++;
    });
  }

  /** Called before each tick, once the player has pressed. */
  look(): void {
    for (const entity of this.match.allEntities) {
      const seen = this.of(entity);
      const { isHide } = entity.stateSystem;
      if (isHide && !seen.isHidden) seen.hides++;
      if (isHide !== seen.isHidden) this.happen(entity);
      seen.isHidden = isHide;
      this.watchSkills(seen);
    }
    const { roleEntity, monsterCampEntities } = this.match;
    const { isControlMachine, isMove } = roleEntity.stateSystem;
    const isHunted = monsterCampEntities.some(({ hatredSystem, isPause }) => !isPause && hatredSystem?.target === roleEntity);
    if (isHunted || (isControlMachine && !isMove)) this.lastEvent = matchTimer.now;
    this.quiet = Math.max(this.quiet, matchTimer.now - this.lastEvent);
  }

  /** Hiders, catchers and their creatures; puppets are hiders still. */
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
      // Computer hiders drink without choosing first.
      const isDrink = id !== undefined && record.originEntity === entity && !seen.running.some((other) => other?.skillCfg?.id === id);
      if (isDrink) this.skill(id).uses++;
      this.reach(id, entity);
      beAttack(record);
    };
    const addBuff = attrSystem.addBuff.bind(attrSystem);
    attrSystem.addBuff = (buff) => {
      this.reach(this.givers.get(buff.cfg.id), entity);
      addBuff(buff);
    };
    return seen;
  }

  private reach(skillId: number | undefined, entity: GameEntity): void {
    if (skillId === undefined) return;
    const key = `${skillId} ${entity.id}`;
    if (matchTimer.now - (this.reached.get(key) ?? -Infinity) > ONE_BLOW) this.skill(skillId).hits++;
    this.reached.set(key, matchTimer.now);
    this.happen(entity);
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
        this.happen(seen.entity);
      }
      seen.running[i] = record;
    }
  }

  /** Notes the time if it concerns the player. */
  private happen(entity: GameEntity): Observed {
    if (entity === this.match.roleEntity) this.lastEvent = matchTimer.now;
    return this.of(entity);
  }
}
