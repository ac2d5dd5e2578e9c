import { MeshBuilder } from "../gltf/MeshBuilder.ts";
import type { ModelFile } from "../gltf/ModelFile.ts";
import type { Zone } from "./Zone.ts";

/** Adds the marks of all rooms as one body: they are few and small. */
export function addMarks(file: ModelFile, zones: readonly Zone[], picture: Uint8Array, below: Parameters<ModelFile["node"]>[1]): void {
  const all = new MeshBuilder();
  for (const { marks } of zones) all.join(marks);
  file.compactMesh(file.node("marks", below), all, file.material("marks", { picture, alpha: "blend", extras: { light: "baked" } }));
}
