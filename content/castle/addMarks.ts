import { MeshBuilder } from "../gltf/MeshBuilder.ts";
import type { ModelFile } from "../gltf/ModelFile.ts";
import type { StandingPiece, Zone } from "./Zone.ts";

/** Adds the marks of all rooms as one body: they are few and small. */
export function addMarks(file: ModelFile, zones: readonly Zone[], picture: Uint8Array, below: Parameters<ModelFile["node"]>[1]): void {
  const all = new MeshBuilder();
  const pieces: StandingPiece[] = [];
  for (const { marks, shades } of zones) {
    for (const [first, ...rest] of shades) pieces.push([all.indices.length + first, ...rest]);
    all.join(marks);
  }
  file.compactMesh(file.node("marks", below, {}, { pieces }), all, file.material("marks", { picture, alpha: "blend", extras: { light: "baked" } }));
}
