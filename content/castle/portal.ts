/*
 * Builds the nodes, meshes, particles and clips of the grail and of the seal on the gate. Cup,
 * light and water hang under one animated node, raised to the portal's height, while the hoops
 * turn beside it on a node of their own. The seal is a separate root at a fixed place and ignores
 * the portal's position. What changes in a match is only prepared here: the glowing nodes start
 * off, and the water level is a clip to be set by its time.
 */
import type { ParticleSettings } from "../../src/engine/space/ParticleSettings.ts";
import { beam, ring, sigil } from "../effects/glowShapes.ts";
import { POWERS } from "../effects/powers.ts";
import type { MeshBuilder, Point } from "../gltf/MeshBuilder.ts";
import type { ModelFile } from "../gltf/ModelFile.ts";
import { spin } from "../gltf/spin.ts";
import { CUP, chalice, GRAIL_LIGHT, hoops } from "./grail.ts";
import type { Plan } from "./Plan.ts";

/** Seconds for a turn of the rings. */
const TURN_TIME = 24;

/**
 * Base for the three emitters below, which spread it and replace single settings. The copy is
 * shallow, so an override such as `extent` must give its whole array.
 */
const motes: ParticleSettings = {
  max: 40,
  rate: 12,
  burst: 0,
  duration: 4,
  loop: true,
  life: [1.4, 2.6],
  speed: [0.2, 0.6],
  direction: [0, 1, 0],
  spread: 10,
  gravity: 0,
  orbit: 40,
  size: [0.09, 0.02],
  colours: [POWERS.holy.heart, POWERS.holy.rim],
  alpha: [0, 0],
  peak: 1,
  blending: "add",
  picture: "soft",
  shape: "ring",
  extent: [2, 0, 2],
};

/** Adds the grail, its light on the ground and the seal on the gate, which all change during a match. */
export function addPortal(scene: ModelFile, { at: [x, z], height }: Plan["portal"]): void {
  const gold = scene.material("gold", { roughness: 0.3, extras: { light: "metal" } });
  const light = scene.lightMaterial("portal light");

  const portal = scene.node("portal", undefined, { position: [x, 0, z] });
  const model = scene.node("portal_model", portal);
  scene.mesh(scene.node("circle", model, { position: [0, 0.04, 0] }), sigil("#4a3a7a", 2, 8), light);
  scene.node(
    "motes",
    model,
    {},
    { particles: { ...motes, rate: 6, colours: [POWERS.relic.heart, POWERS.relic.rim], extent: [3.6, 0, 3.6] } },
  );

  const grail = scene.node("grail", portal, { position: [0, height, 0] }, { animator: true });
  scene.mesh(scene.node("chalice", grail), chalice(), gold);
  const turning = scene.node("hoops", portal, { position: [0, height + 1, 0] }, { autoplay: "turn" });
  const hoop = scene.mesh(scene.node("hoop", turning), hoops(), gold);
  scene.clip("turn", [{ node: hoop, path: "rotation", keys: spin(TURN_TIME) }], { loop: true });
  // The inner call creates `grail_light` first, and `glow` hangs in it. Beam, rays, sparks and
  // lamp are all children of `glow`, the one node among them that carries the flag.
  const lit = scene.node("glow", scene.node("grail_light", grail), {}, { off: true });
  // Dim enough to leave the cup visible.
  scene.mesh(scene.node("beam", lit, { position: [0, -height, 0] }), beam("#5a4118", 2, height + 5, 1.3), light);
  scene.mesh(scene.node("rays", lit, { position: [0, 1.4, 0] }), ring("#4a3514", 0.6, 2.4, 0.15), light);
  scene.node("sparks", lit, { position: [0, 1.2, 0] }, { particles: { ...motes, max: 90, rate: 36, speed: [0.5, 1.6] } });
  scene.node(
    "lamp",
    lit,
    { position: [0, GRAIL_LIGHT, 0] },
    { light: { kind: "point", baked: true, colour: POWERS.holy.heart, intensity: 3, range: 16 } },
  );

  // The starting height and scale equal the first key of the clip below, so the water looks empty
  // even before the clip is applied.
  const water = scene.node("water_surface", grail, { position: [0, CUP.bottom, 0], scale: [0.01, 1, 0.01] });
  const surface = (colour: string): MeshBuilder => ring(colour, 0, 1, 0.72);
  scene.mesh(scene.node("water", water), surface("#2a7ac8"), light);
  scene.mesh(scene.node("glow", water, { position: [0, 0.02, 0] }, { off: true }), surface("#bfe8ff"), light);
  // At share 0 the width is 0.01 instead of `CUP.narrow`, which makes the surface vanish in an
  // empty cup. A full one stays 0.1 below the rim and 0.06 narrower than `CUP.wide`, so that the
  // water doesn't cut through the cup.
  const level = (share: number): { height: number; width: number } => ({
    height: CUP.bottom + (CUP.top - 0.1 - CUP.bottom) * share,
    width: share === 0 ? 0.01 : CUP.narrow + (CUP.wide - 0.06 - CUP.narrow) * share,
  });
  const levels = [0, 0.25, 0.5, 0.75, 1].map((share) => [share, level(share)] as const);
  // A clip of one second from empty to full. Its time is the share of lit machines.
  scene.clip("water_level", [
    { node: water, path: "position", keys: levels.map(([time, { height }]): [number, Point] => [time, [0, height, 0]]) },
    { node: water, path: "scale", keys: levels.map(([time, { width }]): [number, Point] => [time, [width, 1, width]]) },
  ]);

  // The shapes lie flat, like the circle on the ground, so 90 degrees about x stand them upright,
  // facing +z into the hall.
  const seal = scene.node("ef_door_fengyin_02", undefined, { position: [0, 2, -0.42], rotation: [90, 0, 0] });
  // One-sided, since the camera may stand behind it.
  const sealLight = scene.lightMaterial("seal light", false);
  scene.mesh(scene.node("sign", seal), sigil(POWERS.shadow.heart, 1.5, 7), sealLight);
  scene.mesh(scene.node("rim", seal), ring(POWERS.hunger.rim, 1.4, 1.9, 0.3), sealLight);
  scene.node(
    "seal_motes",
    seal,
    {},
    { particles: { ...motes, colours: [POWERS.shadow.heart, POWERS.hunger.rim], extent: [3, 0, 3], speed: [0.05, 0.2] } },
  );
}
