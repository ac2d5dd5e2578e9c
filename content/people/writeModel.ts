import type { Node, Skin as Joints } from "@gltf-transform/core";
import { type AirLight, addAirLights } from "../gltf/addAirLights.ts";
import { dimmed } from "../gltf/dimmed.ts";
import type { MeshBuilder } from "../gltf/MeshBuilder.ts";
import { ModelFile, type Track } from "../gltf/ModelFile.ts";
import type { ClipPlan } from "./motion/ClipPlan.ts";
import { bakeClip } from "./motion/bakeClip.ts";
import { turnKeys } from "./motion/turnKeys.ts";
import type { Rig } from "./rig/Rig.ts";

/** Points that the game looks up, with the bone each hangs on and its place in the bone's own space. */
export type Marks = Readonly<Record<string, { bone: string; at: readonly [number, number, number] }>>;

/** Puts the skeleton below `parent`; the returned nodes are in the order of the rig's bones. */
export function addSkeleton(file: ModelFile, rig: Rig, parent: Node, size: number): Node[] {
  const nodes: Node[] = [];
  for (const bone of rig.bones) {
    const above = bone.parent ? nodes[rig.bones.indexOf(bone.parent)] : parent;
    const position = bone.parent ? bone.at.clone().sub(bone.parent.at) : bone.at;
    nodes.push(file.node(bone.name, above, { position: position.toArray(), scale: bone.parent ? 1 : size }));
  }
  return nodes;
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

/** How something that hunts is seen in the dark. Colours are "#rrggbb". */
export interface Aura {
  /** Catches on its edges. */
  edge: string;
  /** The small lamp that a catcher carries along. */
  lamp?: string;
}

/** A lamp near the floor goes ahead: it reddens doorways before its bearer comes, and shines up into the face. Metres. */
const LAMP = { height: 0.3, ahead: 1, intensity: 0.58, range: 8, decay: 1 };
/** The air before a hunter's face shines, but only for who is far away: there its eyes are all that is seen. Metres. */
const GAZE = { at: [0, 0.16, 0.14], radii: [0.5, 0.14], strength: 0.17, from: 4 } as const;
/** Creatures have no lamp whose colour it could take, only the darker one of their edges. */
const CREATURE_GAZE = 0.5;
/** A dim haze behind a catcher, in which its shape is seen from afar; `below` the head. Metres. */
const HAZE = { below: 0.6, radius: 2, strength: 0.38, from: 5 };

/** Leather and sweat: those who hunt are never quite dry. */
const ROUGH = { hunter: 0.74, other: 0.8 };

export interface Model {
  name: string;
  rig: Rig;
  size: number;
  mesh: MeshBuilder;
  picture: Uint8Array;
  /** What shines in the dark, laid out like the picture. */
  glowPicture?: Uint8Array;
  aura?: Aura;
  marks: Marks;
  /** Address of the file whose clips it shares. */
  clipsFrom: string;
  clips?: readonly ClipPlan[];
}

/** What shines of a hunter in the air, seen from its head. */
function airRound({ edge, lamp }: Aura): AirLight[] {
  const eyes = GAZE.radii.map((radius): AirLight => ({ from: GAZE.at, radius, colour: lamp ? dimmed(lamp, GAZE.strength) : dimmed(edge, CREATURE_GAZE), unseenWithin: GAZE.from }));
  if (!lamp) return eyes;
  const { below, radius, strength, from } = HAZE;
  return [...eyes, { from: [0, -below, 0], radius, colour: dimmed(lamp, strength), unseenWithin: from, behind: true }];
}

/** The model's first child is its root; below that stand the skeleton, the body and the holder of effects, in this order. */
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
  const look = { picture, roughness: aura ? ROUGH.hunter : ROUGH.other, ...(glowPicture && { glowPicture, glow: [1, 1, 1] as const }), ...(aura && { extras: { edgeLight: aura.edge } }) };
  const body = file.skinnedMesh(file.node("body", root), mesh, file.material(name, look), joints);
  if (aura?.lamp) {
    // Below the body, so that it goes out with it.
    const { height, ahead, ...shine } = LAMP;
    file.node("lamp", body, { position: [0, height * size, ahead * size] }, { light: { kind: "point", colour: aura.lamp, ...shine } });
  }
  if (aura) addAirLights(file, file.node("gaze", bones[rig.index("Bip001 Head")]), airRound(aura));
  file.node("effects", root);
  addClips(file, rig, bones, clips);
  return file;
}
