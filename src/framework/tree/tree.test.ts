import { beforeEach, expect, test } from "vitest";
import { BehaviourTree } from "./BehaviourTree.ts";
import { BTDataCompare } from "./BTDataCompare.ts";
import { BTDataEquals } from "./BTDataEquals.ts";
import { BTDataExists } from "./BTDataExists.ts";
import { BTDataKey } from "./BTDataKey.ts";
import { BTNode } from "./BTNode.ts";
import type { BTPrecondition } from "./BTPrecondition.ts";
import { BTPreconditionGroup } from "./BTPreconditionGroup.ts";
import { BTPrioritySelector } from "./BTPrioritySelector.ts";
import { BTSequence } from "./BTSequence.ts";
import { BTStatus } from "./BTStatus.ts";

let log: string[];
beforeEach(() => (log = []));

/** Writes down what happens to it. */
class Step extends BTNode {
  ready = true;
  status: BTStatus = BTStatus.Running;

  constructor(private readonly name: string) {
    super();
  }

  override doEvaluate(): boolean {
    return this.ready;
  }

  override tick(): BTStatus {
    log.push(this.name);
    return this.status;
  }

  override clear(): void {
    log.push(`clear ${this.name}`);
  }
}

function grow(root: BTNode, ...children: BTNode[]): BehaviourTree {
  for (const child of children) root.addChild(child);
  const tree = new BehaviourTree();
  tree._root = root;
  tree.activate();
  return tree;
}

const steps = () => [new Step("a"), new Step("b"), new Step("c")] as const;

test("an earlier child takes over, and the running one is cleared before", () => {
  const [a, b] = steps();
  a.ready = false;
  const tree = grow(new BTPrioritySelector(), a, b);
  tree.update();
  a.ready = true;
  tree.update();
  a.ready = b.ready = false;
  tree.update();
  expect(log).toEqual(["b", "clear b", "a", "clear a"]);
});

test("a sequence goes on after a child that failed, and ends as its last one", () => {
  const [a, b, c] = steps();
  a.status = b.status = BTStatus.Fail;
  c.status = BTStatus.Success;
  const root = new BTSequence();
  grow(root, a, b, c);
  const ends = [1, 2, 3].map(() => root.evaluate() && root.tick());
  expect(ends).toEqual([BTStatus.Running, BTStatus.Running, BTStatus.Success]);
  expect(log).toEqual(["a", "clear a", "b", "clear b", "c", "clear c"]);
});

test("a sequence whose running child can't go on begins again", () => {
  const [a, b] = steps();
  a.status = BTStatus.Success;
  const tree = grow(new BTSequence(), a, b);
  tree.update();
  tree.update();
  b.ready = false;
  tree.update();
  tree.update();
  expect(log).toEqual(["a", "clear a", "b", "clear b", "a", "clear a"]);
});

test("a node takes itself out, not the sibling that has moved to its old place", () => {
  const root = new BTPrioritySelector();
  const [a, b, c] = steps();
  grow(root, a, b, c);
  root.removeChildById(0);
  b.removeSelf();
  expect(root.children).toEqual([c]);
  b.removeSelf();
  expect(root.children).toEqual([c]);
});

test("a node that came after the activation never runs", () => {
  const root = new BTPrioritySelector();
  const tree = grow(root);
  root.addChild(new Step("late"));
  tree.update();
  expect(log).toEqual([]);
});

const yes = new BTDataEquals("number", 5);
const no = new BTDataEquals("number", 6);
test.each<[string, BTPrecondition, boolean]>([
  ["equal", yes, true],
  ["not equal", no, false],
  ["less", new BTDataCompare("number", 6, "LessThan"), true],
  ["not less", new BTDataCompare("number", 5, "LessThan"), false],
  ["greater", new BTDataCompare("number", 4, "GreaterThan"), true],
  ["an empty slot isn't less", new BTDataCompare("nothing", 5, "LessThan"), false],
  ["the same number", new BTDataCompare("number", 5, "EqualTo"), true],
  ["a slot that nobody wrote, wanted", new BTDataExists("nothing", "NotNull"), false],
  ["a slot that nobody wrote, unwanted", new BTDataExists("nothing", "Null"), true],
  ["a slot that holds false", new BTDataExists(BTDataKey.Reset, "NotNull"), true],
  ["all of them", new BTPreconditionGroup("And", yes, no), false],
  ["one of them", new BTPreconditionGroup("Or", yes, no), true],
  ["all of none", new BTPreconditionGroup("And"), true],
  ["one of none", new BTPreconditionGroup("Or"), false],
])("precondition: %s", (_, precondition, holds) => {
  const tree = new BehaviourTree();
  tree.database.setData("number", 5);
  tree._root = new BTNode(precondition);
  tree.activate();
  expect(tree._root.evaluate()).toBe(holds);
});
