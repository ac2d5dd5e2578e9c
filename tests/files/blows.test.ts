import { readFile } from "node:fs/promises";
import { expect, test } from "vitest";
import type { SwingSettings } from "../../src/engine/space/SwingSettings.ts";
import { sectorOf } from "../../content/effects/sectorOf.ts";

interface GltfNode {
  translation?: [number, number, number];
  rotation?: [number, number, number, number];
  extras?: { swing?: SwingSettings };
}

/** Visible reach of a blow in metres. */
async function reachOf(effect: string): Promise<number> {
  const bytes = await readFile(`public/scene/Conventional/${effect}.lh`);
  const { nodes } = JSON.parse(bytes.subarray(20, 20 + bytes.readUInt32LE(12)).toString()) as { nodes: GltfNode[] };
  return Math.max(
    ...nodes.map(({ translation = [0, 0, 0], rotation: [x, y] = [0, 0], extras }) => {
      const level = 1 - 2 * (x * x + y * y);
      return extras?.swing ? translation[2] + extras.swing.radius * level : 0;
    }),
  );
}

// If this fails after a change of a reach in the tables, make the effects anew: `npm run content -- effects`.
test.each([200101, 200201, 200301, 200501, 200801, 300101, 300301, 300401, 300501, 300801])(
  "the effect of blow %i ends within its reach",
  async (skill) => {
    const reach = await reachOf(`r_${String(skill).slice(0, 4)}_attack_01`);
    expect(reach).toBeGreaterThan(0.8);
    expect(reach).toBeLessThan(sectorOf(skill).reach);
  },
);
