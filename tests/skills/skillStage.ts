import { openRoom } from "../ai/characterInRoom.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { Node3D } from "../../src/engine/space/Node3D.ts";
import type { Quaternion } from "../../src/engine/space/Quaternion.ts";
import type { Scene3D } from "../../src/engine/space/Scene3D.ts";
import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { MatchServices } from "../../src/framework/match/MatchServices.ts";
import type { BuffRecord } from "../../src/framework/records/BuffRecord.ts";
import { PlayerIconInfo } from "../../src/framework/records/PlayerIconInfo.ts";
import { RoundStats } from "../../src/framework/records/RoundStats.ts";
import { skillClasses } from "../../src/framework/records/skillClasses.ts";
import { skillRecords } from "../../src/framework/records/skillRecords.ts";
import { BehaviourTree } from "../../src/framework/tree/BehaviourTree.ts";
import { BTDataExists } from "../../src/framework/tree/BTDataExists.ts";
import type { BTNode } from "../../src/framework/tree/BTNode.ts";
import { SkillItems } from "../../src/skills/items/SkillItems.ts";
import { SkillClassRegistry } from "../../src/skills/SkillClassRegistry.ts";
import { AttrSystem } from "../../src/systems/AttrSystem.ts";
import { HatredSystem } from "../../src/systems/HatredSystem.ts";
import { MemorySystem } from "../../src/systems/MemorySystem.ts";
import { PropSystem } from "../../src/systems/PropSystem.ts";
import { SkillSystem } from "../../src/systems/SkillSystem.ts";
import { StateSystem } from "../../src/systems/StateSystem.ts";

/** The hider has 1120 health. */
export const skins = { strong: 100302, catcher: 200102 };

/** Whatever is called does nothing. */
const silent = new Proxy({}, { get: () => () => {} });

/** Characters on a level floor, and the effects that are seen there. */
export class SkillStage {
  readonly hiders: GameEntity[];
  readonly monsters: GameEntity[];
  /** Without those that end by themselves. */
  readonly effects = new Set<Node3D>();
  readonly items = new SkillItems();
  /** Looks against z. */
  readonly camera = new Node3D("camera");
  private readonly gameMgr = {
    playerCampEntities: [] as GameEntity[],
    monsterCampEntities: [] as GameEntity[],
    machines: [],
    CallRobotCampEntities: [],
    keyBoardInput: { rockerPer: 0 },
    isPattern: () => false,
    showTipDialogWithAd() {},
    useUpProp() {},
  };

  /** Before the first one: loads the tables and the classes of skills. Answers with the room, which is empty. */
  static async prepare(): Promise<Scene3D> {
    SkillClassRegistry.instance.init();
    return openRoom();
  }

  constructor(hiderSkins: readonly number[] = [skins.strong], monsterCount = 1) {
    this.hiders = hiderSkins.map((skin) => this.add(skin));
    this.monsters = Array.from({ length: monsterCount }, () => this.add(skins.catcher));
    this.gameMgr.playerCampEntities = this.hiders;
    this.gameMgr.monsterCampEntities = this.monsters;
  }

  /** How far the player pushes the stick. */
  set stick(strength: number) {
    this.gameMgr.keyBoardInput.rockerPer = strength;
  }

  /** A character with nothing on its mind but this node, which runs once a tick while its condition holds. */
  async act(node: BTNode, ms: number): Promise<void> {
    for (let tick = 0; tick < (ms * 60) / 1000; tick++) {
      if (node.evaluate()) node.tick();
      else node.clear();
      await ticks.step();
    }
  }

  async pass(ms: number): Promise<void> {
    await ticks.step(Math.ceil((ms * 60) / 1000));
  }

  /** Answers what is left in the slot of the chosen skill. */
  async use(skillId: number, user: GameEntity, ms: number, slot: "SelSkill" | "roleSelfSkill" = "SelSkill"): Promise<BuffRecord | undefined> {
    const node = new (skillClasses.action(skillId)!)(new BTDataExists(slot, "NotNull"));
    const { database } = this.think(user, node);
    database.setData(slot, skillRecords.ofSkill(skillId, user)!);
    await this.act(node, ms);
    return database.getDataByName(slot) ?? undefined;
  }

  think(entity: GameEntity, node: BTNode): BehaviourTree {
    const tree = new BehaviourTree();
    tree.database.setData("SelfEntity", entity);
    tree.database.setData("MainRoleEntity", this.hiders[0]);
    tree._root = node;
    entity.setBTtree(tree);
    tree.activate();
    return tree;
  }

  private add(skinId: number): GameEntity {
    const entity = new GameEntity(skinId);
    const info = PlayerIconInfo.create();
    const skin = ConfigMgr.instance.getSkinCfgById(skinId)!;
    info.skinCfg = skin;
    info.cfg = ("roleID" in skin ? ConfigMgr.instance.getRoleCfgById(skin.roleID) : ConfigMgr.instance.getMonsterCfgById(skin.monsterID))!;
    info.MaxHP = info.cfg.healthPoint;
    entity.setRoleData(info).setGameInfo(RoundStats.create()).setSpriteModel(new Node3D("model"));
    entity.match = { gameMgr: this.gameMgr, mapMgr: this.map(), gameViewMgr: silent, items: this.items } as unknown as MatchServices;
    entity.attrSystem = entity.sysMgr.addSystem(AttrSystem);
    entity.stateSystem = entity.sysMgr.addSystem(StateSystem);
    entity.skillSystem = entity.sysMgr.addSystem(SkillSystem);
    entity.propSystem = entity.sysMgr.addSystem(PropSystem);
    entity.hatredSystem = entity.sysMgr.addSystem(HatredSystem);
    entity.memorySystem = entity.sysMgr.addSystem(MemorySystem);
    entity.attrSystem.initByCfg(info.cfg);
    return entity;
  }

  private map(): object {
    const show = (name: string): Node3D => {
      const effect = new Node3D(name);
      this.effects.add(effect);
      return effect;
    };
    const place = (name: string, at: Vector3, turn?: Quaternion): Node3D => {
      const effect = show(name);
      effect.transform.position = at;
      if (turn) effect.transform.rotation = turn;
      return effect;
    };
    const own = {
      gameMgr: this.gameMgr,
      camera: this.camera,
      showEffectByKey: place,
      showEffectByName: (name: string, _path: string, at: Vector3, turn?: Quaternion) => place(name, at, turn),
      showEffectInRootByName: (name: string, _path: string, _at: unknown, _parent: unknown, ms: number) =>
        ms < 0 ? show(name) : new Node3D(name),
      recoverEffect: (effect: Node3D) => this.effects.delete(effect),
      createGhostRole: () => silent,
    };
    return new Proxy(own, { get: (services, name) => services[name as keyof typeof own] ?? (() => {}) });
  }
}
