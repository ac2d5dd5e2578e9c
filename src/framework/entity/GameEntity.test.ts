import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { CfgPath } from "../../core/CfgPath.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { loader } from "../../engine/device/loader.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { Animator3D } from "../../engine/space/Animator3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { speedStep } from "./speedStep.ts";
import { AttrSystem } from "../../systems/AttrSystem.ts";
import { EntitySystem } from "../../systems/EntitySystem.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { SkillSystem } from "../../systems/SkillSystem.ts";
import { StateSystem } from "../../systems/StateSystem.ts";
import type { BuffRecord } from "../records/BuffRecord.ts";
import { PlayerIconInfo } from "../records/PlayerIconInfo.ts";
import { PooledPosition } from "../records/PooledPosition.ts";
import { BehaviourTree } from "../tree/BehaviourTree.ts";
import { BTNode } from "../tree/BTNode.ts";
import { BTStatus } from "../tree/BTStatus.ts";
import { AnimationTable } from "./AnimationTable.ts";
import { EntityMgr } from "./EntityMgr.ts";
import { EntityType } from "./EntityType.ts";
import { GameEntity } from "./GameEntity.ts";
import { SystemUpdater } from "./SystemUpdater.ts";

const manager = EntityMgr.instance;
let log: string[];

class Attributes extends AttrSystem {
  override _update(): void {
    log.push(`${this.entity.id} attributes`);
  }
}

class State extends StateSystem {
  override _update(): void {
    log.push(`${this.entity.id} state`);
  }
}

class Thoughts extends BTNode {
  constructor(private readonly entity: GameEntity) {
    super();
  }

  override tick(): BTStatus {
    log.push(`${this.entity.id} tree`);
    return BTStatus.Running;
  }
}

function add(): GameEntity {
  const entity = manager.createEntity(GameEntity);
  entity.attrSystem = entity.sysMgr.addSystem(Attributes);
  entity.stateSystem = entity.sysMgr.addSystem(State);
  const info = PlayerIconInfo.create();
  info.type = EntityType.Player;
  info.cfg = { ...ConfigMgr.instance.getRoleCfgById(1001)!, walkSpeed: 4, sneakSpeed: 2, crawlSpeed: 1 };
  const tree = new BehaviourTree();
  tree._root = new Thoughts(entity);
  tree.activate();
  return entity.setRoleData(info).setBTtree(tree);
}

beforeAll(async () => {
  readFilesFromDisk();
  await loader.load([CfgPath.role, CfgPath.skill, CfgPath.effect].map((url) => ({ url, type: "json" })));
  ConfigMgr.instance.init();
});

beforeEach(() => (log = []));

afterEach(() => {
  manager.stopUpdate();
  SystemUpdater.instance.stopUpdate(true);
  for (const entity of manager.entities) entity.destroy();
  manager.clearEntities();
  expect(matchTimer.pending).toBe(0);
});

test("each character updates its systems, then its tree; systems of the match come last", async () => {
  class Overlaps extends GlobalSystem {
    override update(): void {
      log.push("overlaps");
    }
  }
  add();
  add().setPause(true);
  add();
  SystemUpdater.instance.addSystem(new Overlaps());
  manager.startUpdate();
  SystemUpdater.instance.startUpdate();
  await ticks.step();
  log = [];
  await ticks.step();
  expect(log).toEqual(["0 attributes", "0 state", "0 tree", "2 attributes", "2 state", "2 tree", "overlaps"]);
});

test("a character that one of its systems pauses still updates its tree in that tick", () => {
  const entity = add();
  vi.spyOn(entity.stateSystem, "_update").mockImplementation(() => entity.setPause(true));
  manager._update();
  manager._update();
  expect(log).toEqual(["0 attributes", "0 tree"]);
});

test("only a character that is removed during an update is left out", () => {
  const [first, , third] = [add(), add(), add()];
  vi.spyOn(first.stateSystem, "_update").mockImplementation(() => {
    manager.removeAt(1);
    manager.removeAt(0);
  });
  manager._update();
  expect(log).toEqual(["0 attributes", "0 tree", "2 attributes", "2 state", "2 tree"]);
  expect(manager.entities).toEqual([third]);
});

test("an error of one character doesn't stop the others", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(add().stateSystem, "_update").mockImplementation(() => {
    throw new Error("broken");
  });
  add();
  manager._update();
  expect(log).toContain("1 tree");
  expect(error).toHaveBeenCalledOnce();
  error.mockRestore();
});

