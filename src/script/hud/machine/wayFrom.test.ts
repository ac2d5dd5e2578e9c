import { expect, test } from "vitest";
import { GeometryUtils } from "../../../framework/geometry/GeometryUtils.ts";
import { CollisionGroups } from "../../../framework/rays/CollisionGroups.ts";
import { addWall } from "../../../../tests/ai/addWall.ts";
import { openRoom } from "../../../../tests/ai/openRoom.ts";
import { Node3D } from "../../../engine/space/Node3D.ts";
import { Vector3 } from "../../../engine/space/Vector3.ts";
import type { MachineObject } from "../../../framework/match/MachineObject.ts";
import { MachineState } from "../../../framework/match/MachineState.ts";
import { wayFrom } from "./wayFrom.ts";

const { triggered, StandBy } = MachineState;
const [east, north] = [new Vector3(1, 0, 0), new Vector3(0, 0, 1)];

test.each([
  ["along the light that leads on", triggered, east, north, east],
  ["as before while none does", triggered, undefined, north, north],
  ["as before from one that isn't full, to which light still leads", StandBy, east, north, north],
])("who leaves a machine looks %s", (_, state, light, viewWay, expected) => {
  const machine = { sp: new Node3D(), state } as MachineObject;
  const player = new Vector3(0, 0, -1.3);
  const eye = player.clone().addScaledVector(expected, -3);
  const { way } = wayFrom(machine, player, eye, { ledAlong: light ? [light.clone().multiplyScalar(4).add(player)] : [], viewWay });
  expect(way.angleTo(expected)).toBeLessThan(0.3);
});

test("the machine isn't between the camera and who turns the back on it", () => {
  const machine = { sp: new Node3D(), state: triggered } as MachineObject;
  const player = new Vector3(0, 0, 1.3);
  for (const x of [-1, 1]) {
    const { way } = wayFrom(machine, player, new Vector3(3, 2, 1), { ledAlong: [new Vector3(x, 0, 6)], viewWay: north });
    const camera = player.clone().addScaledVector(way, -2.5);
    const nearest = player.clone().cross(way).length();
    expect([nearest > 0.8, camera.distanceTo(player) > 2, way.angleTo(new Vector3(x, 0, 4.7)) < 0.8]).toEqual([true, true, true]);
  }
});

test.each([1, -1])("neither the machine nor the player hides the light that leads on past it: %s", (side) => {
  const middle = new Vector3(side * 0.9, 0, 1.1);
  const machine = { sp: new Node3D(), state: triggered } as MachineObject;
  machine.sp.transform.position = middle;
  const light = [2, 3, 4, 5, 6].map((z) => new Vector3(side * 0.8, 0, z));
  const { way } = wayFrom(machine, new Vector3(), new Vector3(0, 0, -3), { ledAlong: light, viewWay: north });
  const eye = way.clone().multiplyScalar(-2.8);
  /** Metres from a place to the line along which one sees the light. */
  const beside = (place: Vector3, point: Vector3) => place.clone().sub(eye).cross(point.clone().sub(eye).normalize()).length();
  const seen = light.filter((point) => beside(middle, point) > 0.7 && beside(new Vector3(), point) > 0.3);
  expect(seen.length).toBeGreaterThan(3);
  expect(way.angleTo(north)).toBeLessThan(0.8);
});

test("the picture doesn't pass behind the machine on its way to light at the player's back", () => {
  const machine = { sp: new Node3D(), state: triggered } as MachineObject;
  const player = new Vector3(0.9, 0, -0.9);
  const { way, round } = wayFrom(machine, player, new Vector3(-0.6, 2, -3.2), { ledAlong: [new Vector3(-1, 0, -4.4)], viewWay: north });
  // That would be to the left, and the shorter way by a little.
  expect([round < 0, round > -200, way.angleTo(new Vector3(-1.9, 0, -3.5)) < 0.8]).toEqual([true, true, true]);
});

test.each([1, -1])("the picture goes round the player by the side on which walls leave it room: %s", async (side) => {
  const room = await openRoom();
  GeometryUtils.setColliderMsg(addWall(room, [side * 1.6, 1, 0], [0.4, 6, 30]), CollisionGroups.AllWall, CollisionGroups.CameraStop);
  const machine = { sp: new Node3D(), state: triggered } as MachineObject;
  machine.sp.transform.position = new Vector3(-side * 0.2, 0, 1.4);
  const eye = new Vector3(side * 0.4, 2, 3);
  const { round } = wayFrom(machine, new Vector3(), eye, { ledAlong: [2, 3, 4, 5].map((z) => new Vector3(-side * 0.8, 0, z)), viewWay: north });
  expect(Math.sign(round)).toBe(-side);
});
