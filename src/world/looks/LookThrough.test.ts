import { afterEach, expect, test } from "vitest";
import { BodyPiece } from "../../engine/space/BodyPiece.ts";
import { Camera3D } from "../../engine/space/Camera3D.ts";
import { Material3D } from "../../engine/space/Material3D.ts";
import { MeshNode3D } from "../../engine/space/MeshNode3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import { Scene3D } from "../../engine/space/Scene3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { ticks } from "../../engine/time/ticks.ts";
import type { MapMgr } from "../map/MapMgr.ts";
import { LookThrough } from "./LookThrough.ts";

afterEach(() => matchTimer.clearEverything());

/** An upright board, two metres wide and high, at x and z. */
const board = (x: number, z: number) => [x - 1, 0, z, x + 1, 0, z, x + 1, 2, z, x - 1, 0, z, x + 1, 2, z, x - 1, 2, z];

test("only the furniture between the camera and the player thins out, with its candles and what hangs on it, softly, and comes back; so does a machine; a door's wall and candles at the lens are gone at once", async () => {
  const scene = new Scene3D();
  const camera = scene.addChild(new Camera3D());
  const player = scene.addChild(new Node3D());
  const solid = (positions: number[]) => MeshNode3D.fromData("", { positions, uvs: [], indices: positions.slice(0, positions.length / 3).map((_, i) => i) }, new Material3D());
  const room = scene.addChild(solid([...board(0, 1), ...board(3, 1), ...board(0, -1), ...board(-6, 1)]));
  const { renderer } = room;
  const [screen, aside, behind, painting, jamb, post, sconce] = (renderer.pieces = [
    new BodyPiece(renderer, [0, 6, -1, 0, 0.9, 1, 2, 1.1]),
    new BodyPiece(renderer, [6, 6, 2, 0, 0.9, 4, 2, 1.1]),
    new BodyPiece(renderer, [12, 6, -1, 0, -1.1, 1, 2, -0.9]),
    new BodyPiece(renderer, [12, 6, -0.3, 1.2, 1.1, 0.3, 1.7, 1.2]),
    new BodyPiece(renderer, [18, 6, -7, 0, 0.9, -5, 2, 1.1, 1]),
    new BodyPiece(renderer, [18, 6, -5, 0, 0.9, -4.7, 2, 1.1, 1]),
    new BodyPiece(renderer, [18, 0, -4, 1.5, 3, -3.8, 1.9, 3.2]),
  ]);
  const candles = scene.addChild(MeshNode3D.fromData("", { positions: board(0, 1), uvs: [], indices: [0, 1, 2] }, new Material3D("none"))).renderer;
  const [flame, candle] = (candles.pieces = [new BodyPiece(candles, [0, 3, -1, 0, 0.9, 1, 2, 1.1]), new BodyPiece(candles, [0, 3, -4, 1.5, 3, -3.8, 1.9, 3.2])]);
  const machine = scene.addChild(solid(board(0, 1)));
  machine.transform.position = { x: 6, y: 0, z: 0.5 };
  const shard = machine.addChild(new Node3D("crystal_parts")).addChild(solid(board(9, 1)));
  camera.transform.position = { x: 0, y: 1.8, z: 4 };
  const cameraScript = { followed: player as Node3D | undefined, isLookAround: false, isDazed: () => false };
  const me = { sp: player, model: player, stateSystem: { isUp: true, isControlMachine: false }, transform: player.transform, roleBone: { getBone: () => player } };
  const gameMgr = { roleEntity: me, allEntities: [me], props: [], hidePoints: [], monsterCampEntities: [] as (typeof me)[], hiderEntities: [], machines: [{ sp: machine, ismachine: true }] };
  const lookThrough = new LookThrough({ scene3d: scene, camera, cameraScript, gameMgr, curMap: { curCamera: camera, gate: { doors: [] }, portal: scene.addChild(new Node3D()) } } as unknown as MapMgr);
  const opacities = () => [screen, aside, behind, machine.renderer].map(({ opacity }) => Number(opacity.toFixed(2)));

  await ticks.step(4);
  expect(screen.opacity).toBeGreaterThan(0.65);
  await ticks.step(30);
  expect(opacities()).toEqual([0.15, 1, 1, 1]);
  expect([flame.opacity, painting.opacity]).toEqual([screen.opacity, screen.opacity]);
  // It fills much of the picture.
  camera.transform.position = { x: 0, y: 1.8, z: 3 };
  await ticks.step(30);
  expect(screen.opacity).toBe(0);
  // It only stands beside the way there.
  camera.transform.position = { x: 1.35, y: 1.8, z: 3.4 };
  player.transform.position = { x: 1.35, y: 0, z: 0 };
  await ticks.step(120);
  expect(opacities()).toEqual([1, 1, 1, 1]);
  player.transform.position = { x: 6, y: 0, z: 0 };
  camera.transform.position = { x: 6, y: 1.8, z: 3 };
  await ticks.step(120);
  // It runs to that machine, and past it.
  expect(opacities()).toEqual([1, 1, 1, 0.5]);
  player.transform.rotationEuler = { x: 0, y: 180, z: 0 };
  await ticks.step(30);
  expect(machine.renderer.opacity).toBeCloseTo(0.25);
  // It works there: of that one more stays, and all of it unless it hides who works.
  Object.assign(gameMgr.machines[0], { byControlEntity: me });
  me.stateSystem.isControlMachine = true;
  await ticks.step(120);
  expect(machine.renderer.opacity).toBe(0.5);
  player.transform.position = { x: 9, y: 0, z: 0 };
  await ticks.step(120);
  expect(machine.renderer.opacity).toBe(1);
  me.stateSystem.isControlMachine = false;
  // Its shards circle past people all the time.
  shard.transform.localPosition = { x: -6.5, y: 0, z: 0 };
  await ticks.step(30);
  expect(shard.renderer.countHidden(camera.transform.position, [{ x: 9, y: 1.5, z: 0 }])).toBe(1);
  expect(machine.renderer.opacity).toBe(1);
  // It gets right behind the wall beside a door: that would veil the whole picture.
  player.transform.position = { x: -6, y: 0, z: 0 };
  camera.transform.position = { x: -6, y: 1.5, z: -3 };
  await ticks.step(120);
  expect(jamb.opacity).toBe(1);
  camera.transform.position = { x: -6, y: 1.5, z: 1.4 };
  await ticks.step();
  expect(jamb.opacity).toBe(0);
  // It sways to and fro in a fight there: neither does the wall flicker, nor its post stand alone.
  for (const z of [2.5, 3.5, 2.5]) {
    camera.transform.position = { x: -6, y: 1.5, z };
    await ticks.step(30);
    expect([jamb.opacity, post.opacity]).toEqual([0, 0]);
  }
  // A friend comes between them, and goes.
  const friend = scene.addChild(new Node3D());
  gameMgr.allEntities.push({ ...me, sp: friend, model: friend, transform: friend.transform, roleBone: { getBone: () => friend } });
  camera.transform.position = { x: -6, y: 1.5, z: 5 };
  friend.transform.position = { x: -6, y: 0, z: 2.5 };
  await ticks.step(10);
  expect(camera.beheld).toHaveLength(2);
  friend.transform.position = { x: 60, y: 0, z: 0 };
  await ticks.step(60);
  // Or the player's own body would be cut open where somebody once stood.
  expect(camera.beheld).toEqual([]);
  // It brushes candles on a wall.
  camera.transform.position = { x: -4.3, y: 1.7, z: 3.1 };
  await ticks.step();
  expect([sconce.opacity, candle.opacity]).toEqual([0, 0]);
  cameraScript.followed = undefined;
  await ticks.step(120);
  expect(opacities()).toEqual([1, 1, 1, 1]);
  // Out of a place to hide the player sees a hunter, and the room, whatever stands between.
  const hunter = scene.addChild(new Node3D());
  gameMgr.monsterCampEntities.push({ ...me, sp: hunter, model: hunter, transform: hunter.transform, roleBone: { getBone: () => hunter } });
  camera.transform.position = { x: 0, y: 1.4, z: 4 };
  cameraScript.isLookAround = true;
  await ticks.step(60);
  expect(opacities()).toEqual([0.06, 1, 0.06, 1]);
  matchTimer.clearAll(lookThrough);
  scene.destroy();
});
