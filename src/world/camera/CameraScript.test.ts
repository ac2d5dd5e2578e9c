import { afterEach, beforeEach, expect, test } from "vitest";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { Collider3D } from "../../engine/space/Collider3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { CameraScript } from "./CameraScript.ts";

let scene: Scene3D;
let player: Node3D;
let area: Node2D;
let script: CameraScript;

beforeEach(() => {
  scene = new Scene3D();
  player = scene.addChild(new Node3D("player"));
  player.transform.position = new Vector3(30, 0, 40);
  const rig = scene.addChild(new Node3D("rig"));
  rig.addChild(new Camera3D("camera"));
  script = rig.addComponent(CameraScript);
  area = stage.addChild(Object.assign(new Node2D(), { width: 1334, height: 750, mouseEnabled: true }));
  stage.multiTouch = true;
  RayCastQueue.instance.setPhysicsSimulation(scene.physics);
  script.setTouchView(area);
  script.setTarget(player, "role", true, false);
  script.IsEnter = true;
});

afterEach(() => {
  scene.destroy();
  area.destroy();
  matchTweens.clear();
  expect(matchTimer.pending).toBe(0);
});

const distance = () => script.camera.transform.position.distanceTo(player.transform.position.setY(1.5));

/** The camera stands before whom it follows, seen from the gate. */
function stand(size: [number, number, number], { x = 30, y = 0, z }: { x?: number; y?: number; z: number }, group: number): Node3D {
  const thing = scene.addChild(new Node3D("thing"));
  Object.assign(thing.addComponent(Collider3D), { shape: { kind: "box", size }, group, mask: CollisionGroups.AllWall });
  thing.transform.position = new Vector3(x, y, z);
  return thing;
}

test("comes closer before a wall, anywhere in the castle, and goes back at once", async () => {
  await ticks.step(2);
  expect(distance()).toBeCloseTo(script.radius, 0);
  const wall = stand([10, 10, 0.2], { z: 40 - 1.3 }, CollisionGroups.CameraWall1);
  await ticks.step(2);
  const { x, z } = script.camera.transform.position;
  expect(x).toBeCloseTo(30);
  expect(z).toBeCloseTo(40 - 1.05);
  wall.destroy();
  await ticks.step(12);
  expect(distance()).toBeCloseTo(script.radius, 0);
});

test("looks over a table, but not at the back of a wardrobe; and comes closer little by little before one comes between", async () => {
  const table = stand([2, 0.9, 1], { y: 0.45, z: 40 - 1.5 }, CollisionGroups.Obstacle);
  await ticks.step(20);
  const far = distance();
  expect(far).toBeCloseTo(script.radius, 0);
  table.destroy();
  const wardrobe = stand([1, 2.2, 1], { x: 33, y: 1.1, z: 40 - 1.5 }, CollisionGroups.Obstacle);
  let [last, largest] = [far, 0];
  for (let x = 33; x > 30; x -= 0.05) {
    wardrobe.transform.position = new Vector3(x, 1.1, 40 - 1.5);
    await ticks.step();
    largest = Math.max(largest, last - distance());
    last = distance();
  }
  expect(script.camera.transform.position.z).toBeGreaterThan(40 - 1.01);
  expect(largest).toBeLessThan(0.4);
});

test("ducks under the arch of a door, and comes up again behind it", async () => {
  const height = () => script.camera.transform.position.y;
  await ticks.step(20);
  const usual = height();
  const arch = stand([10, 1, 0.3], { y: 3.1, z: 40 - 2 }, CollisionGroups.CameraWall1);
  await ticks.step(20);
  expect(height()).toBeLessThan(usual - 0.3);
  expect(distance()).toBeCloseTo(script.radius, 0);
  arch.destroy();
  await ticks.step(60);
  expect(height()).toBeCloseTo(usual, 1);
});

test("keeps who has fallen in the middle of the picture, also close before a pillar", async () => {
  script.setTarget(player, "fall", true, false);
  const heightInView = () => {
    const { transform } = script.camera;
    const { x, y, z } = player.transform.position.setY(0.3).sub(transform.position);
    const { forward, up } = transform;
    return (x * up.x + y * up.y + z * up.z) / (x * forward.x + y * forward.y + z * forward.z);
  };
  await ticks.step(30);
  const before = heightInView();
  stand([0.6, 5, 0.6], { z: 40 - 0.7 }, CollisionGroups.Obstacle);
  await ticks.step(30);
  expect(distance()).toBeLessThan(1);
  expect(Math.abs(heightInView() - before)).toBeLessThan(0.15);
});

