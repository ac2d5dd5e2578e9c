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
import { convertMaterial } from "./convertMaterial.ts";
import type { Material3D } from "./Material3D.ts";
import type { Prefab } from "./Prefab.ts";
import { decodeMeshes } from "./decodeMeshes.ts";

/** Without a screen textures stay empty. */
const emptyTextures = (): GLTFLoaderPlugin => ({ name: "empty pictures", loadTexture: async () => new Texture() });

/** Restores the names of nodes, which the library makes unique: clips of other files find bones by name. */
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
  const materials = new Map<string, Material3D>();
  root.traverse((object) => {
    const { material } = object as Mesh;
    if (material instanceof Material && !materials.has(material.uuid))
      materials.set(material.uuid, convertMaterial(material));
  });
  return materials;
}

/** Marks meshes for drawing as instances: those that share a geometry, and all with the material of such a mesh. */
function markShared(root: Object3D): void {
  const meshes = new Set<BufferGeometry>();
  const materials = new Set<Mesh["material"]>();
  const each = (visit: (mesh: Mesh) => void) => root.traverse((object) => object instanceof Mesh && visit(object));
  each(({ geometry, material }) => {
    if (meshes.has(geometry)) materials.add(material);
    meshes.add(geometry);
  });
  each(({ geometry, material }) => {
    if (materials.has(material)) geometry.userData.isShared = true;
  });
}

/** Reads a glTF binary, in Node or a browser. Rejects other data. */
export async function parsePrefab(bytes: ArrayBuffer): Promise<Prefab> {
  const reader = new GLTFLoader().register(decodeMeshes);
  if (typeof document === "undefined") reader.register(emptyTextures);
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
