import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { matchOf } from "../../../tests/ai/matchOf.ts";
import { SkillStage } from "../../../tests/skills/SkillStage.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { skillRecords } from "../../framework/records/skillRecords.ts";
import { BehaviourTree } from "../../framework/tree/BehaviourTree.ts";
import { BTDataExists } from "../../framework/tree/BTDataExists.ts";
import { SkillBulletMgr } from "../items/SkillBulletMgr.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** A catcher's blow: 600 ms until it lands, 1500 ms in all. */
const BLOW = 200101;

let log: string[];
let tree: BehaviourTree;
let start: number;
let record: BuffRecord;
let items: SkillBulletMgr;

class Blow extends SkillAction {
  protected override begin(): void {
    this.tell("begin");
  }
  protected override swing(): void {
    this.tell("swing");
  }
  protected override takeEffect(_use: SkillUse): void | Promise<void> {
    this.tell("effect");
  }
  protected override recover(): number {
    this.tell("recover");
    return 200;
  }
  protected override finish(): void {
    this.tell("finish");
  }
  /** Logs a step with its time since the start, in tenths of a second. */
  private tell(what: string): void {
    log.push(`${what} ${Math.floor((matchTimer.now - start) / 100)}`);
  }
}

class Unstoppable extends Blow {
  protected override readonly unstoppable = true;
}

class Broken extends Blow {
  protected override takeEffect(): void {
    throw new Error("broken");
  }
}

const chosen = () => tree.database.getDataByName("SelSkill");

function use(Type: new (...args: ConstructorParameters<typeof Blow>) => Blow): void {
  tree = new BehaviourTree();
  const user = new GameEntity(0);
  user.match = matchOf();
  user.match.items = items;
  tree.database.setData("SelfEntity", user);
  tree._root = new Type(new BTDataExists("SelSkill", "NotNull"));
  tree.activate();
  tree.database.setData("SelSkill", record);
  tree.update();
}

/** Steps the time and, as the game does, the tree. */
async function pass(ms: number): Promise<void> {
  for (const end = matchTimer.now + ms; matchTimer.now < end;) {
    await ticks.step();
    if (!tree._root!.evaluate()) tree.reset();
  }
}

beforeAll(SkillStage.prepare);

beforeEach(() => {
  log = [];
  start = matchTimer.now;
  items = new SkillBulletMgr();
  record = skillRecords.ofSkill(BLOW, new GameEntity(1))!;
});

afterEach(() => {
  vi.restoreAllMocks();
  expect(matchTimer.pending).toBe(0);
});

test("a skill follows the times of its row and frees its slot", async () => {
  use(Blow);
  await pass(1780);
  expect(chosen()).toBe(record);
  await pass(60);
  expect(log).toEqual(["begin 0", "swing 0", "effect 6", "recover 16", "finish 18"]);
  expect(chosen()).toBeNull();
});

test("a skill that is chosen in the tick in which another ends begins", async () => {
  use(Blow);
  while (chosen()) await ticks.step();
  tree.database.setData("SelSkill", record.clone());
  log = [];
  for (let i = 0; i < 3; i++) {
    tree.update();
    await ticks.step();
  }
  expect(log.map((line) => line.split(" ")[0])).toEqual(["begin", "swing"]);
  tree.reset();
});

test("an interrupted skill has no effect, unless it is unstoppable", async () => {
  use(Blow);
  await pass(300);
  tree.reset();
  expect(chosen()).toBeNull();
  await pass(2000);
  expect(log).toEqual(["begin 0", "swing 0"]);
  log = [];
  start = matchTimer.now;
  use(Unstoppable);
  await pass(300);
  tree.reset();
  const next = record.clone();
  tree.database.setData("SelSkill", next);
  await pass(2000);
  expect(log.map((line) => line.split(" ")[0])).toEqual(["begin", "swing", "effect", "recover", "finish"]);
  expect(chosen(), "the skill chosen since").toBe(next);
});

test("an unstoppable skill ends with the match", async () => {
  use(Unstoppable);
  await pass(300);
  items.recovery();
  await pass(2000);
  expect(log).toEqual(["begin 0", "swing 0"]);
});

test("an error in a skill frees the slot for the next one", async () => {
  const errors = vi.spyOn(console, "error").mockImplementation(() => {});
  use(Broken);
  await pass(700);
  expect([chosen(), errors.mock.calls.length]).toEqual([null, 1]);
});
