import { createHash } from "node:crypto";
import { readdir, readFile } from "node:fs/promises";
import type { Mesh } from "three";
import { expect, test } from "vitest";
import { packLists } from "../scripts/packLists.ts";
import { parsePrefab } from "../src/engine/space/parsePrefab.ts";

const FOLDER = "public/scene/Conventional";

/** Stands for all that a file's bodies consist of. */
async function bodiesOf(file: Buffer): Promise<string> {
  const { root } = await parsePrefab(Uint8Array.from(file).buffer);
  const hash = createHash("sha256");
  root.traverse((object) => {
    const { geometry } = object as Mesh;
    if (!geometry) return;
    for (const list of [geometry.index, ...Object.values(geometry.attributes)]) if (list) hash.update(list.array as Uint8Array);
  });
  return hash.digest("hex");
}

test("models reach players with the very bodies that were made", async () => {
  const models = (await readdir(FOLDER)).filter((name) => /\.l[hs]$/.test(name));
  expect(models.length).toBeGreaterThan(100);
  for (const name of models) {
    const file = await readFile(`${FOLDER}/${name}`);
    expect(await bodiesOf(packLists(file)), name).toBe(await bodiesOf(file));
  }
});
