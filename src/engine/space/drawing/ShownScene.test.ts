import { InstancedMesh, type Mesh } from "three";
import { expect, test } from "vitest";
import { loader } from "../../device/loader.ts";
import { readFilesFromDisk } from "../../node/readFilesFromDisk.ts";
import { BodyPiece } from "../BodyPiece.ts";
import { Camera3D } from "../Camera3D.ts";
import { Material3D } from "../Material3D.ts";
import { MeshNode3D } from "../MeshNode3D.ts";
import type { Outlook, Space } from "../NodeExtras.ts";
import type { Node3D } from "../Node3D.ts";
import { prefabs } from "../prefabs.ts";
import { Scene3D } from "../Scene3D.ts";
import { ShownScene } from "./ShownScene.ts";

const WEST: Space = [0, 0, 0, 4, 3, 4];
const EAST: Space = [4, 0, 0, 8, 3, 4];
const DOOR: Space = [3.9, 0, 1, 4.1, 2, 3];

/** A diagonal board between two corners of a box. */
function board(
  name: string,
  [x0, y0, z0, x1, y1, z1]: Space,
  material = new Material3D("none"),
  seenFrom: Outlook[] = [],
): MeshNode3D {
  const node = MeshNode3D.fromData(
    name,
    { positions: [x0, y0, z0, x1, y1, z1, x1, y0, z1], uvs: [], indices: [0, 1, 2] },
    material,
  );
  node.renderer.seenFrom = seenFrom;
  return node;
}

/** Two rooms. The west room is visible from the east one, but not vice versa. */
function makeHouse(...things: Node3D[]) {
  const scene = new Scene3D();
  const camera = scene.addChild(new Camera3D());
  const rooms = [
    board("west", WEST, undefined, [
      [...WEST, ...WEST],
      [...EAST, ...DOOR],
    ]),
    board("east", EAST, undefined, [[...EAST, ...EAST]]),
  ];
  const bodies = [...rooms, ...things].map((node) => scene.addChild(node));
  const shown = new ShownScene(scene);
  let pictures = 0;
  /** Names of what is drawn, one for each pass, with the camera at `x` and looking along the x axis or against it. */
  return (x: number, along = 1, y = 1) => {
    camera.transform.position = { x, y, z: 2 };
    camera.transform.lookAt({ x: x + along, y, z: 2 });
    shown.update(camera, ++pictures);
    return shown.picture.children
      .flatMap(({ matrixWorld }) =>
        bodies.filter(({ object }) => object.matrixWorld === matrixWorld).map(({ name }) => name),
      )
      .join(" ");
  };
}

test("rooms and their contents are drawn only where they are visible", () => {
  const visibleFrom = makeHouse(
    board("chair", [6, 0, 1, 7, 1, 3]),
    board("chest", [1, 0, 1, 2, 1, 3]),
    board("door", [3.5, 0, 1, 4.5, 2, 3]),
  );
  expect(visibleFrom(0.1)).toBe("west chest door");
  expect(visibleFrom(7.9, -1)).toBe("west east chair chest door");
  expect(visibleFrom(-20)).toBe("west east chair chest door");
  // Above the door.
  expect(visibleFrom(4.2, -1, 2.9)).toBe("east");
});

test("nothing behind the camera is drawn", () => {
  const visibleFrom = makeHouse(board("chair", [6, 0, 1, 7, 1, 3]));
  expect(visibleFrom(5, -1)).toBe("west east");
  expect(visibleFrom(5)).toBe("east chair");
});

test("a figure with a material for behind walls is drawn there in that material only", () => {
  const ghost = new Material3D("none", [{ depthTest: "greater" }, {}]);
  const visibleFrom = makeHouse(board("ghost", [6, 0, 1, 7, 1, 3], ghost));
  expect(visibleFrom(0.1)).toBe("west ghost");
  expect(visibleFrom(4.1)).toBe("east ghost ghost");
});

test("moving objects are drawn in their new places, with their children", () => {
  const [cart, load] = [board("cart", [2, 0, 1, 3, 1, 3]), board("load", [2, 0, 1, 3, 1, 3])];
  cart.addChild(load);
  const visibleFrom = makeHouse(cart);
  expect(visibleFrom(0.1)).toBe("west cart");
  cart.transform.position = { x: 3, y: 0, z: 0 };
  expect([visibleFrom(0.1), load.object.matrixWorld.elements[12]]).toEqual(["west", 3]);
  load.transform.localPosition = { x: 1, y: 0, z: 0 };
  visibleFrom(0.1);
  expect(load.object.matrixWorld.elements[12]).toBe(4);
});

