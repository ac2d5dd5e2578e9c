import { beforeAll, beforeEach, expect, test } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { findWays } from "../../../tests/ai/findWays.ts";
import { matchOf } from "../../../tests/ai/matchOf.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { think } from "../../../tests/ai/think.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { PropObject } from "../../framework/match/PropObject.ts";
import { BTSequence } from "../../framework/tree/BTSequence.ts";
import { PropInSightCondition } from "../conditions/PropInSightCondition.ts";
import { MoveToPropAction } from "./MoveToPropAction.ts";
import { PickPropAction } from "./PickPropAction.ts";

/** A prop that can be picked up until somebody has it. */
function propAt(z: number) {
  const sp = new Node3D("prop");
  sp.transform.position = new Vector3(0, 0, z);
  const prop = { sp, owner: undefined as GameEntity | undefined, isSeen: true };
  return Object.assign(prop, {
    canPick: () => !prop.owner,
    bindOwener: (entity: GameEntity) => (prop.owner = entity),
    showSp: (visible: boolean) => (prop.isSeen = visible),
  });
}

let hider: GameEntity;
let prop: ReturnType<typeof propAt>;
let slots: PropObject[];

beforeAll(openRoom);
beforeEach(() => {
  prop = propAt(6);
  slots = [];
  [hider] = addHiders(1, matchOf({ props: [prop] }));
  hider.propSystem.hasEmpityPos = () => true;
  hider.propSystem.addPropEntity = (taken) => slots.push(taken) - 1;
  const root = new BTSequence(new PropInSightCondition());
  root.addChild(new MoveToPropAction());
  root.addChild(new PickPropAction());
  think(hider, root);
  matchTimer.frameLoop(1, hider, () => hider.mind.update());
  return findWays(() => [hider]);
});

test("a hider walks to a prop that it sees, and picks it up", async () => {
  await ticks.stepMs(1500);
  expect([slots, prop.isSeen]).toEqual([[prop], true]);
  await ticks.stepMs(1000);
  expect([prop.owner, prop.isSeen, hider.stateSystem.isPickProp]).toEqual([hider, false, true]);
  await ticks.stepMs(5000);
  expect([slots.length, hider.stateSystem.isPickProp]).toEqual([1, false]);
});

test("a hider without a free slot leaves the prop", async () => {
  hider.propSystem.addPropEntity = () => -1;
  await ticks.stepMs(5000);
  expect([prop.owner, prop.isSeen]).toEqual([undefined, true]);
});

test("a hider doesn't pick up a prop that another one has taken", async () => {
  await ticks.stepMs(500);
  prop.owner = addHiders(1)[0];
  await ticks.stepMs(3000);
  expect([slots, prop.isSeen]).toEqual([[], true]);
  expect(hider.transform.position.z).toBeLessThan(4);
});
