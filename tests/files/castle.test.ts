import { readFile } from "node:fs/promises";
import { NodeIO } from "@gltf-transform/core";
import { Box3, DoubleSide, Ray, Vector3 } from "three";
import { parse } from "valibot";
import { describe, expect, it } from "vitest";
import { scenesInfo } from "../../src/core/tables/scenesInfo.ts";
import type { Point } from "../../content/gltf/MeshBuilder.ts";
import { MeshQuantization } from "../../content/gltf/MeshQuantization.ts";
import { buildBvh } from "../../content/gltf/buildBvh.ts";
import { UP } from "../../content/gltf/up.ts";
import { FloorMesh } from "../../content/castle/FloorMesh.ts";
import { type Plan, type Room, readPlan } from "../../content/castle/Plan.ts";

const json = async (path: string): Promise<unknown> => JSON.parse(await readFile(path, "utf8"));

async function readFloor(): Promise<FloorMesh> {
  const { vertices, faces } = (await json("cfg/navMesh/5_NavMesh.json")) as { vertices: number[]; faces: number[] };
  const every = <T>(list: readonly number[], size: number, read: (i: number) => T): T[] =>
    Array.from({ length: list.length / size }, (_, i) => read(i * size));
  const at = (list: readonly number[], i: number): number => list[i] ?? Number.NaN;
  return new FloorMesh(
    every(vertices, 3, (i): Point => [at(vertices, i), at(vertices, i + 1), at(vertices, i + 2)]),
    every(faces, 5, (i): [number, number, number] => [at(faces, i + 1), at(faces, i + 2), at(faces, i + 3)]),
  );
}

/** All points of the maps where characters stand or walk, at floor level. */
function groundPoints(value: object, path = ""): [string, Point][] {
  if (!("position" in value))
    return Object.entries(value).flatMap(([key, part]) => groundPoints(part as object, `${path} ${key}`));
  const [x, y, z] = value.position as Point;
  return [[path, path.includes("HidePoint") ? [x, y - 1, z] : [x, y, z]]];
}

const boxAt = (numbers: readonly number[], first: number): Box3 =>
  new Box3(new Vector3().fromArray(numbers, first), new Vector3().fromArray(numbers, first + 3));

/** Space of a room in which characters can stand, up to its ceiling. */
const insideOf = ({ area: [x0, z0, x1, z1], ceiling, storey }: Room, storeys: Plan["storeys"]): Box3 =>
  boxAt([x0, storeys[storey], z0, x1, ceiling, z1], 0).expandByVector(new Vector3(-0.6, 0, -0.6));

/** Metres from a machine's centre to a character that walks round it. */
const WALKING_DISTANCE = 1.2;
const floor = await readFloor();
const table = parse(scenesInfo, await json("cfg/scenesInfo.json"));

describe("the castle's floor", () => {
  it("is connected, with its stairs", () => {
    expect(floor.pieces()).toHaveLength(1);
    const heights = floor.vertices.map(([, y]) => y);
    expect([Math.min(...heights), Math.max(...heights)]).toEqual([0, 6.33]);
  });

  it("faces upwards everywhere", () => {
    const upwards = floor.faces.every((face) => {
      const [a, b, c] = face.map((i) => floor.vertices[i]);
      return a && b && c && (b[2] - a[2]) * (c[0] - a[0]) - (b[0] - a[0]) * (c[2] - a[2]) > 0;
    });
    expect(upwards).toBe(true);
  });

  it("lies under every point of the maps", () => {
    const missed = groundPoints(table).filter(
      ([, [x, y, z]]) => Math.abs((floor.heightAt(x, z, y) ?? Infinity) - y) > 0.02,
    );
    expect(missed).toEqual([]);
  });

  it("leaves room to walk round each machine, and no patrol point in one", () => {
    const machines = Object.values(table["5_StatuePoint"]).flatMap((room) => room.map(({ position }) => position));
    const ring = Array.from(
      { length: 24 },
      (_, i) =>
        [Math.sin((i / 12) * Math.PI) * WALKING_DISTANCE, Math.cos((i / 12) * Math.PI) * WALKING_DISTANCE] as const,
    );
    const narrow = machines.filter(
      ([x, y, z]) => !ring.every(([dx, dz]) => Math.abs((floor.heightAt(x + dx, z + dz, y) ?? Infinity) - y) < 0.01),
    );
    expect(narrow).toEqual([]);
    const inside = (["5_PatrolPointBoss_1", "5_PatrolPointBoss_2", "5_PatrolPointSmall_1"] as const)
      .flatMap((name) => table[name].PathPoint.map(({ position }) => position))
      .filter(([x, y, z]) =>
        machines.some((machine) => machine[1] === y && Math.hypot(machine[0] - x, machine[2] - z) < WALKING_DISTANCE),
      );
    expect(inside).toEqual([]);
  });
});

