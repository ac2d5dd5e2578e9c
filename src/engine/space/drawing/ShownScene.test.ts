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

/** A slanting board from one corner of a space to the other. */
function board(
  name: string,
  [x0, y0, z0, x1, y1, z1]: Space,
  look = new Material3D("none"),
  seenFrom: Outlook[] = [],
): MeshNode3D {
  const node = MeshNode3D.fromData(
    name,
    { positions: [x0, y0, z0, x1, y1, z1, x1, y0, z1], uvs: [], indices: [0, 1, 2] },
    look,
  );
  node.renderer.seenFrom = seenFrom;
  return node;
}

/** Two rooms: one can look from the east into the west, not the other way round. */
function house(...things: Node3D[]) {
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
  /** The names of what is drawn, once for each pass, with the camera at x and looking along it, or against it. */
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

test("rooms and what stands in them are drawn only from where they can be seen", () => {
  const seen = house(
    board("chair", [6, 0, 1, 7, 1, 3]),
    board("chest", [1, 0, 1, 2, 1, 3]),
    board("door", [3.5, 0, 1, 4.5, 2, 3]),
  );
  expect(seen(0.1)).toBe("west chest door");
  expect(seen(7.9, -1)).toBe("west east chair chest door");
  expect(seen(-20)).toBe("west east chair chest door");
  // Over the door.
  expect(seen(4.2, -1, 2.9)).toBe("east");
});

test("what lies behind the camera isn't drawn, rooms neither", () => {
  const seen = house(board("chair", [6, 0, 1, 7, 1, 3]));
  expect(seen(5, -1)).toBe("west east");
  expect(seen(5)).toBe("east chair");
});

test("a figure that shows through walls is drawn behind them, but not its ordinary look", () => {
  const ghost = new Material3D("none", [{ depthTest: "greater" }, {}]);
  const seen = house(board("ghost", [6, 0, 1, 7, 1, 3], ghost));
  expect(seen(0.1)).toBe("west ghost");
  expect(seen(4.1)).toBe("east ghost ghost");
});

test("what moves is drawn in its new place, with all that it carries", () => {
  const [cart, load] = [board("cart", [2, 0, 1, 3, 1, 3]), board("load", [2, 0, 1, 3, 1, 3])];
  cart.addChild(load);
  const seen = house(cart);
  expect(seen(0.1)).toBe("west cart");
  cart.transform.position = { x: 3, y: 0, z: 0 };
  expect([seen(0.1), load.object.matrixWorld.elements[12]]).toEqual(["west", 3]);
  load.transform.localPosition = { x: 1, y: 0, z: 0 };
  seen(0.1);
  expect(load.object.matrixWorld.elements[12]).toBe(4);
});

test("the limbs of somebody in another room stand nowhere until one looks there, with all that hangs on them", async () => {
  const address = "scene/Conventional/r_1001_1.lh";
  readFilesFromDisk();
  await loader.load([{ url: address, type: "prefab" }]);
  const body = prefabs.instantiate(address)!;
  const seen = house(body);
  const hat = board("hat", [0, 0, 0, 1, 1, 1]);
  const placeOfHat = () => Math.round(hat.object.matrixWorld.elements[12]);
  body.transform.position = { x: 9.2, y: 0, z: 2 };
  seen(0.1);
  body.findByName("sp_head")!.addChild(hat);
  seen(0.1);
  expect(hat.object.matrixWorld.elements[13]).toBeLessThan(-100);
  seen(4.1);
  expect(placeOfHat()).toBe(9);
  body.transform.position = { x: 5.1, y: 0, z: 2 };
  seen(4.1);
  expect(placeOfHat()).toBe(5);
});

test("crystals of one shape are drawn at once, as many as are there", async () => {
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

test("a piece of furniture is see-through by itself: the rest of its room is drawn around it, once, and what stands behind it before it", () => {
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
  /** Runs of corners, and how opaque they are. */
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
  // Its shader keeps the foot of it.
  expect(drawn(3)).toEqual(["0 3 1", "6 3 1", "12 3 1", "9 3 0", "3 3 0.25"]);
  chair.opacity = bed.opacity = 1;
  expect(drawn(4)).toEqual(["0 15 1"]);
  // The wall reaches nearer to the camera than the banner that hangs on it.
  renderer.pieces = [
    new BodyPiece(renderer, [3, 3, -1, 0, -0.1, 3, 3, 0, 1]),
    new BodyPiece(renderer, [9, 3, 2, 1, 0, 4, 2, 0.1]),
  ];
  for (const piece of renderer.pieces) piece.opacity = 0.25;
  expect(drawn(5).slice(-2)).toEqual(["3 3 0.25", "9 3 0.25"]);
});
