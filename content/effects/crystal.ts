import type { Material, Node } from "@gltf-transform/core";
import { Color } from "three";
import { modelFolder } from "../modelFolder.ts";
import { addAirLights } from "../gltf/addAirLights.ts";
import { dimmed } from "../gltf/dimmed.ts";
import { fluted } from "../gltf/fluted.ts";
import { MeshBuilder, type Point } from "../gltf/MeshBuilder.ts";
import { ModelFile, type Track } from "../gltf/ModelFile.ts";
import { placed } from "../gltf/placed.ts";
import { randomAt } from "../noise.ts";
import { disc } from "./glowShapes.ts";
import { facetArea, paintGem } from "./paintGem.ts";

const BRONZE = "#7a5c40";
const IRON = "#54505c";

const CRYSTAL_COLOURS = { crystal1: "#d83a52", crystal2: "#3a8ae0", crystal3: "#3ac08a", crystal4: "#e0a83a" } as const;

const SHARD_SIDES = 6;
/** Radius and height of a shard's edges, as shares: a blunt root and a long tip. */
const SHARD_PROFILE = [
  [0.7, 0.04],
  [1, 0.46],
  [0.62, 0.82],
  [0.05, 1],
] as const;

/** A shard that stands on the origin. Its faces differ a little in shape and brightness. */
function shard(colour: string, radius: number, height: number): MeshBuilder {
  const mesh = new MeshBuilder();
  const corner = (side: number, edge: number): Point => {
    const [wide, high] = SHARD_PROFILE[edge] ?? [0, 0];
    const turn = (side / SHARD_SIDES) * Math.PI * 2;
    const uneven = edge === 2 ? high + (randomAt(side % SHARD_SIDES, 1) - 0.5) * 0.16 : high;
    return [Math.sin(turn) * radius * wide, uneven * height, Math.cos(turn) * radius * wide];
  };
  for (let edge = 0; edge < SHARD_PROFILE.length - 1; edge += 1) {
    for (let side = 0; side < SHARD_SIDES; side += 1) {
      const catches = randomAt(side, edge, 7);
      mesh.pictureArea = facetArea(side, edge);
      mesh.colour(`#${new Color(colour).multiplyScalar(0.2 + 0.5 * catches).getHexString()}`);
      mesh.face(corner(side, edge), corner(side + 1, edge), corner(side + 1, edge + 1), corner(side, edge + 1));
    }
  }
  return mesh.paint((paint, position) => paint.multiplyScalar(0.18 + 0.95 * (position.y / height) ** 0.8));
}

/** The base of the crystal, in old bronze: steps, a fluted basin and four iron claws. */
function plinth(): MeshBuilder {
  const mesh = new MeshBuilder().colour(BRONZE);
  mesh.lathe([[0.78, 0], [0.78, 0.08], [0.72, 0.13], [0.62, 0.14], [0.62, 0.22], [0.57, 0.28], [0.3, 0.29]], 8, true);
  mesh.within(placed([0, 0.28, 0]), () =>
    fluted(mesh, [[0.34, 0], [0.22, 0.08], [0.18, 0.2], [0.25, 0.27], [0.19, 0.33], [0.32, 0.42, 0.05], [0.49, 0.54, 0.06], [0.54, 0.61], [0.5, 0.63], [0.42, 0.56], [0, 0.5]], 10, 30),
  );
  // Verdigris below, bright worn edges above.
  mesh.paint((paint, { x, y, z }) => {
    const worn = Math.min(1, y / 0.85) ** 2;
    const green = Math.max(0, Math.sin(Math.atan2(x, z) * 3 + y * 9)) * (1 - worn) * 0.7;
    paint.lerp(new Color("#3a5a4e"), green).multiplyScalar(0.45 + 0.75 * worn + (Math.hypot(x, z) > 0.7 ? 0.25 : 0));
  });
  for (let i = 0; i < 4; i += 1) {
    const turn = (i / 4) * Math.PI * 2 + Math.PI / 4;
    const out = (radius: number, y: number): Point => [Math.sin(turn) * radius, y, Math.cos(turn) * radius];
    mesh
      .colour(IRON)
      .tube([out(0.5, 0.28), out(0.62, 0.7), out(0.6, 1.15), out(0.42, 1.5), out(0.36, 1.42)], [0.06, 0.05, 0.045, 0.03, 0.004], 6)
      .sphere(out(0.625, 0.72), [0.075, 0.05, 0.075], 6, 4);
  }
  return mesh;
}