describe("the scene", async () => {
  /** Limits for everything visible from a place in all directions, without characters and effects. */
  const MOST_TRIANGLES = 190_000;
  const MOST_PIECES = 100;

  const document = await new NodeIO()
    .registerExtensions([MeshQuantization])
    .read("public/scene/Conventional/castle01.ls");
  const scene = document.getRoot().listScenes()[0];

  it("has the nodes that the game looks up", () => {
    const names = scene?.listChildren().map((node) => node.getName());
    expect(names).toEqual(
      expect.arrayContaining(["5_NavMesh", "5_Wall", "4_CameraWall", "4_CameraLeaves", "portal", "ef_door_fengyin_02"]),
    );
  });

  it("stores the light of each machine and of the grail in the next room, too", () => {
    const { beacons } = (scene?.getExtras() ?? {}) as { beacons: unknown[] };
    const rooms = beacons.map(() => new Set<string>());
    for (const node of document.getRoot().listNodes()) {
      const colours = node.getMesh()?.listPrimitives()[0]?.getAttribute("COLOR_0");
      for (let i = 0; i < (colours?.getCount() ?? 0); i += 1) {
        const stored = (colours?.getElement(i, [])[3] ?? 1) * 16;
        if (stored % 1 > 0.1) rooms[Math.floor(stored)]?.add(node.getName());
      }
    }
    expect(rooms.map(({ size }) => size > 1)).toEqual(beacons.map(() => true));
  });

  it("draws every room that is visible from a doorway, also through two more doorways", async () => {
    const nodes = document.getRoot().listNodes();
    const walls = nodes
      .find((node) => node.getName() === "4_CameraWall")
      ?.getMesh()
      ?.listPrimitives()[0];
    const tree = buildBvh({
      positions: [...(walls?.getAttribute("POSITION")?.getArray() ?? [])],
      indices: [...(walls?.getIndices()?.getArray() ?? [])],
    });
    const outlooks = new Map(nodes.map((node) => [node.getName(), (node.getExtras()["seenFrom"] ?? []) as number[][]]));
    const { doors, rooms, storeys } = await readPlan();
    const places = doors.flatMap(({ at: [x, z], storey }) =>
      [-0.45, 0, 0.45].flatMap((dx) =>
        [-0.45, 0, 0.45].map((dz) => new Vector3(x + dx, storeys[storey] + 1.6, z + dz)),
      ),
    );
    const [ray, point] = [new Ray(), new Vector3()];
    const missed = places.flatMap((eye) => {
      const doorsTo = rooms.map((room) => ({
        room,
        doors: (outlooks.get(room.name) ?? [])
          .filter((outlook) => boxAt(outlook, 0).containsPoint(eye))
          .map((outlook) => boxAt(outlook, 6)),
      }));
      return Array.from({ length: 360 }, (_, degrees) => {
        ray.set(eye, new Vector3(1, 0, 0).applyAxisAngle(new Vector3(...UP), (degrees * Math.PI) / 180));
        const end = tree.raycastFirst(ray, DoubleSide)?.distance ?? Infinity;
        const isSeen = (room: Room): boolean =>
          (ray.intersectBox(insideOf(room, storeys), point)?.distanceTo(eye) ?? Infinity) < end;
        return doorsTo.filter(
          ({ room, doors: through }) => isSeen(room) && !through.some((door) => ray.intersectsBox(door)),
        );
      }).flatMap((seen) => seen.map(({ room: { name } }) => `${name} from ${eye.x}, ${eye.z}`));
    });
    expect([...new Set(missed)]).toEqual([]);
  });

  it("draws from no place more than a phone can", () => {
    const bodies = document
      .getRoot()
      .listNodes()
      .flatMap((node) => {
        const { hidden, seenFrom } = node.getExtras() as { hidden?: boolean; seenFrom?: number[][] };
        const triangles =
          node
            .getMesh()
            ?.listPrimitives()
            .reduce((sum, primitive) => sum + (primitive.getIndices()?.getCount() ?? 0) / 3, 0) ?? 0;
        return triangles > 0 && !hidden
          ? [{ triangles, seenFrom: seenFrom?.map((outlook) => outlook.slice(0, 6).join()) }]
          : [];
      });
    const places = new Set(bodies.flatMap(({ seenFrom }) => seenFrom ?? []));
    expect(places.size).toBeGreaterThan(0);
    for (const place of places) {
      const drawn = bodies.filter(({ seenFrom }) => !seenFrom || seenFrom.includes(place));
      expect(drawn.length).toBeLessThan(MOST_PIECES);
      expect(drawn.reduce((sum, { triangles }) => sum + triangles, 0)).toBeLessThan(MOST_TRIANGLES);
    }
  });
});
