/*
 * Places particle emitters in the castle scene: a flame with its sparks at each fire the zones
 * have collected, and dust or mist in the middle of rooms whose plan asks for it. Small functions
 * turn a fire's size or a room's area into settings, and everything hangs below one "air" node.
 * Zones must be furnished first, since that fills their fires.
 */
import type { Node } from "@gltf-transform/core";
import type { ParticleSettings } from "../../src/engine/space/ParticleSettings.ts";
import type { ModelFile, Place } from "../gltf/ModelFile.ts";
import type { Area, Plan } from "./Plan.ts";
import type { Zone } from "./Zone.ts";

const still = { burst: 0, duration: 5, loop: true, alpha: [0, 0], shape: "box" } as const;

/**
 * Width and depth follow the fire: size 0.5 gives particles from 0.21 to 0.04 and an extent of 0.5
 * by 0.2. Rate, life and speed stay the same for any size.
 */
const flames = (size: number): ParticleSettings => ({
  ...still,
  max: 24,
  rate: 28,
  life: [0.35, 0.7],
  speed: [0.6, 1.3],
  direction: [0, 1, 0],
  spread: 8,
  gravity: 0,
  size: [size * 0.42, size * 0.08],
  colours: ["#ffb048", "#c8340a"],
  peak: 0.55,
  blending: "add",
  picture: "flame",
  extent: [size, 0.05, size * 0.4],
});

const sparks = (size: number): ParticleSettings => ({
  ...still,
  max: 8,
  rate: 3,
  life: [1, 2.2],
  speed: [0.5, 1.2],
  direction: [0, 1, 0],
  spread: 20,
  gravity: -0.2,
  size: [0.03, 0.01],
  colours: ["#ffd890", "#ff5a1a"],
  peak: 1,
  blending: "add",
  picture: "soft",
  extent: [size, 0.1, size * 0.4],
});

/** Dust that hangs in the moonlight. */
const dust = ([x0, z0, x1, z1]: Area): ParticleSettings => ({
  ...still,
  max: 70,
  rate: 8,
  life: [6, 9],
  speed: [0.02, 0.1],
  direction: "out",
  spread: 0,
  gravity: 0.004,
  size: [0.03, 0.03],
  colours: ["#b8c4f0", "#b8c4f0"],
  peak: 0.45,
  blending: "add",
  picture: "soft",
  extent: [x1 - x0 - 2, 4, z1 - z0 - 2],
});

/**
 * The extent is the area less 4 metres each way, so a misty room must be larger than that to keep
 * it positive.
 */
const mist = ([x0, z0, x1, z1]: Area): ParticleSettings => ({
  ...still,
  max: 26,
  rate: 2.4,
  life: [8, 11],
  speed: [0.08, 0.3],
  direction: [1, 0, 0.4],
  spread: 180,
  gravity: 0,
  spin: 4,
  size: [3.2, 5],
  colours: ["#8a8cb0", "#6a6c90"],
  peak: 0.1,
  blending: "normal",
  picture: "smoke",
  extent: [x1 - x0 - 4, 0.3, z1 - z0 - 4],
});

/** Adds flames, sparks, dust and mist. */
export function addAir(scene: ModelFile, zones: readonly Zone[], { rooms, storeys }: Plan, below?: Node): void {
  const air = scene.node("air", below);
  zones
    .flatMap(({ fires }) => fires)
    .forEach(({ at, size }, i) => {
      const fire = scene.node(`fire${i}`, air, { position: at.toArray() }, { particles: flames(size) });
      // A child of the fire without a position of its own, so it sits at the flame's root.
      scene.node(`sparks${i}`, fire, {}, { particles: sparks(size) });
    });
  for (const { name, area, storey, windows, mist: misty } of rooms) {
    const [x0, z0, x1, z1] = area;
    // Heights count from the floor of the room's storey, so rooms upstairs get theirs at the same
    // level above their own floor.
    const middle = (height: number): Place => ({ position: [(x0 + x1) / 2, storeys[storey] + height, (z0 + z1) / 2] });
    if (windows) scene.node(`${name}_dust`, air, middle(2.2), { particles: dust(area) });
    if (misty) scene.node(`${name}_mist`, air, middle(0.4), { particles: mist(area) });
  }
}
