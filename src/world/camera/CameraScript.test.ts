import { afterEach, beforeEach, expect, test } from "vitest";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { Collider3D } from "../../engine/space/Collider3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Scene3D } from "../../engine/space/Scene3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { ticks } from "../../engine/time/ticks.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { RayCastQueue } from "../../framework/rays/RayCastQueue.ts";
import { CameraScript } from "./CameraScript.ts";
import { yawOf } from "./yawOf.ts";

let scene: Scene3D;
let player: Node3D;
let area: Node2D;
let script: CameraScript;

beforeEach(() => {
  scene = new Scene3D();
  player = scene.addChild(new Node3D("player"));
  player.transform.position = new Vector3(30, 0, 40);
  const rig = scene.addChild(new Node3D("rig"));
  rig.addChild(new Camera3D("camera")).fieldOfView = 60;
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

/** Where the picture shows what is so many metres above the player's feet: from -1 to 1 across, and up. */
function inPicture(height: number): [x: number, y: number] {
  const { camera } = script;
  const { x, y, w } = camera.project(player.transform.position.setY(height), new Vector4());
  expect(w).toBeGreaterThan(0);
  return [(x / camera.viewportWidth) * 2 - 1, 1 - (y / camera.viewportHeight) * 2];
}

/** Somebody is hunted, in plain sight. */
function hunt(preyAt: () => Vector3): void {
  script.foes = () => [preyAt()];
  script.waysToPrey = () => [{ next: preyAt(), prey: preyAt() }];
}

/** Lets the player run there at 4.2 metres a second; the view stays steady all the way, and never shows the player from too near. */
async function run(...to: [x: number, z: number][]): Promise<void> {
  for (const [x, z] of to) {
    const goal = new Vector3(x, 0, z);
    for (let place = player.transform.position; place.distanceTo(goal) > 0.07; place = player.transform.position) {
      const before = inPicture(1);
      player.transform.position = place.add(goal.clone().sub(place).setLength(0.07));
      await ticks.step();
      expect(Math.abs(inPicture(1)[0] - before[0])).toBeLessThan(0.25);
      expect(distance()).toBeGreaterThan(0.6);
    }
  }
}

/** The camera stands before whom it follows, seen from the gate. */
function stand(size: [number, number, number], { x = 30, y = 0, z }: { x?: number; y?: number; z: number }, group: number, mask: number = CollisionGroups.AllWall): Node3D {
  const thing = scene.addChild(new Node3D("thing"));
  Object.assign(thing.addComponent(Collider3D), { shape: { kind: "box", size }, group, mask });
  thing.transform.position = new Vector3(x, y, z);
  return thing;
}

test("who is thrown into a corner is seen from the room, not from above its back, and runs on from there", async () => {
  stand([20, 10, 0.2], { z: 38.2 }, CollisionGroups.CameraStop);
  stand([0.2, 10, 20], { x: 28.8, z: 40 }, CollisionGroups.CameraStop);
  const striker = scene.addChild(new Node3D("striker"));
  striker.transform.position = new Vector3(30.5, 0, 41);
  script.isDazed = () => true;
  script.jolt(1, striker);
  while (player.transform.position.z > 39.2) {
    player.transform.position = player.transform.position.add(new Vector3(-0.028, 0, -0.04));
    await ticks.step();
  }
  await ticks.step(50);
  expect(distance()).toBeGreaterThan(1.8);
  for (const height of [0.3, 1.6]) for (const place of inPicture(height)) expect(Math.abs(place)).toBeLessThan(0.9);
  const view = script.viewWay;
  script.isDazed = () => false;
  await ticks.step(60);
  expect(script.viewWay.angleTo(view)).toBeLessThan(0.3);
});

test("who runs towards it until a wall stands behind is seen over a shoulder, in one steady movement; and from behind again in the open", async () => {
  await ticks.step(2);
  expect(distance()).toBeCloseTo(script.radius, 0);
  stand([20, 10, 0.2], { z: 35.4 }, CollisionGroups.CameraStop);
  await run([30, 36.5]);
  await ticks.step(60);
  const { z } = script.camera.transform.position;
  expect(z).toBeGreaterThan(35.6);
  expect(distance()).toBeLessThan(1.9);
  for (const height of [1.3, 1.6]) for (const place of inPicture(height)) expect(Math.abs(place)).toBeLessThan(0.9);
  expect(script.camera.transform.forward.z).toBeGreaterThan(0.4);
  await run([30, 41]);
  await ticks.step(90);
  expect(script.camera.transform.position.x).toBeCloseTo(30, 0);
  expect(distance()).toBeCloseTo(script.radius, 0);
});

test("follows through a door and round its corner", async () => {
  // Two metres wide, between x = 29 and 31.
  stand([20, 10, 0.6], { x: 19, z: 44 }, CollisionGroups.CameraStop);
  stand([20, 10, 0.6], { x: 41, z: 44 }, CollisionGroups.CameraStop);
  await ticks.step(2);
  await run([30.3, 44.9], [36, 45.2]);
  await ticks.step(60);
  expect(script.camera.transform.position.z).toBeGreaterThan(44.3);
});

test.each([
  ["fall", [30, 45], 240, [32, 45]],
  ["fall", [30.5, 43.1], 60, [30.5, 45.1]],
  ["role", [29, 45], 240, [29, 47]],
] as const)("who rests in a doorway is seen from a place that rests, too: %s at %s", async (preset, [x, z], yaw, [otherX, otherZ]) => {
  stand([20, 10, 0.6], { x: 19, z: 44 }, CollisionGroups.CameraStop);
  stand([20, 10, 0.6], { x: 41, z: 44 }, CollisionGroups.CameraStop);
  player.transform.position = new Vector3(x, 0, z);
  script.setTarget(player, preset, true, false);
  script.setCameraPos(yaw, script.cameraRtX);
  script.foes = () => [new Vector3(otherX, 0, otherZ)];
  await ticks.step(150);
  for (let i = 0; i < 60; i++) {
    const { position } = script.camera.transform;
    await ticks.step();
    expect(script.camera.transform.position.distanceTo(position)).toBeLessThan(0.03);
  }
});

test("looks along the stairs that somebody goes down", async () => {
  await ticks.step(60);
  const { y } = script.camera.transform.forward;
  const { NavMesh } = CollisionGroups;
  for (const z of [38.5, 41.5]) stand([4, 0.2, 1], { y: (40 - z) * 0.55, z }, NavMesh, NavMesh);
  await ticks.step(120);
  const { forward, position } = script.camera.transform;
  expect(forward.y).toBeLessThan(y - 0.2);
  expect(forward.y).toBeGreaterThan(-Math.sin((35 * Math.PI) / 180));
  expect(position.y).toBeGreaterThan(2.9);
});

test("furniture doesn't draw it closer: one sees through that", async () => {
  stand([3, 2.2, 1], { y: 1.1, z: 40 - 1.5 }, CollisionGroups.Obstacle);
  await ticks.step(30);
  expect(distance()).toBeCloseTo(script.radius, 0);
});

test("keeps who has fallen in the picture, also close before a wall", async () => {
  script.setTarget(player, "fall", true, false);
  stand([20, 10, 0.2], { z: 40 - 1.1 }, CollisionGroups.CameraStop);
  await ticks.step(90);
  for (const place of inPicture(0.3)) expect(Math.abs(place)).toBeLessThan(0.9);
});

test("the view of who lies there doesn't drift to and fro while a hunter passes behind things", async () => {
  script.setTarget(player, "fall", true, false);
  const hunter = [new Vector3(27.5, 0, 38.5)];
  const headings: number[] = [];
  for (let i = 0; i < 8; i++) {
    script.foes = () => (i % 2 ? [] : hunter);
    await ticks.stepMs(900);
    headings.push(yawOf(script.viewWay));
  }
  const settled = headings.slice(2);
  expect(Math.max(...settled) - Math.min(...settled)).toBeLessThan(3);
  await ticks.stepMs(4000);
  expect(Math.abs(shortTurn(yawOf(script.viewWay) - settled[0]))).toBeGreaterThan(5);
});

test("who falls goes on looking there, while the view sinks calmly", async () => {
  stand([20, 10, 0.2], { z: 41.5 }, CollisionGroups.CameraStop);
  await ticks.step(30);
  script.setTarget(player, "fall");
  const { transform } = script.camera;
  for (let i = 0; i < 90; i++) {
    const { forward, position } = transform;
    await ticks.step();
    expect(transform.forward.angleTo(forward)).toBeLessThan(0.02);
    expect(transform.position.distanceTo(position)).toBeLessThan(0.06);
  }
  expect(transform.forward.z).toBeGreaterThan(0.8);
  expect(Math.abs((Math.asin(-transform.forward.y) * 180) / Math.PI - 32)).toBeLessThan(3);
});

test("a view that is whipped round beside a wall stands in the open at once, and stays calm then", async () => {
  stand([20, 10, 0.2], { z: 41.2 }, CollisionGroups.CameraStop);
  for (const turn of [180, 90, -150, 120]) {
    script.onCameraRoate(turn * 3, 0);
    await ticks.step(12);
    expect(script.camera.transform.position.z).toBeLessThan(41.2);
    for (const place of inPicture(1.5)) expect(Math.abs(place)).toBeLessThan(0.9);
    const { position } = script.camera.transform;
    await ticks.step();
    expect(script.camera.transform.position.distanceTo(position)).toBeLessThan(0.1);
  }
});

test("who flees goes on seeing where to, itself at a steady size, and whoever runs behind it to the side of it", async () => {
  for (const [x, z, least, most] of [[0.2, -2, 3.8, 5.3], [-0.5, -1, 3.8, 5.3], [0.8, -1.6, 3.8, 5.3], [0.4, -3.5, 5, 6.3], [0, 1.5, 2.5, 3.2]]) {
    script.foes = () => [];
    await ticks.step(120);
    const other = player.transform.position.add({ x, y: 1, z });
    script.foes = () => [other];
    await ticks.step(90);
    const { position, forward } = script.camera.transform;
    const [toPlayer, toOther] = [player.transform.position, other].map((place) => place.sub(position).setY(0));
    expect(toPlayer.length()).toBeGreaterThan(least);
    expect(toPlayer.length()).toBeLessThan(most);
    expect(toOther.angleTo(forward)).toBeLessThan(0.75);
    expect(toPlayer.angleTo(toOther)).toBeGreaterThan(0.09);
    for (const place of inPicture(1)) expect(Math.abs(place)).toBeLessThan(0.5);
    expect(forward.z).toBeGreaterThan(0.82);
    expect([script.bodyRtY, script.steer(undefined)]).toEqual([180, -180]);
  }
});

test("who flees and pushes anew again and again goes on running away, though the picture looks at the hunter, too", async () => {
  const way = new Vector3(0, 0, 1);
  const other = new Vector3();
  script.foes = () => [other];
  for (let i = 0; i < 300; i++) {
    const up = script.steer(i % 40 < 20 ? 180 : 195);
    other.copy(player.transform.position).addScaledVector(way, -3.2).setY(0);
    way.set(-Math.sin((up * Math.PI) / 180), 0, -Math.cos((up * Math.PI) / 180));
    player.transform.position = player.transform.position.addScaledVector(way, 0.07);
    await ticks.step();
  }
  expect(Math.abs(shortTurn(yawOf(way) - 180))).toBeLessThan(20);
});

test.each([-2, 2])("who flees straight on runs straight on, though a hunter %i metres beside turns the picture", async (aside) => {
  const other = new Vector3();
  script.foes = () => [other];
  const off: number[] = [];
  for (let i = 0; i < 240; i++) {
    const up = script.steer(180);
    off.push(Math.abs(shortTurn(up - 180)));
    other.copy(player.transform.position).add({ x: aside, y: 0, z: -3.5 });
    const way = new Vector3(0, 0, -0.07).applyAxisAngle(new Vector3(0, 1, 0), (up * Math.PI) / 180);
    player.transform.position = player.transform.position.add(way);
    await ticks.step();
  }
  expect(Math.max(...off)).toBeLessThan(8);
});

test("who is elsewhere all at once is in the picture there", async () => {
  const chaser = player.transform.position.add({ x: 0.3, y: 0, z: -1.5 });
  script.foes = () => [chaser];
  await ticks.step(90);
  script.foes = () => [];
  player.transform.position = player.transform.position.add({ x: 6, y: 0, z: 2 });
  await ticks.step(1);
  const { x, w } = script.camera.project(player.transform.position.setY(1), new Vector4());
  expect(w).toBeGreaterThan(0);
  expect(Math.abs((2 * x) / script.camera.viewportWidth - 1)).toBeLessThan(0.4);
});

test("the view doesn't turn to where a blow throws somebody", async () => {
  script.isDazed = () => true;
  for (let i = 0; i < 60; i++) {
    script.steer(130);
    player.transform.position = player.transform.position.add({ x: -0.07, y: 0, z: 0.02 });
    await ticks.step();
  }
  expect(script.bodyRtY).toBe(180);
});

test.each([-1, 1])("who is struck stands clear of stick and buttons, and whoever struck is seen, too", async (side) => {
  const striker = scene.addChild(new Node3D("striker"));
  striker.transform.position = player.transform.position.add({ x: side * 3, y: 0, z: 1.5 });
  script.foes = () => [striker.transform.position];
  script.isDazed = () => true;
  script.jolt(1, striker);
  await ticks.step(70);
  const across = (node: Node3D) => (2 * script.camera.project(node.transform.position.setY(1), new Vector4()).x) / script.camera.viewportWidth - 1;
  expect(Math.abs(across(player))).toBeLessThan(0.2);
  expect(Math.abs(across(striker))).toBeLessThan(0.9);
});

test("a blow doesn't turn the picture of who flees", async () => {
  const chaser = player.transform.position.add({ x: 0.3, y: 0, z: -1.5 });
  script.foes = () => [chaser];
  await ticks.step(90);
  const before = yawOf(script.viewWay);
  expect(Math.abs(shortTurn(before - script.body.transform.localRotationEuler.y))).toBeGreaterThan(3);
  script.clearFixedAni();
  expect(Math.abs(shortTurn(yawOf(script.viewWay) - before))).toBeLessThan(1);
});

test.each([4, 11])("whoever struck from %s m off is in the picture until the player runs again: where it shows, and the way ahead comes back", async (metres) => {
  const other = player.transform.position.add({ x: 1.5, y: 0, z: -metres });
  script.foes = () => (metres < 10 ? [other] : []);
  const striker = scene.addChild(new Node3D("striker"));
  striker.transform.position = other;
  script.isDazed = () => true;
  script.jolt(1, striker);
  await ticks.step(70);
  const { x, w } = script.camera.project(other.clone().setY(1), new Vector4());
  expect(w).toBeGreaterThan(0);
  expect(x / script.camera.viewportWidth).toBeGreaterThan(0);
  expect(x / script.camera.viewportWidth).toBeLessThan(1);
  const shown = yawOf(script.viewWay);
  expect(Math.abs(shortTurn(shown + 180))).toBeGreaterThan(15);
  script.isDazed = () => false;
  const up = script.steer(180);
  expect(shortTurn(up - shown)).toBeCloseTo(0, 0);
  for (let i = 0; i < 60; i++) {
    script.steer(180);
    player.transform.position = player.transform.position.add({ x: -Math.sin((up * Math.PI) / 180) * 0.07, y: 0, z: -Math.cos((up * Math.PI) / 180) * 0.07 });
    await ticks.step();
  }
  expect(Math.abs(shortTurn(yawOf(script.viewWay) - up))).toBeLessThan(15);
});

test("a thumb that moves while one reels doesn't lead the picture away from where one ran", async () => {
  const other = player.transform.position.add({ x: 1.5, y: 0, z: -4 });
  script.foes = () => [other];
  const striker = scene.addChild(new Node3D("striker"));
  striker.transform.position = other;
  script.steer(170);
  script.isDazed = () => true;
  script.jolt(1, striker);
  for (const thumb of [157, 142, 94]) {
    await ticks.step(25);
    script.steer(thumb);
    expect(script.bodyRtY).toBe(180);
  }
});

test.each([90, 20])("who can run again %s ticks after a blow runs where the picture shows then, though the thumb has stayed", async (daze) => {
  for (let i = 0; i < 30; i++) {
    script.steer(200);
    player.transform.position = player.transform.position.add({ x: 0.02, y: 0, z: 0.06 });
    await ticks.step();
  }
  const striker = scene.addChild(new Node3D("striker"));
  striker.transform.position = player.transform.position.add({ x: 1, y: 0, z: -5 });
  script.foes = () => [striker.transform.position];
  script.isDazed = () => true;
  script.jolt(1, striker);
  const before = yawOf(script.viewWay);
  for (let i = 0; i < daze; i++) {
    script.steer(200);
    await ticks.step();
  }
  expect(Math.abs(shortTurn(yawOf(script.viewWay) - before))).toBeGreaterThan(15);
  script.isDazed = () => false;
  await ticks.step();
  const shown = yawOf(script.viewWay);
  expect(Math.abs(shortTurn(script.steer(200) - shown))).toBeLessThan(2);
  for (let i = 0; i < 40; i++) {
    script.steer(200);
    await ticks.step();
    expect(Math.abs(shortTurn(yawOf(script.viewWay) - shown))).toBeLessThan(20);
  }
});

test("turns to where somebody runs for long; but not while a finger's choice is fresh, nor towards what is nearly ahead", async () => {
  const heading = async (degrees: number, seconds: number) => {
    const way = new Vector3(0, 0, 0.07).applyAxisAngle(new Vector3(0, 1, 0), (degrees * Math.PI) / 180);
    for (let i = 0; i < seconds * 60; i++) {
      player.transform.position = player.transform.position.add(way);
      script.steer(90);
      await ticks.step();
    }
    script.steer(undefined);
    return 180 - script.bodyRtY;
  };
  expect(await heading(40, 3)).toBe(0);
  await ticks.step(120);
  script.onCameraRoate(0, 1);
  expect(await heading(-90, 1.4)).toBeCloseTo(0, 1);
  const turned = await heading(-90, 8);
  expect(turned).toBeLessThan(-60);
  expect(turned).toBeGreaterThan(-93);
  // A little correction is no more than that; other keys mean what the picture shows now.
  const up = script.steer(90);
  expect(script.steer(80)).toBeCloseTo(up);
  expect(shortTurn(script.steer(135) - yawOf(script.viewWay))).toBeCloseTo(0, 1);
});

test.each([true, false])("who runs to one side for long turns the view there, but not away from the open gate (%s)", async (isOpen) => {
  const gate = player.transform.position.add({ x: -4, y: 0, z: 5 });
  script.wayOut = () => (isOpen ? gate.clone() : undefined);
  const toGate = () => script.viewWay.angleTo(gate.clone().sub(player.transform.position));
  const before = toGate();
  for (let i = 0; i < 90; i++) {
    script.steer(90);
    if (i === 20) expect(script.bodyRtY).toBeCloseTo(180, isOpen ? -2 : 1);
    player.transform.position = player.transform.position.add({ x: -0.05, y: 0, z: 0 });
    await ticks.step();
  }
  if (isOpen) expect(toGate()).toBeLessThan(before);
  else expect(Math.abs(180 - script.bodyRtY)).toBeGreaterThan(45);
});

test("who runs nearly at the open gate runs through it", async () => {
  const missed = async (x: number): Promise<number> => {
    player.transform.position = new Vector3(30, 0, 40);
    script.setCameraPos(180, 15);
    const gate = new Vector3(30 + x, 0, 45);
    script.wayOut = () => gate.clone();
    while (player.transform.position.z < gate.z) {
      const up = (script.steer(180) * Math.PI) / 180;
      player.transform.position = player.transform.position.add({ x: -Math.sin(up) * 0.07, y: 0, z: -Math.cos(up) * 0.07 });
      await ticks.step();
    }
    return Math.abs(player.transform.position.x - gate.x);
  };
  for (const x of [-1.5, 1.5]) expect(await missed(x)).toBeLessThan(0.5);
  expect(await missed(5)).toBeGreaterThan(4);
});

test("a thumb that stays to one side leads straight to what was there, and then softly on to that side; where it moves on, it leads to what the picture shows then", async () => {
  const run = async (thumb: number, seconds: number) => {
    let up = 0;
    for (let i = 0; i < seconds * 60; i++) {
      up = script.steer(thumb);
      const way = new Vector3(0, 0, -0.07).applyAxisAngle(new Vector3(0, 1, 0), ((up + thumb - 180) * Math.PI) / 180);
      player.transform.position = player.transform.position.add(way);
      await ticks.step();
    }
    return up;
  };
  const first = await run(90, 0.1);
  expect(shortTurn((await run(90, 0.3)) - first)).toBeCloseTo(0, 0);
  const turned = shortTurn((await run(90, 2)) - first);
  expect(turned).toBeLessThan(-30);
  expect(turned).toBeGreaterThan(-90);
  const shown = yawOf(script.viewWay);
  expect(shortTurn(script.steer(120) - shown)).toBeCloseTo(0, 0);
});

test.each(["role", "boss"])("who runs back from somebody in sight soon sees where to: %s", async (preset) => {
  script.setTarget(player, preset, true, false);
  const other = player.transform.position.add({ x: 0, y: 0, z: 4 });
  script.foes = () => [other];
  for (let i = 0; i < 150; i++) {
    player.transform.position = player.transform.position.add({ x: 0, y: 0, z: -0.07 });
    script.steer(0);
    await ticks.step();
  }
  expect(script.viewWay.z).toBeLessThan(-0.8);
});

test("who pushes ahead and slides along something goes on looking ahead", async () => {
  for (let i = 0; i < 90; i++) {
    script.steer(180);
    player.transform.position = player.transform.position.add({ x: 0.04, y: 0, z: 0.02 });
    await ticks.step();
  }
  expect(script.viewWay.z).toBeGreaterThan(0.95);
});

test("who pushes ahead against a wall goes on seeing that", async () => {
  stand([20, 10, 0.2], { z: 41 }, CollisionGroups.CameraStop);
  for (let i = 0; i < 300; i++) {
    script.steer(180);
    await ticks.step();
  }
  expect(script.camera.transform.forward.z).toBeGreaterThan(0.9);
});

test.each([["by a table", true], ["by a skill that it uses", false]])("who is held %s while it pushes ahead, with light aside: the view turns there: %s", async (_, strides) => {
  const light = player.transform.position.add({ x: -4, y: 0, z: 1 });
  script.strides = () => strides;
  await ticks.step(30);
  for (let i = 0; i < 120; i++) {
    script.leadAlong({ next: light, grownAt: 1 });
    script.steer(180);
    await ticks.step();
  }
  if (strides) expect(script.viewWay.x).toBeLessThan(-0.8);
  else expect(script.viewWay.z).toBeGreaterThan(0.99);
});

test("a hunter's view turns to whom it runs after, and who pushes ahead runs there; but not against a finger, and hiders notice only what that does", async () => {
  script.setTarget(player, "boss", true, false);
  const aside = new Vector3(Math.sin(1), 0, Math.cos(1));
  const chase = async (ticksLong: number) => {
    for (let i = 0; i < ticksLong; i++) {
      player.transform.position = player.transform.position.addScaledVector(aside, 0.07);
      hunt(() => player.transform.position.addScaledVector(aside, 3));
      script.steer(180);
      await ticks.step();
    }
    return script.viewWay.angleTo(aside);
  };
  script.onCameraRoate(0, 1);
  expect(await chase(60)).toBeGreaterThan(0.7);
  expect(await chase(180)).toBeLessThan(0.4);
  expect(shortTurn(script.steer(180) - yawOf(aside))).toBeCloseTo(0, -1);
  expect(script.lookWay.z).toBeCloseTo(1);
  expect(script.aheadWay.angleTo(aside)).toBeLessThan(0.4);
  // It has lost its prey, and light leads elsewhere.
  script.foes = script.waysToPrey = () => [];
  script.steer(undefined);
  await ticks.step(200);
  script.leadAlong({ next: player.transform.position.addScaledVector(aside, -5), grownAt: 1 });
  await ticks.step(300);
  expect(script.viewWay.angleTo(aside)).toBeGreaterThan(2.5);
  script.onCameraRoate(3, 0);
  expect(script.lookWay.angleTo(aside)).toBeGreaterThan(2.5);
});

test.each([
  ["aside", [5, 0], 0],
  ["behind", [-1, -5], 0],
  ["nearly ahead", [2.5, 5], 22],
  ["behind, which is meant after a puppet", [-1, -5], 100, true],
])("forward stays forward for who pushes ahead, with a new light %s", async (_, [x, z], least, turnsBack = false) => {
  script.setTarget(player, "boss", true, false);
  await ticks.step(30);
  const way = script.viewWay;
  for (let i = 0; i < 120; i++) {
    const place = player.transform.position;
    script.leadAlong({ next: place.clone().add({ x, y: 0, z }), grownAt: 1, turnsBack });
    const up = (script.steer(180) * Math.PI) / 180;
    player.transform.position = place.add({ x: -Math.sin(up) * 0.07, y: 0, z: -Math.cos(up) * 0.07 });
    await ticks.step();
  }
  const turned = (script.viewWay.angleTo(way) * 180) / Math.PI;
  expect(turned).toBeGreaterThanOrEqual(least);
  expect(turned).toBeLessThan(turnsBack ? 180 : least + 12);
});

test.each([[155, true], [205, false]])("the view turns to light on the side to which the thumb leans: %s", async (thumb, turns) => {
  await ticks.step(30);
  const before = script.viewWay;
  const light = player.transform.position.add({ x: -20, y: 0, z: 20 });
  for (let i = 0; i < 90; i++) {
    script.leadAlong({ next: light, grownAt: 1 });
    const run = ((script.steer(thumb) + thumb - 180) * Math.PI) / 180;
    player.transform.position = player.transform.position.add({ x: -Math.sin(run) * 0.07, y: 0, z: -Math.cos(run) * 0.07 });
    await ticks.step();
  }
  const toLight = light.sub(player.transform.position);
  if (turns) expect(script.viewWay.angleTo(toLight)).toBeLessThan(0.2);
  else expect(script.viewWay.angleTo(toLight)).toBeGreaterThan(before.angleTo(toLight) - 0.01);
});

test("who slides along the frame of a door for a moment isn't turned to light beside that", async () => {
  stand([0.4, 10, 20], { x: 26, z: 40 }, CollisionGroups.CameraStop);
  await ticks.step(30);
  const before = script.viewWay;
  for (let i = 0; i < 90; i++) {
    script.leadAlong({ next: player.transform.position.add({ x: -4, y: 0, z: 2 }), grownAt: 1, flees: true });
    script.steer(180);
    player.transform.position = player.transform.position.add(i < 20 ? { x: -0.06, y: 0, z: 0.03 } : { x: 0, y: 0, z: 0.07 });
    await ticks.step();
  }
  expect(script.viewWay.angleTo(before)).toBeLessThan(0.1);
});

test("who flees straight ahead runs along light that is nearly there, not at the middle of the picture", async () => {
  for (const x of [1.5, -1.5]) {
    const light = player.transform.position.add({ x, y: 0, z: 5 });
    for (let i = 0; i < 60; i++) {
      script.leadAlong({ next: light, grownAt: 1, flees: true });
      script.steer(180);
      await ticks.step();
    }
    expect(shortTurn(script.steer(180) - yawOf(light.clone().sub(player.transform.position)))).toBeCloseTo(0, -0.5);
  }
});

test("who pushes ahead along light looks round its next corner before he gets there, and runs straight on up to that", async () => {
  await ticks.step(30);
  const corner = player.transform.position.add({ x: 0, y: 0, z: 6 });
  const [before, beyond] = [script.viewWay, corner.clone().add({ x: 3, y: 0, z: 0 })];
  while (player.transform.position.distanceTo(corner) > 0.8) {
    script.leadAlong({ next: corner, beyond, grownAt: 1 });
    const up = (script.steer(180) * Math.PI) / 180;
    player.transform.position = player.transform.position.add({ x: -Math.sin(up) * 0.07, y: 0, z: -Math.cos(up) * 0.07 });
    await ticks.step();
  }
  expect(script.viewWay.angleTo(before)).toBeGreaterThan(0.35);
  expect(Math.abs(player.transform.position.x - corner.x)).toBeLessThan(0.3);
});

test.each([
  ["in the open", 270, [5, -3], false],
  ["in the open", 0, [3, -5], false],
  ["at a wall", 0, [3, -5], true],
  ["at a wall, but to a place to hide", 0, [3, -5], false],
])("a thumb pushed at light outside the picture turns the view there; who runs %s, with the thumb at %i°, is led a little towards %o: %s", async (where, thumb, [x, z], isLed) => {
  if (where !== "in the open") stand([40, 10, 0.6], { x: 30, z: 34 }, CollisionGroups.CameraStop);
  await ticks.step(30);
  const runs: number[] = [];
  for (let i = 0; i < 140; i++) {
    const feet = player.transform.position;
    script.leadAlong({ next: feet.clone().add({ x, y: 0, z }), grownAt: 1, isRivalled: where.endsWith("hide") });
    const run = ((script.steer(thumb) + thumb - 180) * Math.PI) / 180;
    player.transform.position = feet.add({ x: -Math.sin(run) * 0.035, y: 0, z: -Math.cos(run) * 0.035 });
    runs.push(run);
    await ticks.step();
  }
  expect(script.viewWay.angleTo(new Vector3(x, 0, z))).toBeLessThan(0.5);
  const bent = Math.max(...runs.slice(0, 20).map((run) => Math.abs(run - runs[0])));
  expect([bent > 0.2, bent < 0.05, bent > 0.75]).toEqual([isLed, !isLed, false]);
});

test.each([["a wall", 0, true], ["a door", 2, false]])("who runs ahead at %s of %i metres, with light aside: the view turns to that: %s", async (_, door, turns) => {
  for (const side of [-1, 1]) stand([20, 10, 0.6], { x: 30 + side * (10 + door / 2), z: 47 }, CollisionGroups.CameraStop);
  await ticks.step(30);
  const light = player.transform.position.add({ x: -4, y: 0, z: 4 });
  for (let i = 0; i < 45; i++) {
    script.leadAlong({ next: light, grownAt: 1 });
    const up = (script.steer(180) * Math.PI) / 180;
    player.transform.position = player.transform.position.add({ x: -Math.sin(up) * 0.04, y: 0, z: -Math.cos(up) * 0.04 });
    await ticks.step();
  }
  const off = script.viewWay.angleTo(light.sub(player.transform.position));
  if (turns) expect(off).toBeLessThan(0.4);
  else expect(off).toBeGreaterThan(0.7);
});

test("where a finger points the view stays for who runs there, but not up to a wall with light beside it", async () => {
  stand([40, 10, 0.6], { x: 30, z: 49 }, CollisionGroups.CameraStop);
  await ticks.step(30);
  script.onCameraRoate(3, 0);
  const turned: number[] = [];
  for (let i = 0; i < 165; i++) {
    script.leadAlong({ next: player.transform.position.add({ x: -2.5, y: 0, z: 2.5 }), grownAt: 1 });
    const up = (script.steer(180) * Math.PI) / 180;
    player.transform.position = player.transform.position.add({ x: -Math.sin(up) * 0.04, y: 0, z: -Math.cos(up) * 0.04 });
    await ticks.step();
    turned.push(Math.abs(shortTurn(yawOf(script.viewWay) - 180)));
  }
  expect(Math.max(...turned.slice(0, 90))).toBeLessThan(3);
  expect(turned.at(-1)).toBeGreaterThan(30);
});

test.each([["bends round a post", 1], ["bends, though a finger has just pointed at it", 1, true], ["is led another way", 2]])("forward follows light that %s as long as it is the same", async (_, grownAt, points = false) => {
  await ticks.step(30);
  const before = script.viewWay;
  const corner = player.transform.position.add({ x: 0, y: 0, z: 5 });
  for (let i = 0; i < 240; i++) {
    const place = player.transform.position;
    const isPast = i > 60;
    if (points && i === 50) script.onCameraRoate(3, 0);
    script.leadAlong({ next: isPast ? corner.clone().add({ x: 6, y: 0, z: -6 }) : corner, grownAt: isPast ? grownAt : 1 });
    const up = (script.steer(180) * Math.PI) / 180;
    player.transform.position = place.add({ x: -Math.sin(up) * 0.07, y: 0, z: -Math.cos(up) * 0.07 });
    await ticks.step();
  }
  const turned = script.viewWay.angleTo(before);
  if (grownAt === 1) expect(turned).toBeGreaterThan(1.5);
  else expect(turned).toBeLessThan(0.1);
});

test("turns once for who stands until a new light behind is in the picture, and the player turns along; not against a finger, nor to what is seen", async () => {
  let turned = 0;
  const behind = player.transform.position.add({ x: -1, y: 0, z: -5 });
  const astray = async (grownAt: number) => {
    script.leadAlong({ next: behind, grownAt });
    for (let i = 0; i < 200; i++) {
      await ticks.step();
      turned += script.turnedAtRest;
    }
    return script.viewWay.angleTo(behind.clone().sub(player.transform.position));
  };
  expect(await astray(1)).toBeLessThan(0.4);
  expect(Math.abs(turned)).toBeGreaterThan(140);
  script.onCameraRoate(300, 0);
  expect(await astray(1)).toBeGreaterThan(1);
  expect(await astray(1)).toBeGreaterThan(1);
  expect(await astray(2)).toBeLessThan(0.4);
  behind.add(new Vector3(2, 0, 0));
  const view = script.viewWay;
  await astray(3);
  expect(script.viewWay.angleTo(view)).toBeLessThan(0.05);
});

test("who stands isn't turned away from a hunter before him to light, until that one has gone", async () => {
  const feet = player.transform.position;
  const [light, hunter] = [feet.clone().add({ x: -1, y: 0, z: -5 }), feet.clone().add({ x: 2, y: 0, z: 9 })];
  await ticks.step(30);
  for (const danger of [hunter, undefined]) {
    for (let i = 0; i < 200; i++) {
      script.leadAlong({ next: light, grownAt: 1, danger });
      await ticks.step();
    }
    const isSeen = script.viewWay.angleTo(light.clone().sub(feet)) < 0.4;
    expect(isSeen).toBe(!danger);
  }
});

test.each([[false, true], [true, false]])("light that came behind who ran on is shown once he stands, not while a thumb only takes hold anew: %s", async (takesHold, turns) => {
  await ticks.step(30);
  const before = script.viewWay;
  for (let i = 0; i < 120; i++) {
    const place = player.transform.position;
    script.leadAlong({ next: place.clone().add({ x: -1, y: 0, z: -5 }), grownAt: 1 });
    const rests = i > 60 && !(takesHold && i % 12 === 0);
    script.steer(rests ? undefined : 180);
    if (!rests) player.transform.position = place.add({ x: 0, y: 0, z: 0.05 });
    await ticks.step();
  }
  if (turns) expect(script.viewWay.angleTo(before)).toBeGreaterThan(0.7);
  else expect(script.viewWay.angleTo(before)).toBeLessThan(0.05);
});

test("who was felled before a hunter, and the place to hide before which it waits, are seen beside its back, and the stick leads into the picture", async () => {
  script.setTarget(player, "boss", true, false);
  const before = player.transform.position.add({ x: 0, y: 0, z: 1.4 });
  const shown = async () => {
    await ticks.step(90);
    const places = [before, player.transform.position].map((place) => script.camera.project(place.setY(1), new Vector4()));
    return Math.abs(places[0].x - places[1].x) / script.camera.viewportWidth;
  };
  expect(await shown()).toBeLessThan(0.06);
  script.foes = (lying) => (lying ? [before.clone()] : []);
  expect(await shown()).toBeGreaterThan(0.08);
  script.foes = () => [];
  script.lairs = () => [before.clone()];
  expect(await shown()).toBeGreaterThan(0.08);
  expect(shortTurn(script.steer(180) - yawOf(script.viewWay))).toBeCloseTo(0, -1);
});

test("who waits beside a place to hide sees its open side", async () => {
  script.setTarget(player, "boss", true, false);
  for (const aside of [-1.8, 1.8]) {
    const lair = player.transform.position.add({ x: aside, y: 0, z: 0.6 });
    script.lairs = () => [lair.clone()];
    script.setCameraPos(180 - Math.sign(aside) * 90, 10);
    await ticks.step(150);
    expect(Math.abs(yawOf(script.camera.transform.position.sub(lair)))).toBeLessThan(60);
  }
});

test("a hunter and its prey are both whole in the free middle of the picture, wherever that one stands", async () => {
  script.setTarget(player, "boss", true, false);
  const feet = player.transform.position;
  const isFree = (place: Vector3) => {
    const { x, y } = script.camera.project(place, new Vector4());
    const [across, down] = [x / script.camera.viewportWidth, y / script.camera.viewportHeight];
    return across > 0.2 && across < 0.8 && down > 0 && down < 1;
  };
  for (let degrees = 0; degrees < 360; degrees += 45) {
    const prey = feet.clone().add(new Vector3(0, 0, 1.8).applyAxisAngle(new Vector3(0, 1, 0), (degrees * Math.PI) / 180));
    hunt(() => prey.clone());
    await ticks.step(60);
    for (const one of [feet, prey]) for (const height of [0.1, 1.5]) expect([degrees, isFree(one.clone().setY(one.y + height))]).toEqual([degrees, true]);
  }
});

test("a hunter who runs after prey that weaves stays on one side of the picture", async () => {
  script.setTarget(player, "boss", true, false);
  const prey = player.transform.position.add({ x: 0, y: 0, z: 4 });
  hunt(() => prey.clone());
  const sides = new Set<number>();
  for (let i = 0; i < 400; i++) {
    prey.z += 0.07;
    prey.x += 0.08 * Math.cos(i / 20);
    const up = (script.steer(180) * Math.PI) / 180;
    player.transform.position = player.transform.position.add({ x: -Math.sin(up) * 0.07, y: 0, z: -Math.cos(up) * 0.07 });
    await ticks.step();
    const [x] = inPicture(1);
    if (Math.abs(x) > 0.1) sides.add(Math.sign(x));
  }
  expect(sides.size).toBe(1);
});

test("prey that slips past a hunter is soon seen again, though the picture whips nobody round", async () => {
  script.setTarget(player, "boss", true, false);
  const prey = player.transform.position.add({ x: 0.7, y: 0, z: 2 });
  hunt(() => prey.clone());
  await ticks.step(90);
  let unseen = 0;
  for (let i = 0; i < 100; i++) {
    prey.z -= 0.07;
    const before = yawOf(script.viewWay);
    await ticks.step();
    expect(Math.abs(shortTurn(yawOf(script.viewWay) - before))).toBeLessThan(3);
    const { x, w } = script.camera.project(prey.clone().setY(1), new Vector4());
    if (w < 0 || x < 0 || x > script.camera.viewportWidth) unseen++;
  }
  expect(unseen).toBeLessThan(50);
});

test.each([[28, 38, 135], [33, 36, 225]])("a hunter who runs in a bend away from its prey stays in the picture: prey at %s, %s, thumb at %s", async (x, z, thumb) => {
  script.setTarget(player, "boss", true, false);
  hunt(() => new Vector3(x, 0, z));
  await ticks.step(90);
  for (let i = 0; i < 150; i++) {
    const heading = ((script.steer(thumb) + thumb - 180) * Math.PI) / 180;
    player.transform.position = player.transform.position.add({ x: -Math.sin(heading) * 0.09, y: 0, z: -Math.cos(heading) * 0.09 });
    await ticks.step();
    expect(Math.abs(inPicture(1)[0])).toBeLessThan(0.75);
  }
});

test("a finger that turns away from prey leaves it: neither picture nor run come back to it while one runs there", async () => {
  script.setTarget(player, "boss", true, false);
  const prey = player.transform.position.add({ x: 0.5, y: 0, z: 4 });
  hunt(() => prey.clone());
  const run = async (ticksLong: number) => {
    for (let i = 0; i < ticksLong; i++) {
      const up = (script.steer(180) * Math.PI) / 180;
      player.transform.position = player.transform.position.add({ x: -Math.sin(up) * 0.06, y: 0, z: -Math.cos(up) * 0.06 });
      prey.z += 0.05;
      await ticks.step();
    }
    return yawOf(script.viewWay);
  };
  const before = await run(40);
  for (let i = 0; i < 8; i++) {
    script.onCameraRoate(20, 0);
    await run(1);
  }
  const chosen = await run(20);
  expect(Math.abs(shortTurn(chosen - before))).toBeGreaterThan(35);
  expect(Math.abs(shortTurn((await run(90)) - chosen))).toBeLessThan(8);
});

test("who turns after prey on and on never leaves the picture", async () => {
  script.setTarget(player, "boss", true, false);
  await ticks.step(30);
  let round = 0;
  for (let i = 0; i < 240; i++) {
    const place = player.transform.position;
    // It runs round the hunter.
    round -= 2.2;
    const prey = place.clone().add(new Vector3(0, 0, 2).applyAxisAngle(new Vector3(0, 1, 0), (round * Math.PI) / 180));
    hunt(() => prey.clone());
    const run = ((script.steer(135) + 135 - 180) * Math.PI) / 180;
    player.transform.position = place.add({ x: -Math.sin(run) * 0.07, y: 0, z: -Math.cos(run) * 0.07 });
    await ticks.step();
    expect(Math.abs(inPicture(1)[0])).toBeLessThan(0.8);
  }
});

test.each([[0.5], [-0.5], [0.7], [-0.7], [0.5, true], [-0.7, true]])("who goes on pushing ahead is led after prey that slips past, and soon sees it, also if a finger has just pointed at that; who pushes anew leaves it behind: %s m aside", async (aside, points = false) => {
  script.setTarget(player, "boss", true, false);
  for (const thumb of [180, 90 * Math.sign(aside)]) {
    script.setCameraPos(180, 10);
    const prey = player.transform.position.add({ x: aside, y: 0, z: 4 });
    hunt(() => prey.clone());
    await ticks.step(60);
    let unseen = 0;
    for (let i = 0; i < 150; i++) {
      const place = player.transform.position;
      prey.z -= 0.06;
      if (points && i === 5) script.onCameraRoate(3, 0);
      const up = (script.steer(prey.z > place.z ? 180 : thumb) * Math.PI) / 180;
      player.transform.position = place.add({ x: -Math.sin(up) * 0.065, y: 0, z: -Math.cos(up) * 0.065 });
      await ticks.step();
      const { x, w } = script.camera.project(prey.clone().setY(1), new Vector4());
      if (w < 0 || x < 0 || x > script.camera.viewportWidth) unseen++;
    }
    const metres = player.transform.position.distanceTo(prey);
    if (thumb === 180) expect([unseen < 55, metres < (points ? 6 : 4)]).toEqual([true, true]);
    else expect(metres).toBeGreaterThan(8);
  }
});

test("a hunter who fights just beyond a door is seen from near, with the room there; elsewhere from as far as ever", async () => {
  script.setTarget(player, "boss", true, false);
  hunt(() => player.transform.position.add({ x: 0.8, y: 0, z: 1.8 }));
  await ticks.step(120);
  const inTheOpen = distance();
  for (const x of [19, 41]) stand([20, 10, 0.4], { x, z: 39 }, CollisionGroups.CameraStop | CollisionGroups.CameraWall1);
  await ticks.step(120);
  expect(distance()).toBeLessThan(inTheOpen - 0.4);
});

test("who stands in a doorway beside whom it felled sees both, and the room rather than the wall beside the door", async () => {
  // Two metres wide, between x = 29 and 31.
  for (const x of [19, 41]) stand([20, 10, 0.6], { x, z: 44 }, CollisionGroups.CameraStop | CollisionGroups.CameraWall1);
  player.transform.position = new Vector3(30, 0, 44);
  script.setTarget(player, "boss", true, false);
  const victim = new Vector3(31.3, 0, 45);
  // It stands there, and strikes, until that one falls.
  script.foes = () => [victim];
  await ticks.step(90);
  script.foes = (lying) => (lying ? [victim] : []);
  await ticks.step(150);
  const { camera } = script;
  const { position: eye, forward } = camera.transform;
  const rays = RayCastQueue.instance;
  const metresTo = (way: Vector3): number => {
    rays.ray.origin.copy(eye);
    rays.ray.direction.copy(way);
    const { succeeded, point } = rays.rayCastSync(CollisionGroups.AllWall, CollisionGroups.CameraStop, 5);
    return succeeded ? point.distanceTo(eye) : Infinity;
  };
  const toVictim = victim.clone().setY(0.3).sub(eye);
  expect(metresTo(toVictim)).toBeGreaterThan(toVictim.length());
  expect(forward.angleTo(toVictim)).toBeLessThan(0.6);
  expect(Math.abs(inPicture(1.5)[0])).toBeLessThan(0.5);
  const ways = [-40, -20, 0, 20, 40].map((degrees) => forward.clone().setY(0).applyAxisAngle(new Vector3(0, 1, 0), (degrees * Math.PI) / 180));
  expect(ways.filter((way) => metresTo(way) === Infinity).length).toBeGreaterThan(2);
});

test("a finger that looks round beside who was felled isn't pulled back", async () => {
  script.setTarget(player, "boss", true, false);
  const victim = player.transform.position.add({ x: 1.2, y: 0, z: 1.6 });
  script.foes = (lying) => (lying ? [victim] : []);
  await ticks.step(150);
  const before = yawOf(script.viewWay);
  for (let i = 0; i < 7; i++) {
    script.onCameraRoate(20, 0);
    await ticks.step();
  }
  await ticks.step(300);
  expect(Math.abs(shortTurn(yawOf(script.viewWay) - before + 47))).toBeLessThan(3);
});

test("a hunter who has looked round beside who was felled sees how that one changes, once the finger rests, and may look round again", async () => {
  script.setTarget(player, "boss", true, false);
  const victim = player.transform.position.add({ x: 1.2, y: 0, z: 1.6 });
  script.foes = (lying) => (lying ? [victim] : []);
  const lookAside = async () => {
    for (let i = 0; i < 20; i++) {
      script.onCameraRoate(20, 0);
      await ticks.step();
    }
    await ticks.step(40);
  };
  const off = () => Math.abs(shortTurn(yawOf(victim.clone().sub(script.camera.transform.position)) - yawOf(script.viewWay)));
  await ticks.step(150);
  await lookAside();
  script.showVictim();
  await ticks.step(10);
  expect(off(), "while the finger has just chosen").toBeGreaterThan(45);
  await ticks.step(200);
  expect(off()).toBeLessThan(25);
  await lookAside();
  await ticks.step(200);
  expect(off(), "after another look round").toBeGreaterThan(45);
});

test("who runs on past a new puppet looks where it runs, not back at that one", async () => {
  script.setTarget(player, "boss", true, false);
  const puppet = player.transform.position.add({ x: 1.8, y: 0, z: 1 });
  script.foes = (lying) => (lying ? [puppet] : []);
  await ticks.step(30);
  for (let i = 0; i < 40; i++) {
    const up = (script.steer(180) * Math.PI) / 180;
    player.transform.position = player.transform.position.add({ x: -Math.sin(up) * 0.065, y: 0, z: -Math.cos(up) * 0.065 });
    await ticks.step();
  }
  const ahead = player.transform.position.sub(puppet).setY(0).length();
  expect(ahead).toBeGreaterThan(1.5);
  expect(Math.abs(shortTurn(yawOf(script.viewWay) - 180))).toBeLessThan(12);
});

test.each([90, 65, 295])("a thumb that pushes to one side at prey goes on leading there while that one runs on: %s", async (thumb) => {
  script.setTarget(player, "boss");
  await ticks.step(60);
  const side = thumb < 180 ? -1 : 1;
  const prey = player.transform.position.add({ x: 2.2 * side, y: 0, z: -0.4 });
  hunt(() => prey.clone());
  let heading = 0;
  for (let i = 0; i < 50; i++) {
    prey.add(new Vector3(0.02 * side, 0, -0.06));
    heading = script.steer(thumb) + thumb - 180;
    player.transform.position = player.transform.position.add(new Vector3(0, 0, -0.07).applyAxisAngle(new Vector3(0, 1, 0), (heading * Math.PI) / 180));
    await ticks.step();
  }
  expect(Math.abs(shortTurn(heading - yawOf(prey.clone().sub(player.transform.position))))).toBeLessThan(25);
});

test("forward leads to prey that stands beside a hunter at hand, not past it", async () => {
  script.setTarget(player, "boss", true, false);
  const prey = player.transform.position.add({ x: 1.6, y: 0, z: 1.2 });
  hunt(() => prey.clone());
  await ticks.step(30);
  let least = Infinity;
  for (let i = 0; i < 45; i++) {
    const up = (script.steer(180) * Math.PI) / 180;
    player.transform.position = player.transform.position.add({ x: -Math.sin(up) * 0.065, y: 0, z: -Math.cos(up) * 0.065 });
    least = Math.min(least, player.transform.position.distanceTo(prey));
    await ticks.step();
  }
  expect(least).toBeLessThan(0.8);
});

test("who drags the view in a fight runs away from the lens, not into it", async () => {
  script.setTarget(player, "boss", true, false);
  const prey = player.transform.position.add({ x: 0, y: 0, z: 1.8 });
  hunt(() => prey.clone());
  await ticks.step(60);
  script.onCameraRoate(450, 0);
  for (let i = 0; i < 60; i++) {
    player.transform.position = player.transform.position.addScaledVector(script.lookWay, 0.05);
    script.steer(180);
    await ticks.step();
  }
  const toPlayer = player.transform.position.sub(script.camera.transform.position).setY(0);
  expect(toPlayer.angleTo(script.lookWay)).toBeLessThan(1.1);
});

test("comes back to where it will stand, looking the same way as the player", async () => {
  await ticks.step(30);
  stand([20, 10, 0.2], { z: 41.2 }, CollisionGroups.CameraStop);
  const before = script.camera.transform;
  const start = before.position;
  script.markBehind(new Vector3(0, 0, -1));
  expect(before.position.distanceTo(start)).toBeLessThan(0.001);
  void script.toMarkPos(100);
  await ticks.stepMs(200);
  const { position, forward } = script.camera.transform;
  expect(forward.z).toBeLessThan(-0.4);
  script.clearFixedAni();
  await ticks.step();
  expect(script.camera.transform.position.distanceTo(position)).toBeLessThan(0.05);
  expect(script.camera.transform.forward.distanceTo(forward)).toBeLessThan(0.05);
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

test("one finger turns it, the last that came down, the short way, and within limits", async () => {
  script.addControl();
  // Perhaps nobody has heard how this one was lifted.
  stage.pointer("down", 2, 100, 100);
  stage.pointer("down", 1, 600, 300);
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

  script.setCameraRotaion(false, 180 + 350);
  await ticks.step();
  expect(script.body.transform.localRotationEuler.y).toBeCloseTo(-180 + 0.3 * 10);
  script.removeControl();
  // Who falls goes on looking there.
  script.setTarget(player, "fall", true, false);
  expect([script.bodyRtY, script.cameraRtX]).toEqual([530, 20]);
});

test("a finger that came down before it may turn the view needn't lift first", () => {
  stage.pointer("down", 1, 600, 300);
  script.addControl();
  stage.pointer("move", 1, 630, 300);
  expect(script.bodyRtY).toBe(190);
  stage.pointer("up", 1, 630, 300);
});

test("a drag by more than half a turn goes where the finger went", async () => {
  for (const degrees of [200, -250]) {
    const aim = -script.bodyRtY - degrees;
    const { y } = script.body.transform.localRotationEuler;
    script.onCameraRoate(degrees * 3, 0);
    await ticks.step();
    expect(Math.sign(shortTurn(script.body.transform.localRotationEuler.y - y))).toBe(-Math.sign(degrees));
    await ticks.step(40);
    expect(shortTurn(script.body.transform.localRotationEuler.y - aim)).toBeCloseTo(0, 1);
  }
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

test("whoever hides sees the hunter that prowls before it, unless a finger has just chosen where to look", async () => {
  ConfigMgr.instance.getGlobalCfg = () => ({ lookAroundRange: { value: [-40, 40] } }) as never;
  script.camera.transform.rotationEuler = new Vector3(0, 170, 0);
  const { x, y, z } = script.camera.transform.position;
  const yaw = () => script.camera.transform.rotationEuler.y;
  script.addCampRtControl();
  script.prowlers = () => [new Vector3(x + 1, y, z + 4)];
  stage.pointer("down", 1, 700, 300);
  stage.pointer("up", 1, 700, 300);
  await ticks.step(120);
  expect(yaw()).toBeCloseTo(170);
  await ticks.step(180);
  expect(yaw()).toBeCloseTo(180 + (Math.atan2(1, 4) * 180) / Math.PI, 0);
  // As far as the eyes can turn; not to whom they wouldn't see even then.
  for (const [right, ahead] of [[5, 3], [-5, -1]]) {
    script.prowlers = () => [new Vector3(x + right, y, z + ahead)];
    await ticks.step(180);
    expect(yaw()).toBeCloseTo(210, 0);
  }
});

test("goes round the player, not through it, to look at what it works at", async () => {
  await ticks.step(30);
  const work = player.transform.position.add({ x: 0, y: 1, z: 0.7 });
  void script.moveToFixedPos(work.clone().add({ x: 0.6, y: 0.8, z: 2.4 }), work);
  for (let i = 0; i < 130; i++) {
    await ticks.step();
    expect(script.camera.transform.position.sub(player.transform.position).setY(0).length()).toBeGreaterThan(1.5);
  }
  expect(script.camera.transform.forward.z).toBeLessThan(-0.8);
});

test("who works may look round with a finger, though not from behind a wall; and no longer once that is over", async () => {
  await ticks.step(30);
  const { transform } = script.camera;
  const work = player.transform.position.add({ x: 0, y: 1, z: 0.7 });
  const wall = stand([0.2, 10, 12], { x: work.x - 1.2, z: work.z }, CollisionGroups.CameraStop);
  void script.moveToFixedPos(work.clone().add({ x: 2.6, y: 0.8, z: 0 }), work).then(() => script.letTurnRound(work, area));
  await ticks.step(130);
  const drag = (dx: number) => {
    stage.pointer("down", 1, 600, 300);
    stage.pointer("move", 1, 600 + dx, 300);
    stage.pointer("up", 1, 600 + dx, 300);
  };
  const before = transform.position;
  drag(90);
  expect(transform.position.distanceTo(work)).toBeCloseTo(before.distanceTo(work));
  expect((transform.position.sub(work).setY(0).angleTo(before.sub(work).setY(0)) * 180) / Math.PI).toBeCloseTo(30);
  expect(transform.forward.angleTo(work.clone().sub(transform.position))).toBeLessThan(0.01);
  for (let i = 0; i < 40; i++) drag(15);
  expect(transform.position.x).toBeGreaterThan(wall.transform.position.x);
  script.clearFixedAni();
  await ticks.step(60);
  const after = transform.position;
  drag(90);
  expect(transform.position.distanceTo(after)).toBe(0);
});

test("doesn't go behind a wall on its way round to what it works at", async () => {
  await ticks.step(30);
  const { x, z } = player.transform.position;
  stand([0.2, 10, 12], { x: x + 2, z }, CollisionGroups.CameraStop);
  const work = player.transform.position.add({ x: 0, y: 1, z: 0.7 });
  void script.moveToFixedPos(work.clone().add({ x: 0.9, y: 0.8, z: 2.6 }), work);
  let furthest = -Infinity;
  for (let i = 0; i < 130; i++) {
    await ticks.step();
    furthest = Math.max(furthest, script.camera.transform.position.x - x);
  }
  expect([furthest > 1, furthest < 1.9]).toEqual([true, true]);
});

test("comes back from work in one calm movement, and looks where it is told to from behind the player", async () => {
  await ticks.step(30);
  const work = player.transform.position.add({ x: 0, y: 1, z: 0.7 });
  void script.moveToFixedPos(work.clone().add({ x: 2.6, y: 0.8, z: 0 }), work);
  await ticks.step(130);
  const way = new Vector3(0, 0, 1);
  let before = script.camera.transform.forward;
  script.clearFixedAni(way);
  for (let i = 0; i < 90; i++) {
    const { forward, position } = script.camera.transform;
    expect(forward.angleTo(before)).toBeLessThan(0.05);
    expect(position.sub(player.transform.position).setY(0).length()).toBeGreaterThan(1.5);
    expect(Math.abs(inPicture(1)[0])).toBeLessThan(0.6);
    before = forward;
    await ticks.step();
  }
  expect(script.viewWay.angleTo(way)).toBeLessThan(0.2);
});

test.each([1, -1])("a finger that turns the view while it still comes back from work turns it from where it is: %s", async (side) => {
  await ticks.step(30);
  const work = player.transform.position.add({ x: 0, y: 0, z: 0.7 });
  void script.moveToFixedPos(work.clone().add({ x: 2.6, y: 0.8, z: 0 }), work);
  await ticks.step(130);
  script.clearFixedAni(new Vector3(0, 0, side));
  await ticks.step(25);
  const shown = yawOf(script.viewWay);
  const turns: number[] = [];
  for (let i = 0; i < 60; i++) {
    if (i < 8) script.onCameraRoate(30 * side, 0);
    await ticks.step();
    turns.push(shortTurn(yawOf(script.viewWay) - shown) * -side);
  }
  expect(Math.min(...turns)).toBeGreaterThan(0);
  expect(turns[15]).toBeGreaterThan(60);
  expect(Math.max(...turns)).toBeLessThan(95);
  expect(Math.abs(turns.at(-1)! - 80)).toBeLessThan(3);
});

test.each([180, 225, 270, 360, 90, 135])("who pushes the thumb to %s° while the view still comes back from work runs where the picture shows it", async (thumb) => {
  await ticks.step(30);
  const work = player.transform.position.add({ x: 0, y: 1, z: 0.7 });
  void script.moveToFixedPos(work.clone().add({ x: 2.6, y: 0.8, z: 0 }), work);
  await ticks.step(130);
  script.clearFixedAni(new Vector3(0, 0, 1));
  await ticks.step(25);
  const shown = yawOf(script.viewWay);
  for (let i = 0; i < 60; i++) {
    expect(Math.abs(shortTurn(script.steer(thumb) - shown))).toBeLessThan(12);
    expect(Math.abs(shortTurn(yawOf(script.viewWay) - shown))).toBeLessThan(30);
    await ticks.step();
  }
  expect(distance()).toBeCloseTo(script.radius, 0);
});

test("who pushes ahead while the view still turns from work to the light runs where it shows him, and it goes on to the light", async () => {
  await ticks.step(30);
  const work = player.transform.position.add({ x: 0, y: 1, z: 0.7 });
  void script.moveToFixedPos(work.clone().add({ x: 2.6, y: 0.8, z: 0 }), work);
  await ticks.step(130);
  const way = new Vector3(0, 0, 1);
  script.clearFixedAni(way);
  await ticks.step(25);
  expect(script.viewWay.angleTo(way)).toBeGreaterThan(0.8);
  for (let i = 0; i < 120; i++) {
    const place = player.transform.position;
    script.leadAlong({ next: place.clone().addScaledVector(way, 5), grownAt: 1 });
    const up = (script.steer(180) * Math.PI) / 180;
    player.transform.position = place.add({ x: -Math.sin(up) * 0.05, y: 0, z: -Math.cos(up) * 0.05 });
    await ticks.step();
  }
  expect(script.viewWay.angleTo(way)).toBeLessThan(0.5);
});

test("who is struck while the view still comes back from work sees it stay where it is", async () => {
  await ticks.step(30);
  const work = player.transform.position.add({ x: 0, y: 1, z: 0.7 });
  void script.moveToFixedPos(work.clone().add({ x: 2.6, y: 0.8, z: 0 }), work);
  await ticks.step(130);
  script.clearFixedAni(new Vector3(1, 0, 0.4));
  await ticks.step(10);
  const shown = script.viewWay;
  const striker = scene.addChild(new Node3D("striker"));
  striker.transform.position = player.transform.position.addScaledVector(shown, 2);
  script.isDazed = () => true;
  script.jolt(1, striker);
  await ticks.step(60);
  expect(script.viewWay.angleTo(shown)).toBeLessThan(0.4);
});

test("goes where a scene sends it, and follows again when it may", async () => {
  const [first, second] = [new Vector3(1, 2, 3), new Vector3(5, 5, 5)];
  let arrived = 0;
  void script.moveToFixedPos(first, new Vector3(1, 2, -3)).then(() => arrived++);
  await ticks.stepMs(2100);
  expect(arrived).toBe(1);
  expect(script.camera.transform.position.distanceTo(first)).toBeCloseTo(0);
  expect(script.camera.transform.forward.z).toBeCloseTo(-1);
  await script.lookOutFrom(second, script.camera.transform.rotation);
  expect(script.camera.transform.position.distanceTo(first)).toBeCloseTo(0);
  script.clearFixedAni();
  await ticks.step(2);
  expect(distance()).toBeLessThan(4);
});
