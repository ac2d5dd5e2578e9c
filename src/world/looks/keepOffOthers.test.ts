import { expect, test } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { showModel } from "../../../tests/ai/showModel.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { keepOffOthers } from "./keepOffOthers.ts";
import { keepOffWalls } from "./keepOffWalls.ts";
import { leanIntoTurns } from "./leanIntoTurns.ts";

test("who stands in somebody, or on who lies there, is drawn beside that one, while the match sees both where they are", async () => {
  readFilesFromDisk();
  const scene = await openRoom();
  const hiders = addHiders(3);
  for (const hider of hiders) {
    await showModel(hider, scene);
    leanIntoTurns(hider);
    keepOffWalls(hider);
    keepOffOthers(hider);
  }
  const [one, other, third] = hiders;
  third.transform.position = { x: 9, y: 0, z: 0 };
  /** Metres between those two of all who are drawn that are closest. */
  const drawn = async (apart: number): Promise<number> => {
    other.transform.position = { x: 0, y: 0, z: apart };
    for (let tick = 0; tick < 150; tick++) {
      await ticks.step();
      for (const { animator } of hiders) animator!.show();
    }
    const [a, b, c] = hiders.map(({ model }) => model.findByName("Bip001 Pelvis")!.transform.position);
    expect(other.transform.position.z).toBe(apart);
    return Math.min(...[[a, b], [a, c], [b, c]].map(([from, to]) => Math.hypot(from.x - to.x, from.z - to.z)));
  };
  expect(await drawn(1.5)).toBeCloseTo(1.5, 1);
  expect(await drawn(0.2)).toBeGreaterThan(0.5);
  third.transform.position = { x: 0, y: 0, z: 0.1 };
  expect(await drawn(0)).toBeGreaterThan(0.5);
  third.transform.position = { x: 9, y: 0, z: 0 };
  // Nobody sees who hides; whoever climbs out stands there again.
  one.stateSystem.isHide = true;
  expect(await drawn(0.2)).toBeLessThan(0.3);
  one.stateSystem.isComingOut = true;
  expect(await drawn(0.2)).toBeGreaterThan(0.45);
  one.stateSystem.isHide = one.stateSystem.isComingOut = false;
  one.stateSystem.isFall = true;
  one.playAni(AnimationTable.role.fall);
  expect(await drawn(0.1)).toBeGreaterThan(0.35);
  scene.destroy();
});
