import type { Node, Skin as Joints } from "@gltf-transform/core";
import { Euler, MathUtils, type Quaternion } from "three";
import { type AirLight, addAirLights } from "../gltf/addAirLights.ts";
import { dimmed } from "../gltf/dimmed.ts";
import type { MeshBuilder, Point } from "../gltf/MeshBuilder.ts";
import { ModelFile, type Track } from "../gltf/ModelFile.ts";
import type { ClipPlan } from "./motion/ClipPlan.ts";
import { bakeClip } from "./motion/bakeClip.ts";
import type { Rig } from "./rig/Rig.ts";

/** Named nodes that the game looks up: their bone, and their position in the bone's space. */
export type Marks = Readonly<Record<string, { bone: string; at: readonly [number, number, number] }>>;

/** Adds the skeleton below `parent` and returns its nodes in the order of the rig's bones. */
export function addSkeleton(file: ModelFile, rig: Rig, parent: Node, size: number): Node[] {
  const nodes: Node[] = [];
  for (const bone of rig.bones) {
    const above = bone.parent ? nodes[rig.bones.indexOf(bone.parent)] : parent;
    const position = bone.parent ? bone.at.clone().sub(bone.parent.at) : bone.at;
    nodes.push(file.node(bone.name, above, { position: position.toArray(), scale: bone.parent ? 1 : size }));
  }
  return nodes;
}

/** Converts keyframes from quaternions to Euler degrees in the order YXZ. */
function turnKeys(keys: readonly (readonly [time: number, turn: Quaternion])[]): (readonly [number, Point])[] {
  return keys.map(([time, turn]) => {
    const { x, y, z } = new Euler().setFromQuaternion(turn, "YXZ");
    return [time, [MathUtils.radToDeg(x), MathUtils.radToDeg(y), MathUtils.radToDeg(z)]];
  });
}

export function addClips(file: ModelFile, rig: Rig, nodes: readonly Node[], plans: readonly ClipPlan[]): void {
  for (const plan of plans) {
    const tracks = bakeClip(rig, plan).flatMap(({ bone, turns, moves }): Track[] => {
      const node = nodes[rig.index(bone)];
      if (!node) return [];
      const turning: Track = { node, path: "rotation", keys: turnKeys(turns) };
      return moves ? [turning, { node, path: "position", keys: moves.map(([time, at]) => [time, at.toArray()]) }] : [turning];
    });
    const { loop = false, events, habit, leadIn } = plan;
    const marks = { loop, ...(events && { events }), ...(habit && { habit }), ...(leadIn && { leadIn }) };
    for (const name of [plan.name, ...(plan.alsoAs ?? [])]) file.clip(name, tracks, marks);
  }
}

/** Colours of a hunter's glow, "#rrggbb". */
export interface Aura {
  /** Rim light. */
  edge: string;
  /** The lamp that hunters carry; creatures have none. */
  lamp?: string;
}

/**
 * A lamp near the floor ahead of a hunter, in metres. It announces the hunter by red light on doorways, and lights the
 * face from below.
 */
const LAMP_SETTINGS = { height: 0.3, ahead: 1, intensity: 0.58, range: 8, decay: 1 };
/**
 * The glow before a hunter's face, in metres. It is invisible from less than `from`, and makes the eyes visible from
 * afar.
 */
const GAZE_SETTINGS = { at: [0, 0.16, 0.14], radii: [0.5, 0.14], strength: 0.17, from: 4 } as const;
/** Brightness of the glow for creatures, which takes the darker colour of their rim light. */
const CREATURE_GLOW = 0.5;
/** A dim haze behind a hunter, which shows its outline from afar. `below`: distance below the head. Metres. */
const HAZE_SETTINGS = { below: 0.6, radius: 2, strength: 0.38, from: 5 };

/** Roughness of the surface. Hunters look slightly wet. */
const ROUGHNESS = { hunter: 0.74, other: 0.8 };

export interface Model {
  name: string;
  rig: Rig;
  size: number;
  mesh: MeshBuilder;
  picture: Uint8Array;
  /** Picture of the emitted light, with the layout of `picture`. */
  glowPicture?: Uint8Array;
  aura?: Aura;
  marks: Marks;
  /** URL of the file whose clips the model shares. */
  clipsFrom: string;
  clips?: readonly ClipPlan[];
}

/** Air lights of a hunter, relative to its head. */
function airLightsOf({ edge, lamp }: Aura): AirLight[] {
  const eyes = GAZE_SETTINGS.radii.map((radius): AirLight => ({ from: GAZE_SETTINGS.at, radius, colour: lamp ? dimmed(lamp, GAZE_SETTINGS.strength) : dimmed(edge, CREATURE_GLOW), unseenWithin: GAZE_SETTINGS.from }));
  if (!lamp) return eyes;
  const { below, radius, strength, from } = HAZE_SETTINGS;
  return [...eyes, { from: [0, -below, 0], radius, colour: dimmed(lamp, strength), unseenWithin: from, behind: true }];
}

/**
 * Builds a character's file. The first child of the model is its root; below that are the skeleton, the body and the
 * node for effects, in this order.
 */
export function makeModelFile(model: Model): ModelFile {
  const { name, rig, size, mesh, picture, glowPicture, aura, marks, clipsFrom, clips = [] } = model;
  const file = new ModelFile().extras({ clipsFrom });
  const root = file.node("root", file.node(name));
  const bones = addSkeleton(file, rig, root, size);
  for (const [mark, { bone, at }] of Object.entries(marks)) {
    file.node(mark, bones[rig.index(bone)], { position: at });
  }
  const joints: Joints = file.skin(bones);
  mesh.positions.forEach((value, i) => {
    mesh.positions[i] = value * size;
  });
  const look = { picture, roughness: aura ? ROUGHNESS.hunter : ROUGHNESS.other, ...(glowPicture && { glowPicture, glow: [1, 1, 1] as const }), ...(aura && { extras: { edgeLight: aura.edge } }) };
  const body = file.skinnedMesh(file.node("body", root), mesh, file.material(name, look), joints);
  if (aura?.lamp) {
    // Below the body, so that it is hidden with it.
    const { height, ahead, ...shine } = LAMP_SETTINGS;
    file.node("lamp", body, { position: [0, height * size, ahead * size] }, { light: { kind: "point", colour: aura.lamp, ...shine } });
  }
  if (aura) addAirLights(file, file.node("gaze", bones[rig.index("Bip001 Head")]), airLightsOf(aura));
  file.node("effects", root);
  addClips(file, rig, bones, clips);
  return file;
}