test("goes round to where there is room when who has fallen comes to rest before a wall", async () => {
  stand([10, 10, 0.2], { z: 40 - 0.6 }, CollisionGroups.CameraWall1);
  await ticks.step(30);
  expect(distance()).toBeLessThan(1);
  script.setTarget(player, "fall", true, false);
  await ticks.step(60);
  expect(distance()).toBeGreaterThan(1.7);
  expect(script.camera.transform.position.z).toBeGreaterThan(40 - 0.4);
});

test("stands further back on a narrow stage, but not on an ordinary screen of 16:9", () => {
  const radiusOn = (width: number, height: number) => {
    stage.resize(width, height);
    script.setTarget(player, "role", true, false);
    return script.radius;
  };
  const wide = radiusOn(1334, 750);
  expect(radiusOn(1920, 1080)).toBe(wide);
  expect(radiusOn(1280, 720)).toBe(wide);
  expect(radiusOn(1024, 768)).toBeCloseTo(wide + 1.5, 1);
  stage.resize(1334, 750);
});

test("close before a wall it shows the same on a narrow stage", async () => {
  stand([10, 10, 0.2], { z: 40 - 1.6 }, CollisionGroups.CameraWall1);
  const views: number[][] = [];
  for (const width of [1334, 1000]) {
    stage.resize(width, 750);
    script.setTarget(player, "role", true, false);
    await ticks.step(30);
    views.push([script.camera.veil, script.camera.transform.localRotationEuler.x, distance()]);
  }
  stage.resize(1334, 750);
  views[0].forEach((value, i) => expect(views[1][i]).toBeCloseTo(value, 1));
});

test("one finger turns it, the short way, and within limits", async () => {
  script.addControl();
  stage.pointer("down", 1, 600, 300);
  stage.pointer("down", 2, 100, 100);
  stage.pointer("move", 2, 300, 300);
  expect(script.bodyRtY).toBe(180);
  stage.pointer("move", 1, 630, 300);
  expect(script.bodyRtY).toBe(190);
  stage.pointer("up", 2, 300, 300);
  stage.pointer("move", 1, 630, 500);
  expect(script.cameraRtX).toBe(30);
  stage.pointer("up", 1, 630, 500);
  stage.pointer("move", 1, 900, 500);
  expect(script.bodyRtY).toBe(190);

  script.bodyRtY = 180 + 350;
  await ticks.step();
  expect(script.body.transform.localRotationEuler.y).toBeCloseTo(-180 + 0.3 * 10);
  script.removeControl();
  // Who falls goes on looking there.
  script.setTarget(player, "fall", true, false);
  expect([script.bodyRtY, script.cameraRtX]).toEqual([530, 20]);
});

test("looks out of a hide point only so far, and springs back", async () => {
  ConfigMgr.instance.getGlobalCfg = () => ({ lookAroundRange: { value: [-40, 40] } }) as never;
  script.camera.transform.rotationEuler = new Vector3(0, 170, 0);
  script.addCampRtControl();
  const yaw = () => script.camera.transform.rotationEuler.y;
  stage.pointer("down", 1, 700, 300);
  stage.pointer("move", 1, 640, 300);
  expect(yaw()).toBeCloseTo(176);
  stage.pointer("move", 1, 270, 300);
  expect(yaw()).toBeCloseTo(213);
  stage.pointer("move", 1, 260, 300);
  expect(yaw()).toBeCloseTo(213.1);
  stage.pointer("up", 1, 260, 300);
  await ticks.step(61);
  expect(yaw()).toBeCloseTo(210);
  expect(script.isLookAround).toBe(true);
  script.removeControl();
  expect(script.isLookAround).toBe(false);
});

test("goes where a scene sends it, and follows again when it may", async () => {
  const [first, second] = [new Vector3(1, 2, 3), new Vector3(5, 5, 5)];
  let arrived = 0;
  void script.moveToFixedPos(first, new Vector3(1, 2, -3)).then(() => arrived++);
  await ticks.stepMs(2100);
  expect(arrived).toBe(1);
  expect(script.camera.transform.position.distanceTo(first)).toBeCloseTo(0);
  expect(script.camera.transform.forward.z).toBeCloseTo(-1);
  await script.moveToFixedPosWithRt(second, script.camera.transform.rotation, 500, undefined, true);
  expect(script.camera.transform.position.distanceTo(first)).toBeCloseTo(0);
  script.clearFixedAni();
  await ticks.step(2);
  expect(distance()).toBeLessThan(4);
});
