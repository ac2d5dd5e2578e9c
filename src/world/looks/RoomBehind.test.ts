import { expect, test } from "vitest";
import { Collider3D } from "../../engine/space/Collider3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { RoomBehind } from "./RoomBehind.ts";

test("who runs across stairs, from their wall to their parapet, is drawn in neither", () => {
  const scene = new Scene3D();
  RayCastQueue.instance.setPhysicsSimulation(scene.physics);
  for (const [x, group] of [[-2.1, CollisionGroups.CameraStop], [2.1, CollisionGroups.Obstacle]]) {
    const wall = scene.addChild(new Node3D("wall"));
    wall.transform.position = { x, y: 0, z: 0 };
    Object.assign(wall.addComponent(Collider3D), { shape: { kind: "box", size: [2, 8, 20] }, group, mask: CollisionGroups.AllWall });
  }
  const behind = new RoomBehind();
  const place = new Vector3(-0.7, 0, 0);
  const drawnAt = (): number => place.x + behind.step(place, 1.25, 1000 / 60).x;
  for (let tick = 0; tick < 60; tick++) drawnAt();
  expect(drawnAt()).toBeGreaterThan(-0.5);
  for (; place.x < 0.7; place.x += 0.07) expect(drawnAt()).toBeLessThan(0.8);
  scene.destroy();
});
