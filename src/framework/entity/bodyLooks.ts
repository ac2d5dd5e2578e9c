import { loader } from "../../engine/device/loader.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import type { Material3D } from "../../engine/space/Material3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { SkinnedMeshNode3D } from "../../engine/space/SkinnedMeshNode3D.ts";
import type { Texture3D } from "../../engine/space/Texture3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import { bodyOf } from "./bodyOf.ts";
import { type MaterialKind, modelMaterialSets } from "./modelMaterialSets.ts";
import { skinUrl } from "./skinUrl.ts";

const FADED_OPACITY = 0.3;
const FADE_TIME = 500; // ms
const STEALTH_OPACITY = 0.35;
/** Flash of a struck body: light that is added to the whole body, and light at its edges. */
const HIT_FLASH = { time: 45, body: 0.12, edges: 2.6 }; // time in ms

// Light at the edges of a body: red, green and blue
/** The player's own body while it is half see-through. */
const OWN_EDGES = fixedVector(3, 4, 6);
const PUPPET_EDGES = fixedVector(0.9, 0.3, 2);
const PREY_EDGES = fixedVector(1.6, 0.85, 0.24);

/** Tint of puppets: red, green and blue. */
const PUPPET_TINT = [0.5, 0.42, 0.62] as const;

/** The material of each body from its file. */
const ownMaterials = new WeakMap<SkinnedMeshNode3D, Material3D>();
/** Copies of materials with the textures of puppets. */
const puppetMaterials = new WeakMap<Material3D, WeakMap<Texture3D, Material3D>>();
/** See-through copies of materials. */
const stealthMaterials = new WeakMap<Material3D, Material3D>();
/** Faded bodies, with the light at their edges if it differs from the material's. */
const fadedBodies = new WeakMap<SkinnedMeshNode3D, Vector3 | undefined>();

// Original values of changed materials
const beforeFade = new Map<Material3D, { opacity: number; blend: boolean | undefined; edges: Vector3 }>();
const beforePrey = new Map<Material3D, Vector3>();
const beforeFlash = new Map<Material3D, { emission: Vector3; edges: Vector3 }>();

function stealthMaterialOf(normal: Material3D): Material3D {
  const known = stealthMaterials.get(normal);
  if (known) return known;
  const material = normal.clone();
  material.renderMode = "transparent";
  material.albedoColor.w = STEALTH_OPACITY;
  material.edgeLight.copy(OWN_EDGES);
  stealthMaterials.set(normal, material);
  return material;
}

function ownMaterialOf(body: SkinnedMeshNode3D): Material3D {
  const material = ownMaterials.get(body) ?? body.renderer.sharedMaterial;
  ownMaterials.set(body, material);
  return material;
}

/** Changes the material of a body. A faded body stays faded. */
function setMaterial(body: SkinnedMeshNode3D, material: Material3D): void {
  const present = body.renderer.sharedMaterial;
  ownMaterialOf(body);
  if (material === present) return;
  endFade(present);
  body.renderer.sharedMaterial = material;
  if (!fadedBodies.has(body)) return;
  const { edges } = beginFade(material);
  material.albedoColor.w = FADED_OPACITY;
  material.edgeLight.copy(fadedBodies.get(body) ?? edges);
}

function puppetMaterialOf(texture: Texture3D, normal: Material3D): Material3D {
  const copies = puppetMaterials.get(normal) ?? new WeakMap<Texture3D, Material3D>();
  puppetMaterials.set(normal, copies);
  const known = copies.get(texture);
  if (known) return known;
  const material = normal.clone();
  material.albedoTexture = texture;
  material.edgeLight.copy(PUPPET_EDGES);
  material.albedoColor.set(...PUPPET_TINT, material.albedoColor.w);
  copies.set(texture, material);
  return material;
}

function stopFade({ albedoColor, edgeLight }: Material3D): void {
  matchTweens.stopAll(albedoColor);
  matchTweens.stopAll(edgeLight);
}

function endFlash(material: Material3D): void {
  const original = beforeFlash.get(material);
  if (!original) return;
  beforeFlash.delete(material);
  material.emission.copy(original.emission);
  material.edgeLight.copy(original.edges);
}

