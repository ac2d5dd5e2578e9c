import { beforeEach, expect, test, vi } from "vitest";
import { matchTimer } from "../engine/time/matchTimer.ts";
import { ticks } from "../engine/time/ticks.ts";
import { BehaviourTree } from "../framework/tree/BehaviourTree.ts";
import { BTPrioritySelector } from "../framework/tree/BTPrioritySelector.ts";
import { BTStatus } from "../framework/tree/BTStatus.ts";
import { ActionNode } from "./ActionNode.ts";
import { StagedAction } from "./StagedAction.ts";

let log: string[];
beforeEach(() => (log = []));

class Work extends ActionNode {
  result: BTStatus = BTStatus.Running;
  during = { enter() {}, execute() {} };

  override enter(): void {
    log.push("enter");
    matchTimer.once(50, this, () => log.push("too late"));
    this.during.enter();
  }

  override execute(): BTStatus {
    log.push("execute");
    this.during.execute();
    return this.result;
  }

  override exit(): void {
    log.push("exit");
  }
}

function grow(node: ActionNode): BehaviourTree {
  const tree = new BehaviourTree();
  const root = (tree._root = new BTPrioritySelector());
  root.addChild(node);
  tree.activate();
  return tree;
}

type Case = [how: string, run: (work: Work, tree: BehaviourTree) => void, told: string];
test.each<Case>([
  [
    "finishes at once",
    (work, tree) => {
      work.result = BTStatus.Success;
      tree.update();
    },
    "enter execute exit",
  ],
  [
    "is interrupted, twice",
    (_, tree) => {
      tree.update();
      tree.update();
      tree.reset();
      tree.reset();
    },
    "enter execute execute exit",
  ],
  [
    "resets its own tree as it starts",
    (work, tree) => {
      work.during.enter = () => tree.reset();
      tree.update();
    },
    "enter exit",
  ],
  [
    "resets its own tree as it finishes",
    (work, tree) => {
      work.result = BTStatus.Success;
      work.during.execute = () => tree.reset();
      tree.update();
    },
    "enter execute exit",
  ],
])("an action that %s ends once, with its timers", async (_, run, told) => {
  const work = new Work();
  run(work, grow(work));
  await ticks.stepMs(100);
  expect(log.join(" ")).toBe(told);
});

class Tale extends StagedAction {
  protected override async act(): Promise<void> {
    log.push("once");
    await this.wait(100);
    log.push("upon");
    await this.until(matchTimer.wait(100, "somebody else"));
    log.push("a time");
  }

  override exit(): void {
    log.push("exit");
  }
}

/** Ticks last 16 or 17 ms, so the first wait ends in the seventh. */
test.each([
  [3, "once exit"],
  [8, "once upon exit"],
  [13, "once upon a time exit"],
])("of a tale that is broken off after %i ticks nothing more is heard", async (count, told) => {
  const tree = grow(new Tale());
  for (let i = 0; i < count; i++) {
    tree.update();
    await ticks.step();
  }
  tree.reset();
  await ticks.stepMs(300);
  expect(log.join(" ")).toBe(told);
});

test("a staged action succeeds in the tick after its end", async () => {
  const tale = new Tale();
  grow(tale);
  expect(tale.tick()).toBe(BTStatus.Running);
  await ticks.stepMs(250);
  expect(tale.tick()).toBe(BTStatus.Success);
  expect(log.at(-1)).toBe("exit");
});

test("an error of an interrupted action doesn't end the next one", async () => {
  const reported = vi.spyOn(console, "error").mockImplementation(() => {});
  const tale = new (class extends StagedAction {
    protected override async act(): Promise<void> {
      await matchTimer.wait(100, "somebody else");
      throw new Error("lost the thread");
    }
  })();
  grow(tale);
  tale.tick();
  await ticks.stepMs(80);
  tale.clear();
  tale.tick();
  await ticks.stepMs(60);
  expect([reported.mock.calls.length > 0, tale.tick()]).toEqual([true, BTStatus.Running]);
  await ticks.stepMs(100);
  expect(tale.tick()).toBe(BTStatus.Success);
  reported.mockRestore();
});