/** Size of the collider in metres: as wide as the claws, while its corners stay within the steps. */
const COLLIDER_SIZE = [1.1, 1.5, 1.1] as const;

/** Radius and darkness of the shadow on the floor, from the outside to below the steps. */
const SHADOW_RINGS = [
  [1.6, 0],
  [1.3, 0.2],
  [1, 0.6],
  [0.74, 0.9],
] as const;

/** The contact shadow. The baked floor has none, since it is baked without machines. */
function contactShadow(): MeshBuilder {
  const mesh = new MeshBuilder().colour("#000000");
  for (const [radius, dark] of SHADOW_RINGS) {
    for (let side = 0; side <= 16; side += 1) {
      const turn = (side / 16) * Math.PI * 2;
      mesh.alphas[mesh.vertex([Math.sin(turn) * radius, 0, Math.cos(turn) * radius], [0, 1, 0])] = dark;
    }
  }
  return mesh.lattice(0, SHADOW_RINGS.length, 17);
}

/** A lamp whose light on the walls is baked: the castle's beacons have the same height. */
const lampOf = (colour: string, intensity: number) => ({ light: { kind: "point", baked: true, colour, intensity, range: 8 } });

/** The light of a full machine, which is visible from afar: a shining basin and a beam up to the ceiling. */
function lightUp(file: ModelFile, parent: Node, colour: string): void {
  const lit = file.node("lit", parent, { position: [0, -0.36, 0] }, { off: true });
  file.mesh(file.node("water", lit), disc(dimmed(colour, 0.5), 0.5), file.lightMaterial("glow"));
  addAirLights(file, file.node("beam", lit), [
    { from: [0, -0.1, 0], to: [0, 3.2, 0], radius: 0.6, colour: dimmed(colour, 0.42) },
    { from: [0, 0.2, 0], radius: 1.8, colour: dimmed(colour, 0.3), behind: true },
  ]);
  file.node("lamp", lit, { position: [0, 0.8, 0] }, lampOf(colour, 1.4));
}

/** Tracks of the machine's clips. */
type Moves = Record<"stand" | "finish" | "press" | "burst", Track[]>;

/** Eight shards in the basin. In a full machine they swell, then sink into their own light up to the tips. */
function addCluster(file: ModelFile, body: Node, colour: string, gem: Material, { stand, finish }: Moves): void {
  let first: Node | undefined;
  for (let i = 0; i < 8; i += 1) {
    const turn = i * 0.9;
    const [x, z] = i === 0 ? [0, 0] : [Math.sin(turn) * 0.2, Math.cos(turn) * 0.2];
    const lean: Point = i === 0 ? [0, 0, 0] : [z * 95, 0, -x * 95];
    const [radius, height] = i === 0 ? [0.2, 1.35] : [0.1 + (i % 3) * 0.02, 0.62 + (i % 4) * 0.13];
    const size = (wide = 1, high = 1): Point => [radius * wide, height * high, radius * wide];
    const node = file.node(`crystal_body0${i + 1}`, body, { position: [x, 0.8, z], rotation: lean, scale: size() });
    first ??= file.mesh(node, shard(colour, 1, 1), gem);
    node.setMesh(first.getMesh());
    const rest: Point = [x, 0.8, z];
    stand.push({ node, path: "position", keys: [[0, rest], [1.5 + (i % 3) * 0.3, [x, 0.84, z]], [4, rest]] });
    finish.push(
      { node, path: "position", keys: [[0, rest], [0.35, [x * 1.8, 1, z * 1.8]], [0.9, [x * 1.2, 0.72, z * 1.2]], [1.5, [x, 0.7, z]]] },
      { node, path: "scale", keys: [[0, size()], [0.35, size(1.15, 1.2)], [0.9, size(1, 0.6)], [1.5, size(1, 0.5)]] },
    );
  }
}

/** Sparks of a shard that is pressed. */
const sparks = (colour: string) =>
  ({
    max: 40,
    rate: 60,
    burst: 24,
    duration: 0.3,
    loop: true,
    life: [0.25, 0.6],
    speed: [0.8, 2.4],
    direction: "out",
    spread: 0,
    gravity: 1,
    size: [0.2, 0.03],
    colours: ["#ffffff", colour],
    alpha: [1, 0],
    blending: "add",
    picture: "spark",
    shape: "sphere",
    extent: [0.1, 0.1, 0.1],
  }) as const;