/** Returns the material's original values. */
function beginFade(material: Material3D): { opacity: number; edges: Vector3 } {
  endFlash(material);
  const { albedoColor, blend, edgeLight } = material;
  const original = beforeFade.get(material) ?? { opacity: albedoColor.w, blend, edges: edgeLight.clone() };
  beforeFade.set(material, original);
  stopFade(material);
  material.blend = true;
  return original;
}

function endFade(material: Material3D): void {
  const original = beforeFade.get(material);
  if (!original) return;
  beforeFade.delete(material);
  stopFade(material);
  material.albedoColor.w = original.opacity;
  material.edgeLight.copy(original.edges);
  material.blend = original.blend;
}

/** Changes how the body of a character's model looks. Characters with the same skin share their materials. */
export const bodyLooks = {
  /** Makes a body half see-through, or solid again. `isOwn`: the player's, which gets light edges. */
  fade(model: Node3D | undefined, on: boolean, isOwn: boolean): void {
    const body = bodyOf(model);
    if (!body) return;
    const material = body.renderer.sharedMaterial;
    const { opacity, edges } = beginFade(material);
    const { x, y, z } = on && isOwn ? OWN_EDGES : edges;
    matchTweens.to(material.edgeLight, { x, y, z }, FADE_TIME);
    if (on) {
      fadedBodies.set(body, isOwn ? OWN_EDGES : undefined);
      matchTweens.to(material.albedoColor, { w: FADED_OPACITY }, FADE_TIME);
    } else {
      fadedBodies.delete(body);
      matchTweens.to(material.albedoColor, { w: opacity }, FADE_TIME, { onDone: () => endFade(material) });
    }
  },

  /** Makes a struck body flash. */
  strike(model: Node3D | undefined): void {
    const material = bodyOf(model)?.renderer.sharedMaterial;
    if (!material || beforeFlash.has(material)) return;
    const { emission, edgeLight } = material;
    beforeFlash.set(material, { emission: emission.clone(), edges: edgeLight.clone() });
    emission.addScalar(HIT_FLASH.body);
    edgeLight.setScalar(HIT_FLASH.edges);
    matchTimer.once(HIT_FLASH.time, material, endFlash, [material]);
  },

  /** Gives the player's prey golden edges, until `reset`. */
  gild(model: Node3D | undefined): void {
    const body = bodyOf(model);
    if (!body) return;
    const material = ownMaterialOf(body);
    if (!beforePrey.has(material)) beforePrey.set(material, material.edgeLight.clone());
    material.edgeLight.copy(PREY_EDGES);
  },

  /** Restores the original look at once. */
  reset(model: Node3D): void {
    const body = bodyOf(model);
    if (!body) return;
    fadedBodies.delete(body);
    beforeFlash.forEach((_, material) => endFlash(material));
    setMaterial(body, ownMaterialOf(body));
    const material = body.renderer.sharedMaterial;
    endFade(material);
    material.edgeLight.copy(beforePrey.get(material) ?? material.edgeLight);
    body.active = true;
  },

  /** `name`: of the model. Does nothing if the model has no material of this kind. */
  wear(model: Node3D | undefined, name: string, kind: MaterialKind): void {
    const body = bodyOf(model);
    if (!body) return;
    const own = kind === "DefaultMat" ? ownMaterialOf(body) : undefined;
    const material = modelMaterialSets.get(name)?.[kind] ?? own;
    if (material) setMaterial(body, material);
  },

  wearStealth(model: Node3D | undefined, name: string): void {
    const body = bodyOf(model);
    if (body) setMaterial(body, stealthMaterialOf(modelMaterialSets.get(name)?.DefaultMat ?? ownMaterialOf(body)));
  },

  show(model: Node3D | undefined, visible: boolean): void {
    const body = bodyOf(model);
    if (body) body.active = visible;
  },

  /** Gives a puppet's body a texture from a file, if that is loaded. */
  setTexture(model: Node3D | undefined, file: string): void {
    const texture = loader.get<Texture3D>(skinUrl(file));
    const body = bodyOf(model);
    if (texture && body) setMaterial(body, puppetMaterialOf(texture, body.renderer.sharedMaterial));
  },
};
