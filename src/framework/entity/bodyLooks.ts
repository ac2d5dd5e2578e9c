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

const FADED = 0.3;
/** ms */
const FADE_TIME = 500;
const STEALTH = 0.35;
/** ms for which a blow lights somebody up: two pictures, or three. Most of it lies on the edges: flat white has no body. */
const WHITE_TIME = 45;
const WHITE = { all: 0.12, edges: 2.6 };
/** The edges of the player's own body while it is hardly there: in a dark castle one would lose sight of oneself. */
const OWN_EDGES = fixedVector(3, 4, 6);

/** The same of a puppet, and the light that it takes, red, green and blue: a hunter isn't to take its own for prey, nor hiders for one of them, least of all in a white dress. */
const DEAD_EDGES = fixedVector(0.9, 0.3, 2);
const DEAD = [0.5, 0.42, 0.62] as const;
/** The same of what the player hunts, which shines as gold through walls, too: in a dark room one would hardly see it. */
const PREY_EDGES = fixedVector(1.6, 0.85, 0.24);

/** What bodies wore when they came from their file. */
const ownLooks = new WeakMap<SkinnedMeshNode3D, Material3D>();
/** The same looks with other textures. */
const dressedLooks = new WeakMap<Material3D, WeakMap<Texture3D, Material3D>>();
const stealthLooks = new WeakMap<Material3D, Material3D>();
/** With the light on their edges, if they have one of their own. */
const faint = new WeakMap<SkinnedMeshNode3D, Vector3 | undefined>();
/** How materials were before they faded. */
const unfaded = new Map<Material3D, { opacity: number; blend: boolean | undefined; edges: Vector3 }>();

/** How materials shone before they were prey. */
const ungilded = new Map<Material3D, Vector3>();

/** How materials shone before a blow lit them up. */
const unstruck = new Map<Material3D, { all: Vector3; edges: Vector3 }>();

/** The same look, half seen through. Only the player sees itself so: others vanish. */
function stealthOf(normal: Material3D): Material3D {
  const known = stealthLooks.get(normal);
  if (known) return known;
  const look = normal.clone();
  look.renderMode = "transparent";
  look.albedoColor.w = STEALTH;
  look.edgeLight.copy(OWN_EDGES);
  stealthLooks.set(normal, look);
  return look;
}

function ownLook(body: SkinnedMeshNode3D): Material3D {
  const look = ownLooks.get(body) ?? body.renderer.sharedMaterial;
  ownLooks.set(body, look);
  return look;
}

/** Who has faded stays so in another look. */
function put(body: SkinnedMeshNode3D, look: Material3D): void {
  const worn = body.renderer.sharedMaterial;
  ownLook(body);
  if (look === worn) return;
  endFade(worn);
  body.renderer.sharedMaterial = look;
  if (!faint.has(body)) return;
  const { edges } = beginFade(look);
  look.albedoColor.w = FADED;
  look.edgeLight.copy(faint.get(body) ?? edges);
}

function dressedIn(texture: Texture3D, look: Material3D): Material3D {
  const looks = dressedLooks.get(look) ?? new WeakMap<Texture3D, Material3D>();
  dressedLooks.set(look, looks);
  const known = looks.get(texture);
  if (known) return known;
  const dressed = look.clone();
  dressed.albedoTexture = texture;
  dressed.edgeLight.copy(DEAD_EDGES);
  dressed.albedoColor.set(...DEAD, dressed.albedoColor.w);
  looks.set(texture, dressed);
  return dressed;
}

function stopFade({ albedoColor, edgeLight }: Material3D): void {
  matchTweens.stopAll(albedoColor);
  matchTweens.stopAll(edgeLight);
}

function endWhite(material: Material3D): void {
  const before = unstruck.get(material);
  if (!before) return;
  unstruck.delete(material);
  material.emission.copy(before.all);
  material.edgeLight.copy(before.edges);
}