/** Four shards round the cluster. A press draws them in, and they fly back. */
function addRing(file: ModelFile, parts: Node, colour: string, gem: Material, { stand, press, burst }: Moves): void {
  let first: Node | undefined;
  for (let i = 0; i < 4; i += 1) {
    const turn = (i / 4) * Math.PI * 2;
    const at = (radius: number, y: number): Point => [Math.sin(turn) * radius, y, Math.cos(turn) * radius];
    const node = file.node(`crystal_parts0${i + 1}`, parts, { position: at(0.95, 0) }, { animator: true });
    first ??= file.mesh(node, shard(colour, 0.07, 0.46), gem);
    node.setMesh(first.getMesh());
    file.node("spark", node, { position: [0, 0.2, 0] }, { off: true, particles: sparks(colour) });
    stand.push({ node, path: "position", keys: [[0, at(0.95, 0)], [2, at(0.95, i % 2 ? 0.1 : -0.1)], [4, at(0.95, 0)]] });
    press.push({ node, path: "position", keys: [[0, at(0.95, 0)], [0.15, at(1.15, 0.05)], [0.5, at(0.55, 0.1)]] });
    burst.push({ node, path: "position", keys: [[0, at(0.55, 0.1)], [0.15, at(1.2, 0)], [0.7, at(0.95, 0)]] });
  }
}

/** The glow of a machine that isn't full yet. */
function addGlow(file: ModelFile, effects: Node, colour: string): void {
  const lights = file.node("stand", effects);
  const air = { direction: [0, 1, 0], spread: 15, gravity: 0, duration: 2, burst: 0, loop: true, shape: "sphere", alpha: [0, 0] } as const;
  const soft = { blending: "add", picture: "soft" } as const;
  const motes = { max: 16, rate: 6, life: [1.2, 2.2], speed: [0.1, 0.35], size: [0.07, 0.03], colours: ["#ffffff", colour], peak: 1 } as const;
  const smoke = { max: 6, rate: 2, life: [2, 3], speed: [0.05, 0.15], size: [0.9, 1.4], colours: [colour, colour], peak: 0.16 } as const;
  const heart = file.node("crystal_body_glow", lights, {}, { particles: { ...air, ...motes, ...soft, extent: [1, 0.8, 1] } });
  file.node("lamp", heart, { position: [0, 0.5, 0] }, lampOf(colour, 2));
  file.node("crystal_body_smoke", lights, {}, { particles: { ...air, ...smoke, ...soft, extent: [0.5, 0.5, 0.5] } });
}

/** Writes the machine that hiders fill. */
export async function writeCrystal(name: keyof typeof CRYSTAL_COLOURS): Promise<void> {
  const colour = CRYSTAL_COLOURS[name];
  const file = new ModelFile();
  const bronze = file.material("bronze", { roughness: 0.5, extras: { light: "metal" } });
  const gem = file.material("gem", { roughness: 0.2, glow: [1, 1, 1], glowPicture: paintGem(colour), extras: { edgeLight: dimmed(colour, 0.5) } });
  const root = file.node(name);
  const moves: Moves = { stand: [], finish: [], press: [], burst: [] };

  const body = file.node("crystal_body", root, {}, { animator: true });
  file.mesh(body, plinth(), bronze);
  file.mesh(file.node("stop", root, {}, { collider: "box", hidden: true }), new MeshBuilder().box([0, COLLIDER_SIZE[1] / 2, 0], COLLIDER_SIZE), bronze);
  addCluster(file, body, colour, gem, moves);
  addRing(file, file.node("crystal_parts", root, { position: [0, 1.75, 0] }), colour, gem, moves);
  file.mesh(file.node("shade", root, { position: [0, 0.02, 0] }), contactShadow(), file.material("shade", { alpha: "blend", extras: { light: "none" } }));
  const effects = file.node("ef_crystal_body", root, { position: [0, 1.2, 0] });
  lightUp(file, effects, colour);
  addGlow(file, effects, colour);

  file.clip("stand", moves.stand, { loop: true });
  file.clip("finish", moves.finish);
  file.clip("press", moves.press);
  file.clip("attack02", moves.burst);
  await file.write(`${modelFolder}/${name}.lh`);
}

export const CRYSTALS = Object.keys(CRYSTAL_COLOURS) as (keyof typeof CRYSTAL_COLOURS)[];
