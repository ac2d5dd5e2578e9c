import { expect, test } from "vitest";
import { addHiders } from "../../../tests/ai/addHiders.ts";
import { openRoom } from "../../../tests/ai/openRoom.ts";
import { showModel } from "../../../tests/ai/showModel.ts";
import { readFilesFromDisk } from "../../engine/node/readFilesFromDisk.ts";
import { Collider3D } from "../../engine/space/Collider3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { keepOffWalls } from "./keepOffWalls.ts";
import { leanIntoTurns } from "./leanIntoTurns.ts";

/** Distance along x between the character and the wall, in metres. */
const WALL = 0.4;

test.each(["CameraWall1", "Backdrop"] as const)(
  "who lies or stands before a wall (%s) is drawn clear of it, while the match sees it where it is",
  async (group) => {
    readFilesFromDisk();
    const scene = await openRoom();
    const wall = scene.addChild(new Node3D("wall"));
    Object.assign(wall.addComponent(Collider3D), {
      shape: { kind: "box", size: [2, 8, 20] },
      group: CollisionGroups[group],
      mask: CollisionGroups.AllWall,
    });
    wall.transform.position = { x: WALL + 1, y: 0, z: 0 };
    const [hider] = addHiders(1);
    const model = await showModel(hider, scene);
    const animator = hider.animator!;
    leanIntoTurns(hider);
    keepOffWalls(hider);
    const head = model.findByName("Bip001 Head")!;

    // Models face against their node: the head is towards the wall.
    model.transform.rotationEuler = { x: 0, y: 90, z: 0 };
    for (const clip of [AnimationTable.role.fall, AnimationTable.role.run]) {
      hider.playAni(clip);
      hider.stateSystem.isFall = clip === AnimationTable.role.fall;
      let farthest = -Infinity;
      for (let tick = 0; tick < 60; tick++) {
        await ticks.step();
        animator.show();
        if (tick > 20) farthest = Math.max(farthest, head.transform.position.x);
      }
      expect(farthest).toBeLessThan(WALL - 0.1);
      expect(model.transform.position.x).toBe(0);
      animator.pose();
      expect(head.transform.position.x).toBeGreaterThan(farthest + 0.03);
    }
    model.transform.position = { x: -5, y: 0, z: 0 };
    await ticks.step(180);
    animator.show();
    const shown = head.transform.position.x;
    animator.pose();
    expect(shown).toBeCloseTo(head.transform.position.x, 1);
    scene.destroy();
  },
);

test("who passes between a wall and a table isn't drawn in the table", async () => {
  readFilesFromDisk();
  const scene = await openRoom();
  for (const [x, group] of [
    [WALL + 1, CollisionGroups.CameraWall1],
    [-1.5, CollisionGroups.Obstacle],
  ]) {
    const thing = scene.addChild(new Node3D("thing"));
    Object.assign(thing.addComponent(Collider3D), {
      shape: { kind: "box", size: [2, 8, 20] },
      group,
      mask: CollisionGroups.AllWall,
    });
    thing.transform.position = { x, y: 0, z: 0 };
  }
  const [hider] = addHiders(1);
  await showModel(hider, scene);
  leanIntoTurns(hider);
  keepOffWalls(hider);
  for (let tick = 0; tick < 60; tick++) {
    await ticks.step();
    hider.animator!.show();
  }
  const { x } = hider.animator!.lean!.aside!();
  expect(x).toBeLessThan(-0.05);
  expect(x).toBeGreaterThan(-0.15);
  scene.destroy();
});