/** Answers how the material was before. */
function beginFade(material: Material3D): { opacity: number; edges: Vector3 } {
  endWhite(material);
  const { albedoColor, blend, edgeLight } = material;
  const before = unfaded.get(material) ?? { opacity: albedoColor.w, blend, edges: edgeLight.clone() };
  unfaded.set(material, before);
  stopFade(material);
  material.blend = true;
  return before;
}

function endFade(material: Material3D): void {
  const before = unfaded.get(material);
  if (!before) return;
  unfaded.delete(material);
  stopFade(material);
  material.albedoColor.w = before.opacity;
  material.edgeLight.copy(before.edges);
  material.blend = before.blend;
}

/** Changes what the body of a model looks like. Materials are shared by all who wear the same skin. */
export const bodyLooks = {
  /** `isOwn`: the player's, which it still has to see. */
  fade(model: Node3D | undefined, on: boolean, isOwn: boolean): void {
    const body = bodyOf(model);
    if (!body) return;
    const material = body.renderer.sharedMaterial;
    const { opacity, edges } = beginFade(material);
    const { x, y, z } = on && isOwn ? OWN_EDGES : edges;
    matchTweens.to(material.edgeLight, { x, y, z }, FADE_TIME);
    if (on) {
      faint.set(body, isOwn ? OWN_EDGES : undefined);
      matchTweens.to(material.albedoColor, { w: FADED }, FADE_TIME);
    } else {
      faint.delete(body);
      matchTweens.to(material.albedoColor, { w: opacity }, FADE_TIME, { onDone: () => endFade(material) });
    }
  },

  /** Lit up for a moment. */
  strike(model: Node3D | undefined): void {
    const material = bodyOf(model)?.renderer.sharedMaterial;
    if (!material || unstruck.has(material)) return;
    const { emission, edgeLight } = material;
    unstruck.set(material, { all: emission.clone(), edges: edgeLight.clone() });
    emission.addScalar(WHITE.all);
    edgeLight.setScalar(WHITE.edges);
    matchTimer.once(WHITE_TIME, material, endWhite, [material]);
  },

  /** What the player hunts shines at its edges, until the model goes back. */
  gild(model: Node3D | undefined): void {
    const body = bodyOf(model);
    if (!body) return;
    const { edgeLight } = ownLook(body);
    if (!ungilded.has(ownLook(body))) ungilded.set(ownLook(body), edgeLight.clone());
    edgeLight.copy(PREY_EDGES);
  },

  /** At once as it came from its file, for a model that goes back to where it came from. */
  reset(model: Node3D): void {
    const body = bodyOf(model);
    if (!body) return;
    faint.delete(body);
    unstruck.forEach((_, material) => endWhite(material));
    put(body, ownLook(body));
    const own = body.renderer.sharedMaterial;
    endFade(own);
    own.edgeLight.copy(ungilded.get(own) ?? own.edgeLight);
    body.active = true;
  },

  /** Nothing changes when the model has no look of this kind; its own it always has. */
  wear(model: Node3D | undefined, name: string, kind: MaterialKind): void {
    const body = bodyOf(model);
    const look = modelMaterialSets.get(name)?.[kind] ?? (body && kind === "DefaultMat" ? ownLook(body) : undefined);
    if (look && body) put(body, look);
  },

  wearStealth(model: Node3D | undefined, name: string): void {
    const body = bodyOf(model);
    if (body) put(body, stealthOf(modelMaterialSets.get(name)?.DefaultMat ?? ownLook(body)));
  },

  show(model: Node3D | undefined, visible: boolean): void {
    const body = bodyOf(model);
    if (body) body.active = visible;
  },

  /**
   * A file among the characters' textures, for this body alone. Until it is loaded the body keeps the one it has.
   */
  setTexture(model: Node3D | undefined, file: string): void {
    const texture = loader.get<Texture3D>(skinUrl(file));
    const body = bodyOf(model);
    if (texture && body) put(body, dressedIn(texture, body.renderer.sharedMaterial));
  },
};
