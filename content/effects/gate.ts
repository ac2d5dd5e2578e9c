import { readFile } from "node:fs/promises";
import { createCanvas, loadImage } from "@napi-rs/canvas";
import { archHeight, archSpring } from "../castle/openings.ts";
import { squareOf } from "../castle/surfaces/paintAtlas.ts";
import { MeshBuilder, type Point } from "../gltf/MeshBuilder.ts";
import { ModelFile } from "../gltf/ModelFile.ts";
import { modelFolder } from "../modelFolder.ts";
import { paintNight } from "./paintNight.ts";

/** Half width, height and z of the leaves, in metres. They lie behind the stone frame. */
const GATE = { half: 1.8, height: 4.4, front: -0.59 };
const SPRING_HEIGHT = archSpring(GATE.half * 2, GATE.height);
/** Overlap of the leaves with the frame, in metres. */
const REBATE_WIDTH = 0.04;
const LEAF_THICKNESS = 0.04;
const BOARD_COUNT = 6;
/** Size of the area that the texture of the boards covers, in metres. */
const TILE_SIZE = 2;
const TILE_PIXELS = 256;
const IRON_COLOUR = "#3a3642";

/** Height of a leaf at a distance from its hinge, in metres. */
const heightAt = (x: number): number => SPRING_HEIGHT + (GATE.height - SPRING_HEIGHT) * archHeight(x / GATE.half) + REBATE_WIDTH;

async function planks(): Promise<Uint8Array> {
  const atlas = await loadImage(await readFile(new URL("../castle/surfaces/atlas.webp", import.meta.url)));
  const [left, top, width, height] = squareOf("planks");
  const canvas = createCanvas(TILE_PIXELS, TILE_PIXELS);
  const area = [left * atlas.width, top * atlas.height, width * atlas.width, height * atlas.height] as const;
  canvas.getContext("2d").drawImage(atlas, ...area, 0, 0, TILE_PIXELS, TILE_PIXELS);
  return canvas.toBuffer("image/jpeg", 84);
}

/** Boards of a leaf from the hinge towards the middle of the gate, which is +x for `side` 1. */
function boards(side: 1 | -1): MeshBuilder {
  const mesh = new MeshBuilder().colour("#8a6a52");
  for (const z of [1, -1]) {
    for (let i = 0; i < BOARD_COUNT; i += 1) {
      const [x0, x1] = [(i / BOARD_COUNT) * GATE.half, ((i + 1) / BOARD_COUNT) * GATE.half];
      const corners = [[x0, 0], [x1, 0], [x1, heightAt(x1)], [x0, heightAt(x0)]] as const;
      const [a, b, c, d] = corners.map(([x, y]) => mesh.vertex([side * x, y, (z * LEAF_THICKNESS) / 2], [0, 0, z], [x / TILE_SIZE, -y / TILE_SIZE]));
      if (side * z > 0) mesh.triangle(a, b, c).triangle(a, c, d);
      else mesh.triangle(a, c, b).triangle(a, d, c);
    }
  }
  return mesh;
}

function iron(side: 1 | -1): MeshBuilder {
  const mesh = new MeshBuilder().colour(IRON_COLOUR);
  const middle = GATE.half / 2;
  for (const y of [0.7, 1.9]) {
    mesh.box([side * middle, y, 0], [GATE.half * 0.96, 0.12, LEAF_THICKNESS + 0.02]);
    for (const x of [0.35, 0.85, 1.35]) mesh.sphere([side * x, y, LEAF_THICKNESS / 2], 0.045, 6, 4);
  }
  mesh.box([side * (GATE.half - 0.03), GATE.height / 2 - 0.1, 0], [0.06, GATE.height - 0.2, LEAF_THICKNESS + 0.02]);
  const ring = [0.14, 0.22, 0.3].map((x, i): Point => [side * (GATE.half - x), i === 1 ? 1.32 : 1.48, LEAF_THICKNESS / 2 + 0.02]);
  return mesh.colour("#a8803c").tube(ring, [0.02, 0.025, 0.02], 6);
}

/** Moonlight on the floor before the gate, which fades into the hall. */
function moonlight(): MeshBuilder {
  const mesh = new MeshBuilder();
  for (const [z, width] of [[0, 1.8], [2.5, 2.4], [6, 3.2]] as const) {
    for (const x of [-1, -0.5, 0.5, 1]) {
      mesh.colour(Math.abs(x) === 1 || z === 6 ? 0 : z === 0 ? "#5468a8" : "#34437a").vertex([x * width, 0, z], [0, 1, 0]);
    }
  }
  for (const a of [0, 1, 2, 4, 5, 6]) mesh.triangle(a, a + 4, a + 5).triangle(a, a + 5, a + 1);
  return mesh;
}

/**
 * Writes the two leaves of the great gate and the night behind them. Shut, they cover the gate that is painted on the
 * wall.
 */
export async function writeGate(): Promise<void> {
  const file = new ModelFile();
  const root = file.node("gate", undefined, { position: [0, 0, GATE.front] }, { animator: true });
  const wood = file.material("planks", { picture: await planks() });
  const metal = file.material("iron", { roughness: 0.5 });
  const leaves = ([1, -1] as const).map((side) => {
    const leaf = file.node(side > 0 ? "left" : "right", root, { position: [-side * GATE.half, 0, -LEAF_THICKNESS / 2] });
    file.mesh(leaf, boards(side), wood);
    file.mesh(leaf, iron(side), metal);
    return { leaf, side };
  });
  const { half, height } = GATE;
  const night = new MeshBuilder().face([-half, 0, 0], [half, 0, 0], [half, height, 0], [-half, height, 0]);
  const outside = file.node("outside", root, {}, { off: true });
  const sky = file.node("night", outside, { position: [0, 0, -LEAF_THICKNESS - 0.01] });
  file.mesh(sky, night, file.material("night", { picture: paintNight(), extras: { light: "none" } }));
  file.mesh(file.node("moonlight", outside, { position: [0, 0.025, 0] }), moonlight(), file.lightMaterial("moonlight"));
  file.node("moon", outside, { position: [0, 2.6, 0.9] }, { light: { kind: "point", colour: "#9ab4ff", intensity: 3, range: 8 } });

  // The leaves open as far as the candlesticks beside the gate, out of the way of hiders who run out.
  const swing = (keys: readonly (readonly [time: number, degrees: number])[]) =>
    leaves.map(({ leaf, side }) => ({
      node: leaf,
      path: "rotation" as const,
      keys: keys.map(([time, degrees]): [number, Point] => [time, [0, -side * degrees, 0]]),
    }));
  file.clip("open", swing([[0, 0], [0.1, 6], [0.35, 52], [0.65, 114], [0.8, 124], [1.05, 120]]));
  file.clip("shut", swing([[0, 120], [0.4, 98], [0.8, 58], [1.05, 24], [1.2, 0]]));
  await file.write(`${modelFolder}/gate.lh`);
}