test("a character has one system of each type", () => {
  class BetterState extends State {}
  const entity = add();
  expect(() => entity.sysMgr.addSystem(State)).toThrow(/^无法添加State系统/);
  const better = entity.sysMgr.addSystem(BetterState);
  expect(entity.sysMgr.getSystem(BetterState)).toBe(better);
  expect(entity.sysMgr.getSystem(EntitySystem)).toBe(entity.attrSystem);
});

test("a system's slow part runs in every tenth tick", async () => {
  const system = new EntitySystem(add());
  expect(system.checkCoolTime()).toBe(true);
  system.coolFrames = 10;
  system.resetCheckTimer();
  const passed: number[] = [];
  for (let i = 1; i <= 25; i++) {
    await ticks.step();
    system.paused = i < 12;
    if (system.checkCoolTime()) passed.push(i);
  }
  expect(passed).toEqual([12, 22]);
});

test.each([
  ["walks", {}, 3.99],
  ["sneaks", { isSneak: true }, 1.99],
  ["crawls, even when it sneaked", { isSneak: true, isFall: true }, 1],
  ["is slowed down twice", {}, 0.4, -0.2],
])("speed of a hider that %s", async (_, flags, metres, speedPer = 1) => {
  const entity = add();
  Object.assign(entity.stateSystem, flags);
  entity.attrSystem.speedPer = speedPer;
  let walked = 0;
  matchTimer.frameLoop(1, log, () => (walked -= (entity.getSpeed() * matchTimer.delta) / speedStep));
  await ticks.step(60);
  matchTimer.clearAll(log);
  expect(walked).toBeCloseTo(metres, 2);
});

test("a wait for a clip ends, even if the clip played already; so does the lock on fleeing", async () => {
  const entity = add();
  const model = new Node3D("model");
  const animator = model.attach(new Animator3D());
  const crossFade = vi.spyOn(animator, "crossFade");
  entity.setSpriteModel(model);
  entity.setEscape(100);
  entity.setEscape(5000);
  const ends: string[] = [];
  entity.playAni(AnimationTable.role.stand);
  void entity.playAni(AnimationTable.role.hit1, true, 0, true).then(() => ends.push("first"));
  await ticks.stepMs(500);
  expect(entity.changeEscape).toBe(true);
  void entity.playAni(AnimationTable.role.hit1, true, 0, true).then(() => ends.push("second"));
  await ticks.stepMs(1490);
  expect(ends).toEqual([]);
  await ticks.stepMs(30);
  expect(ends).toEqual(["second"]);
  expect(crossFade.mock.calls).toEqual([["hit1", 0.033, 0]]);
});

test("a new model plays its clip at once, although the clip was requested before", async () => {
  const entity = add();
  entity.playAni(AnimationTable.role.stand);
  const model = new Node3D("model");
  const crossFade = vi.spyOn(model.attach(new Animator3D()), "crossFade");
  entity.setSpriteModel(model).playAni(AnimationTable.role.stand);
  await ticks.step();
  expect(crossFade).toHaveBeenCalledWith("stand", 0.1, 0);
});

test("a character that is destroyed twice returns its objects once", () => {
  const entity = add();
  entity.destroy();
  const lent = PooledPosition.create();
  entity.destroy();
  expect(PooledPosition.create()).not.toBe(lent);
});

test("the common walk is replaced by the character's own", async () => {
  const entity = add();
  entity.roleData.cfg.moveAction = "run_small";
  entity.playAni(AnimationTable.role.run);
  expect(entity.curAniName).toBe("run_small");
});

test("a machine's blow has no owner and does no harm", () => {
  const entity = add();
  const hits: BuffRecord[] = [];
  class Skills extends SkillSystem {
    override beAttack(record: BuffRecord): void {
      hits.push(record);
    }
  }
  entity.skillSystem = entity.sysMgr.addSystem(Skills);
  entity.knockAway();
  expect(hits[0]).toMatchObject({
    originEntity: undefined,
    harmDefenseIntervention: 1,
    extra: { isMachineFailResile: true },
  });
  expect(hits[0].skillCfg?.id).toBe(200101);
  expect(hits[0].effectCfgs.map((row) => row.effectSlaveType)).toEqual(hits[0].skillCfg?.effectID.map(() => 0));
  expect(ConfigMgr.instance.getEffectCfgById(hits[0].effectCfgs[0].id)?.effectSlaveType).not.toBe(0);
});
