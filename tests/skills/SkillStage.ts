import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { Node3D } from "../../src/engine/space/Node3D.ts";
import type { Quaternion } from "../../src/engine/space/Quaternion.ts";
import type { Scene3D } from "../../src/engine/space/Scene3D.ts";
import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../src/framework/records/BuffRecord.ts";
import { skillClasses } from "../../src/framework/records/skillClasses.ts";
import { skillRecords } from "../../src/framework/records/skillRecords.ts";
import type { BehaviourTree } from "../../src/framework/tree/BehaviourTree.ts";
import { BTDataExists } from "../../src/framework/tree/BTDataExists.ts";
import type { BTNode } from "../../src/framework/tree/BTNode.ts";
import { SkillBulletMgr } from "../../src/skills/items/SkillBulletMgr.ts";
import { SkillClassRegistry } from "../../src/skills/SkillClassRegistry.ts";
import { addHiders } from "../ai/addHiders.ts";
import { matchOf } from "../ai/matchOf.ts";
import { openRoom } from "../ai/openRoom.ts";
import { think } from "../ai/think.ts";
import { silent } from "../ai/silent.ts";

const HIDER_ID = 1003;
const CATCHER_ID = 2001;

/** Hiders and a catcher at the origin of a level floor, to test skills without a whole match. */
export class SkillStage {
  readonly hiders: GameEntity[] = [];
  readonly catcher: GameEntity;
  /** Visible effects, without those that end by themselves. */
  readonly effects = new Set<Node3D>();
  readonly items = new SkillBulletMgr();
  readonly input = { rockerPer: 0 };
  private readonly match = matchOf(
    { playerCampEntities: this.hiders, machines: [], hidePoints: [], keyBoardInput: this.input },
    this.map(),
  );

  /** Loads the tables and skill classes, once before all tests. Returns the empty room. */
  static async prepare(): Promise<Scene3D> {
    SkillClassRegistry.instance.init();
    return openRoom();
  }

  constructor(hiderCount = 1) {
    Object.assign(this.match, { items: this.items, absorb: this.items });
    for (let i = 0; i < hiderCount; i++) this.hiders.push(this.add(HIDER_ID));
    this.catcher = this.add(CATCHER_ID);
    this.match.gameMgr.monsterCampEntities.push(this.catcher);
  }

  async pass(ms: number): Promise<void> {
    await ticks.step(Math.ceil((ms * 60) / 1000));
  }

  /** Runs a behaviour node for some time while its condition holds, after the timers of each tick as in a match. */
  async act(node: BTNode, ms: number): Promise<void> {
    const turn = () => (node.evaluate() ? node.tick() : node.clear());
    matchTimer.frameLoop(1, node, turn);
    await this.pass(ms);
    matchTimer.clear(node, turn);
  }

  /** Uses a skill, and returns the order that is left in its slot after `ms`. */
  async use(
    skillId: number,
    user: GameEntity,
    ms: number,
    slot: "SelSkill" | "roleSelfSkill" = "SelSkill",
  ): Promise<BuffRecord | undefined> {
    const node = new (skillClasses.action(skillId)!)(new BTDataExists(slot, "NotNull"));
    const { database } = this.think(user, node);
    database.setData(slot, skillRecords.ofSkill(skillId, user)!);
    await this.act(node, ms);
    return database.getDataByName(slot) ?? undefined;
  }

  /** Gives a character a behaviour tree in which the first hider is the player's. */
  think(entity: GameEntity, node: BTNode): BehaviourTree {
    const tree = think(entity, node);
    tree.database.setData("MainRoleEntity", this.hiders[0]);
    return tree;
  }

  private add(id: number): GameEntity {
    const { instance: tables } = ConfigMgr;
    const [entity] = addHiders(1, this.match);
    const cfg = (tables.getRoleCfgById(id) ?? tables.getMonsterCfgById(id))!;
    Object.assign(entity.roleData, { cfg, skinCfg: tables.getSkinCfgById(cfg.skinID[0]), MaxHP: cfg.healthPoint });
    entity.attrSystem.initByCfg(cfg);
    return entity;
  }

  private map(): object {
    const show = (name: string, at?: Vector3, turn?: Quaternion): Node3D => {
      const effect = new Node3D(name);
      this.effects.add(effect);
      if (at) effect.transform.position = at;
      if (turn) effect.transform.rotation = turn;
      return effect;
    };
    return {
      showEffectByKey: show,
      showEffectByName: (name: string, _path: string, at: Vector3, turn?: Quaternion) => show(name, at, turn),
      showEffectInRootByName: (name: string, _path: string, _at: Vector3, _parent: Node3D, ms: number) =>
        ms < 0 ? show(name) : new Node3D(name),
      fadeEffect: (effect: Node3D) => this.effects.delete(effect),
      recoverEffect: (effect: Node3D) => this.effects.delete(effect),
      createGhostRole: () => silent({}),
    };
  }
}