test("bones in hidden rooms aren't updated until they become visible, nor what is attached to them", async () => {
  const address = "scene/Conventional/r_1001_1.lh";
  readFilesFromDisk();
  await loader.load([{ url: address, type: "prefab" }]);
  const body = prefabs.instantiate(address)!;
  const visibleFrom = makeHouse(body);
  const hat = board("hat", [0, 0, 0, 1, 1, 1]);
  const placeOfHat = () => Math.round(hat.object.matrixWorld.elements[12]);
  body.transform.position = { x: 9.2, y: 0, z: 2 };
  visibleFrom(0.1);
  body.findByName("sp_head")!.addChild(hat);
  visibleFrom(0.1);
  expect(hat.object.matrixWorld.elements[13]).toBeLessThan(-100);
  visibleFrom(4.1);
  expect(placeOfHat()).toBe(9);
  body.transform.position = { x: 5.1, y: 0, z: 2 };
  visibleFrom(4.1);
  expect(placeOfHat()).toBe(5);
});

test("crystals of equal geometry are drawn as instances", async () => {
  const address = "scene/Conventional/crystal1.lh";
  readFilesFromDisk();
  await loader.load([{ url: address, type: "prefab" }]);
  const scene = new Scene3D();
  const machine = scene.addChild(prefabs.instantiate(address)!);
  scene.addChild(new Camera3D()).transform.position = { x: 0, y: 1, z: 5 };
  const shown = new ShownScene(scene);
  const crowds = (picture: number) => {
    shown.update(scene.activeCamera!, picture);
    return shown.picture.children.filter((object) => object instanceof InstancedMesh).map(({ count }) => count);
  };
  expect(crowds(1)).toEqual([8, 4]);
  machine.findByName("crystal_parts")!.active = false;
  expect(crowds(2)).toEqual([8]);
});

test("a transparent piece of a room is drawn by itself, after the rest and what is behind it", () => {
  const scene = new Scene3D();
  scene.addChild(new Camera3D()).transform.position = { x: 0, y: 0, z: 9 };
  const positions = Array.from({ length: 5 }, (_, i) => [i, 0, 0, i + 1, 0, 0, i, 1, 0]).flat();
  const { renderer } = scene.addChild(
    MeshNode3D.fromData(
      "room",
      { positions, uvs: [], indices: positions.slice(0, 15).map((_, i) => i) },
      new Material3D("baked"),
    ),
  );
  const [chair, bed] = (renderer.pieces = [3, 9].map(
    (first) => new BodyPiece(renderer, [first, 3, 0, 0, -first, 1, 1, -first]),
  ));
  const shown = new ShownScene(scene);
  /** Ranges of the index with their opacity, in drawing order. */
  const drawn = (picture: number) => {
    shown.update(scene.activeCamera!, picture);
    const meshes = shown.picture.children.filter(
      (object) => "geometry" in object && object.matrixWorld === renderer.node.object.matrixWorld,
    ) as Mesh[];
    return meshes
      .sort((a, b) => a.renderOrder - b.renderOrder)
      .flatMap(({ geometry, material }) => {
        const looks = [material].flat();
        if (!looks[0].colorWrite) return [];
        const runs = Array.isArray(material) ? geometry.groups : [geometry.drawRange];
        return runs.map(({ start, count }) => `${start} ${Math.min(count, 15)} ${looks[0].opacity}`);
      });
  };
  expect(drawn(1)).toEqual(["0 15 1"]);
  chair.opacity = 0.25;
  expect(drawn(2)).toEqual(["0 3 1", "6 9 1", "3 3 0.25"]);
  bed.opacity = 0;
  // The shader keeps its lowest part.
  expect(drawn(3)).toEqual(["0 3 1", "6 3 1", "12 3 1", "9 3 0", "3 3 0.25"]);
  chair.opacity = bed.opacity = 1;
  expect(drawn(4)).toEqual(["0 15 1"]);
  // The wall extends nearer to the camera than the banner on it.
  renderer.pieces = [
    new BodyPiece(renderer, [3, 3, -1, 0, -0.1, 3, 3, 0, 1]),
    new BodyPiece(renderer, [9, 3, 2, 1, 0, 4, 2, 0.1]),
  ];
  for (const piece of renderer.pieces) piece.opacity = 0.25;
  expect(drawn(5).slice(-2)).toEqual(["3 3 0.25", "9 3 0.25"]);
});
