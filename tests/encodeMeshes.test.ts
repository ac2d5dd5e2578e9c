import { createHash } from "node:crypto";
import { readdir, readFile } from "node:fs/promises";
import type { Mesh } from "three";
import { expect, test } from "vitest";
import { encodeMeshes } from "../scripts/encodeMeshes.ts";
import { parsePrefab } from "../src/engine/space/parsePrefab.ts";

const FOLDER = "public/scene/Conventional";

/** Hash of all meshes in a file. */
async function hashMeshes(file: Buffer): Promise<string> {
  const { root } = await parsePrefab(Uint8Array.from(file).buffer);
  const hash = createHash("sha256");
  root.traverse((object) => {
    const { geometry } = object as Mesh;
    if (!geometry) return;
    for (const list of [geometry.index, ...Object.values(geometry.attributes)])
      if (list) hash.update(list.array as Uint8Array);
  });
  return hash.digest("hex");
}

test("encoding changes no mesh of any model", async () => {
  const models = (await readdir(FOLDER)).filter((name) => /\.l[hs]$/.test(name));
  expect(models.length).toBeGreaterThan(100);
  for (const name of models) {
    const file = await readFile(`${FOLDER}/${name}`);
    expect(await hashMeshes(encodeMeshes(file)), name).toBe(await hashMeshes(file));
  }
});
