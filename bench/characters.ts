/*
 * Measures two update rates: that of a behaviour tree built by hand and that of a crowd of walking
 * characters. The tree is updated in a plain loop without a game around it. The crowd lives in the
 * running game, where only the entity manager's update is timed. Both do a tenth of their ticks
 * beforehand without counting them.
 */
import { startWalkers } from "../dev/exhibits/walkers.ts";
import type { Figure } from "../scripts/bench.ts";
import { readFilesFromDisk } from "../src/engine/node/readFilesFromDisk.ts";
import { random } from "../src/engine/time/random.ts";
import { ticks } from "../src/engine/time/ticks.ts";
import { EntityMgr } from "../src/framework/entity/EntityMgr.ts";
import { BehaviourTree } from "../src/framework/tree/BehaviourTree.ts";
import { BTDataExists } from "../src/framework/tree/BTDataExists.ts";
import { BTNode } from "../src/framework/tree/BTNode.ts";
import { BTPrioritySelector } from "../src/framework/tree/BTPrioritySelector.ts";
import { BTStatus } from "../src/framework/tree/BTStatus.ts";

const TREE_TICKS = 1_000_000;
const CROWD = 100;
const CROWD_TICKS = 600;

class Idle extends BTNode {
  /**
   * Never finishes and does no work, so that the figure reflects the search through the tree.
   */
  override tick(): BTStatus {
    return BTStatus.Running;
  }
}

/** A tree of a hider's size: ten groups with ten nodes each, of which the last group runs. */
function hiderTree(): BehaviourTree {
  const tree = new BehaviourTree();
  tree._root = new BTPrioritySelector();
  for (let i = 0; i < 10; i++) {
    // No slot is filled here, so groups 0 to 8, which ask for a value, are checked in vain before
    // group 9, which asks for none. The nodes in each group repeat this pattern.
    const group = new BTPrioritySelector(new BTDataExists(`slot${i}`, i === 9 ? "Null" : "NotNull"));
    for (let k = 0; k < 10; k++)
      group.addChild(new Idle(new BTDataExists(`slot${i}${k}`, k === 9 ? "Null" : "NotNull")));
    tree._root.addChild(group);
  }
  tree.activate();
  return tree;
}

function treeRate(): number {
  const tree = hiderTree();
  for (let i = 0; i < TREE_TICKS / 10; i++) tree.update();
  const begin = performance.now();
  for (let i = 0; i < TREE_TICKS; i++) tree.update();
  return (TREE_TICKS * 1000) / (performance.now() - begin);
}

/** Updates of walking characters per second, without the rest of each tick. */
async function crowdRate(): Promise<number> {
  readFilesFromDisk();
  // Has to precede the walkers, so that what they draw from this generator repeats in each run.
  random.seed(1);
  const { stop } = await startWalkers(CROWD);
  await ticks.step(CROWD_TICKS / 10);
  let passed = 0;
  for (let i = 0; i < CROWD_TICKS; i++) {
    const begin = performance.now();
    // Only this direct call is on the clock. The step below advances the game outside of it.
    EntityMgr.instance._update();
    passed += performance.now() - begin;
    await ticks.step();
  }
  stop();
  // 60,000 character updates in 300 ms would give 200,000 per second.
  return (CROWD * CROWD_TICKS * 1000) / passed;
}

export async function run(): Promise<Figure[]> {
  return [
    { name: "updates of a hider's behaviour tree", value: treeRate(), unit: "per second" },
    { name: "updates of walking characters", value: await crowdRate(), unit: "per second" },
  ];
}
