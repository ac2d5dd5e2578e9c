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

const eye = () => script.camera.transform.position;
const distance = () => eye().distanceTo(player.transform.position.setY(1.7));

/** The followed character stands at 30, 40. */
function addWall(
  size: [number, number, number],
  x: number,
  z: number,
  group: number = CollisionGroups.CameraStop,
): Node3D {
  const wall = scene.addChild(new Node3D("wall"));
  Object.assign(wall.addComponent(Collider3D), { shape: { kind: "box", size }, group, mask: CollisionGroups.AllWall });
  wall.transform.position = new Vector3(x, 0, z);
  return wall;
}

/** Moves the character at 4.2 metres a second. Returns the longest jump of the camera. */
async function run(x: number, z: number): Promise<number> {
  const goal = new Vector3(x, 0, z);
  let most = 0;
  for (let place = player.transform.position; place.distanceTo(goal) > 0.07; place = player.transform.position) {
    const before = eye();
    player.transform.position = place.add(goal.clone().sub(place).setLength(0.07));
    await ticks.step();
    most = Math.max(most, eye().distanceTo(before));
  }
  return most;
}

test("stands behind whom it follows, and looks a little down; further back on a narrow stage", async () => {
  await ticks.step();
  expect(distance()).toBeCloseTo(2.9);
  expect(eye().z).toBeLessThan(38);
  expect(script.camera.transform.forward.y).toBeCloseTo(-Math.sin(Math.PI / 18));
  const radiusOn = (width: number, height: number) => {
    stage.resize(width, height);
    script.setTarget(player, "role", true, false);
    return script.radius;
  };
  expect([radiusOn(1920, 1080), radiusOn(1280, 720)]).toEqual([2.9, 2.9]);
  expect(radiusOn(1024, 768)).toBeCloseTo(4.4);
  stage.resize(1334, 750);
});

test("one finger turns it, within limits; a second one counts for nothing", async () => {
  script.addControl();
  stage.pointer("down", 1, 600, 300);
  stage.pointer("down", 2, 100, 100);
  stage.pointer("move", 2, 300, 300);
  stage.pointer("up", 2, 300, 300);
  expect(script.bodyRtY).toBe(180);
  stage.pointer("move", 1, 630, 300);
  expect(script.bodyRtY).toBe(190);
  await ticks.step();
  expect(script.body.transform.localRotationEuler.y).toBeCloseTo(-183);
  stage.pointer("move", 1, 630, 500);
  expect(script.cameraRtX).toBe(30);
  stage.pointer("move", 1, 630, 200);
  expect(script.cameraRtX).toBe(-20);
  stage.pointer("up", 1, 630, 200);
  stage.pointer("move", 1, 900, 200);
  expect(script.bodyRtY).toBe(190);
  // The view of a falling player stays.
  script.setTarget(player, "fall", true, false);
  expect([script.bodyRtY, script.cameraRtX]).toEqual([190, 20]);
});

test("a finger that came down before it may turn the view needn't lift first", () => {
  stage.pointer("down", 1, 600, 300);
  script.addControl();
  stage.pointer("move", 1, 630, 300);
  expect(script.bodyRtY).toBe(190);
  stage.pointer("up", 1, 630, 300);
});

test("after the first finger, the one that waits turns it", () => {
  script.addControl();
  stage.pointer("down", 1, 600, 300);
  stage.pointer("down", 2, 700, 300);
  stage.pointer("up", 1, 600, 300);
  stage.pointer("move", 2, 730, 300);
  expect(script.bodyRtY).toBe(190);
  stage.pointer("up", 2, 730, 300);
});

test("a drag takes the view back from a move, a tap doesn't", async () => {
  script.addControl();
  void script.moveToFixedPos(new Vector3(1, 2, 3), new Vector3());
  for (let tap = 0; tap < 10; tap++) {
    stage.pointer("down", 1, 600, 300);
    stage.pointer("move", 1, 603, 300);
    stage.pointer("up", 1, 603, 300);
  }
  expect(script.isFixedAni).toBe(true);
  stage.pointer("down", 1, 600, 300);
  stage.pointer("move", 1, 630, 300);
  stage.pointer("up", 1, 630, 300);
  expect(script.isFixedAni).toBe(false);
  await ticks.step();
});

test("stays before a wall, and goes back softly from there", async () => {
  addWall([20, 10, 0.2], 30, 35.4);
  await ticks.step(2);
  expect(await run(30, 36.8)).toBeLessThan(0.12);
  expect(eye().z).toBeGreaterThan(35.6);
  expect(distance()).toBeGreaterThan(0.9);
  await ticks.step(60);
  expect(eye().x, "past the head").toBeLessThan(29.8);
  expect(await run(30, 41)).toBeLessThan(0.12);
  await ticks.step(60);
  expect(distance()).toBeCloseTo(2.9, 1);
});

test("comes along round the end of a wall, and is never behind that", async () => {
  addWall([8, 10, 0.4], 25, 42);
  await run(29.8, 43.5);
  await run(25, 43.5);
  expect(eye().z).toBeGreaterThan(42.2);
});

test("furniture doesn't draw it closer: one sees through that", async () => {
  addWall([3, 5, 1], 30, 38.5, CollisionGroups.Obstacle);
  await ticks.step(30);
  expect(distance()).toBeCloseTo(2.9);
});

test("turns gently behind who runs to one side for long; but neither back, nor while a finger's choice is fresh", async () => {
  await run(30, 30);
  expect(script.bodyRtY).toBeCloseTo(180);
  await run(50, 30);
  expect(script.bodyRtY).toBeLessThan(120);
  script.setCameraRotaion(true, 180);
  script.onCameraRoate(3, 0);
  await run(40, 30);
  expect(script.bodyRtY).toBeCloseTo(181);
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

test("goes where a scene sends it, back to a marked place, and follows again when it may", async () => {
  const [first, second] = [new Vector3(1, 2, 3), new Vector3(5, 5, 5)];
  script.markCamPos();
  const marked = eye();
  let arrived = 0;
  // A cut: the first picture from there looks the right way.
  const views: number[] = [];
  matchTimer.frameLoop(1, views, () => eye().distanceTo(first) < 0.01 && views.push(script.camera.transform.forward.z));
  void script.moveToFixedPos(first, new Vector3(1, 2, -3), 1).then(() => arrived++);
  await ticks.step(3);
  matchTimer.clearAll(views);
  expect([arrived, Math.round(views[0])]).toEqual([1, -1]);
  expect(eye().distanceTo(first)).toBeCloseTo(0);
  expect(script.camera.transform.forward.z).toBeCloseTo(-1);
  await script.moveToFixedPosWithRt(second, script.camera.transform.rotation, 100, undefined, true);
  expect(eye().distanceTo(first)).toBeCloseTo(0);
  void script.toMarkPos(100);
  await ticks.stepMs(200);
  expect(eye().distanceTo(marked)).toBeCloseTo(0);
  script.clearFixedAni();
  await ticks.stepMs(500);
  expect(distance()).toBeCloseTo(2.9);
});
