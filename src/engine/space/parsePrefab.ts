import {
  type AnimationClip,
  type BufferGeometry,
  Material,
  Mesh,
  type Object3D,
  PropertyBinding,
  Texture,
} from "three";
import { type GLTF, type GLTFLoaderPlugin, GLTFLoader } from "three/examples/jsm/loaders/GLTFLoader.js";
import type { ClipMarks } from "./ClipMarks.ts";
import { lookOf } from "./lookOf.ts";
import type { Material3D } from "./Material3D.ts";
import type { Prefab } from "./Prefab.ts";
import { unpackLists } from "./unpackLists.ts";

/** Where there is no screen, pictures stay empty. */
const emptyPictures = (): GLTFLoaderPlugin => ({ name: "empty pictures", loadTexture: async () => new Texture() });

/**
 * The library changes names that occur twice, even a node's that is called like a mesh. Clips of other files find
 * their bones by name, so the nodes get theirs back.
 */
function restoreNames({ scene, animations, parser }: GLTF): void {
  const used = new Set<string>();
  const renamed = new Map<string, string>();
  scene.traverse((object) => {
    const index = parser.associations.get(object)?.nodes;
    object.userData.isPart = index === undefined && object !== scene;
    if (index === undefined) return;
    const name = PropertyBinding.sanitizeNodeName(String(object.userData.name ?? ""));
    renamed.set(object.name, used.has(name) ? `${name}_${index}` : name);
    used.add(name);
    object.name = renamed.get(object.name)!;
  });
  for (const track of animations.flatMap((clip: AnimationClip) => clip.tracks)) {
    const dot = track.name.indexOf(".");
    track.name = (renamed.get(track.name.slice(0, dot)) ?? "") + track.name.slice(dot);
  }
}

function collectLooks(root: Object3D): Map<string, Material3D> {
  const looks = new Map<string, Material3D>();
  root.traverse((object) => {
    const { material } = object as Mesh;
    if (material instanceof Material && !looks.has(material.uuid)) looks.set(material.uuid, lookOf(material));
  });
  return looks;
}

/**
 * Nodes with the same mesh are drawn at once, and with them whatever else wears their look: the library would prepare a look anew
 * each time that it goes from many things to a single one, several times in a picture.
 */
function markShared(root: Object3D): void {
  const meshes = new Set<BufferGeometry>();
  const looks = new Set<Mesh["material"]>();
  const each = (visit: (mesh: Mesh) => void) => root.traverse((object) => object instanceof Mesh && visit(object));
  each(({ geometry, material }) => {
    if (meshes.has(geometry)) looks.add(material);
    meshes.add(geometry);
  });
  each(({ geometry, material }) => {
    if (looks.has(material)) geometry.userData.isShared = true;
  });
}

/** Reads a glTF binary, in Node and in the browser. Fails when the bytes are none. */
export async function parsePrefab(bytes: ArrayBuffer): Promise<Prefab> {
  const reader = new GLTFLoader().register(unpackLists);
  if (typeof document === "undefined") reader.register(emptyPictures);
  const file = await reader.parseAsync(bytes, "");
  restoreNames(file);
  markShared(file.scene);
  const { clips, ...extras } = file.scene.userData;
  return {
    root: file.scene,
    clips: file.animations,
    marks: (clips ?? {}) as Record<string, ClipMarks>,
    materials: collectLooks(file.scene),
    extras,
  };
}
