import type { Mesh } from "three";
import { assign } from "../base/assign.ts";
import { reportError } from "../base/reportError.ts";
import { type FileReader, loader } from "../device/loader.ts";
import type { Node3D } from "./Node3D.ts";
import type { NodeExtras } from "./NodeExtras.ts";
import type { Prefab } from "./Prefab.ts";
import { Scene3D } from "./Scene3D.ts";
import type { SceneGrade } from "./SceneGrade.ts";
import { Texture3D } from "./Texture3D.ts";
import { Vector3 } from "./Vector3.ts";
import { copyNodes, copyPrefab } from "./copyPrefab.ts";
import { fittingClips } from "./fittingClips.ts";
import { hexColour } from "./hexColour.ts";
import { parsePrefab } from "./parsePrefab.ts";

/** Reads textures for materials. Without a screen they stay empty. */
const textureReader: FileReader = {
  async read(bytes) {
    if (typeof createImageBitmap === "undefined") return new Texture3D();
    return new Texture3D(
      await createImageBitmap(new Blob([bytes]), { premultiplyAlpha: "none", colorSpaceConversion: "none" }),
    );
  },
  release: (texture) => (texture as Texture3D).dispose(),
};

/** Adds the clips of another file to a model, without tracks for missing bones. */
function shareClips(model: Prefab, from: Prefab): Prefab {
  const own = new Set(model.clips.map(({ name }) => name));
  const shared = fittingClips(
    model.root,
    from.clips.filter(({ name }) => !own.has(name)),
  );
  return { ...model, clips: [...model.clips, ...shared], marks: { ...from.marks, ...model.marks } };
}

/** Frees the graphics memory of a file. Remaining copies allocate it again when they are drawn. */
function releasePrefab(prefab: Prefab): void {
  prefab.root.traverse((object) => (object as Partial<Mesh>).geometry?.dispose());
  for (const material of prefab.materials.values()) {
    for (const texture of [material.albedoTexture, material.emissionTexture, material.reliefTexture])
      texture?.dispose();
  }
}

interface SceneExtras {
  ambient?: string;
  fog?: string;
  fogStart?: number;
  fogRange?: number;
  grade?: SceneGrade;
  beacons?: readonly (readonly [number, number, number])[];
}

const missing = new Set<string>();

function instancesIn({ root }: Prefab): string[] {
  const addresses = new Set<string>();
  root.traverse(({ userData }) => {
    const { instance } = userData as NodeExtras;
    if (instance) addresses.add(instance);
  });
  return [...addresses];
}

/** Also loads the files whose clips or nodes a model uses. */
const reader: FileReader = {
  async read(bytes) {
    const prefab = await parsePrefab(bytes);
    await Promise.all(instancesIn(prefab).map((url) => loader.loadWith({ url, type: "prefab" })));
    const url = prefab.extras.clipsFrom as string | undefined;
    if (!url || !(await loader.loadWith({ url, type: "prefab" }))) return prefab;
    return shareClips(prefab, loader.get<Prefab>(url)!);
  },
  release: (prefab) => releasePrefab(prefab as Prefab),
};
loader.setReader("prefab", reader);
loader.setReader("scene", reader);
loader.setReader("texture", textureReader);

function find(address: string): Prefab | undefined {
  const prefab = loader.get<Prefab>(address);
  if (!prefab && !missing.has(address)) {
    missing.add(address);
    reportError("prefabs", `${address} isn't loaded`);
  }
  return prefab;
}

/** Creates nodes from loaded files. */
export const prefabs = {
  /** A new copy. Undefined, and reported once, when the file isn't loaded. */
  instantiate(address: string): Node3D | undefined {
    const prefab = find(address);
    return prefab && copyPrefab(prefab);
  },

  /** A new scene with the nodes of a file. Undefined, and reported once, when it isn't loaded. */
  instantiateScene(address: string): Scene3D | undefined {
    const prefab = find(address);
    if (!prefab) return undefined;
    const scene = new Scene3D();
    const { ambient, fog, fogStart = 0, fogRange = 0, grade, beacons = [] } = prefab.extras as SceneExtras;
    if (ambient) scene.ambientColor.copy(hexColour(ambient));
    if (fog) scene.fogColor.copy(hexColour(fog));
    assign(scene, { fogStart, fogRange, grade, beacons: beacons.map((at) => new Vector3(...at)) });
    for (const node of copyNodes(prefab)) scene.addChild(node);
    return scene;
  },
};
