import { readFile } from "node:fs/promises";
import { describe, expect, it, test } from "vitest";

interface GltfFile {
  scene: number;
  scenes: { nodes: number[]; extras: { clipsFrom: string; clips: Record<string, object> } }[];
  nodes: { name: string; children?: number[]; skin?: number; mesh?: number }[];
  meshes: { primitives: { indices: number; material: number }[] }[];
  accessors: { count: number }[];
  materials: { name: string }[];
}

type Row = Record<string, string> & { skinID?: number[]; id: number };

const table = async (name: string): Promise<Row[]> =>
  Object.values(JSON.parse(await readFile(`cfg/${name}.json`, "utf8")) as Record<string, Row>);

async function readModel(address: string): Promise<GltfFile> {
  const bytes = await readFile(`public/${address}`);
  return JSON.parse(bytes.subarray(20, 20 + bytes.readUInt32LE(12)).toString()) as GltfFile;
}

const rows = [...(await table("skinRole")), ...(await table("skinMonster"))];
const models = [...new Set(rows.map(({ model }) => model ?? ""))];

describe.each(models)("%s", async (name) => {
  const file = await readModel(`scene/Conventional/${name}.lh`);
  const [scene] = file.scenes;
  const below = (index: number | undefined): number[] => file.nodes[index ?? -1]?.children ?? [];

  it("has its parts in the order that the game expects", () => {
    expect(scene?.nodes).toHaveLength(1);
    const [root] = below(scene?.nodes[0]);
    const parts = below(root).map((index) => file.nodes[index]);
    expect(parts.map((part) => part?.name)).toEqual(["Bip001", "body", "effects"]);
    expect(parts[1]?.skin).toBeDefined();
  });

  it("has every node that the game looks up", () => {
    const names = new Set(file.nodes.map((node) => node.name));
    for (const wanted of ["sp_head", "handPoint", "chestPoint", "releasePoint", "Bip001 Head", "Bone003"]) {
      expect(names).toContain(wanted);
    }
  });

  it("has one body with one material and fewer than 7000 triangles", () => {
    const isAir = ({ material }: { material: number }): boolean => file.materials[material]?.name === "air";
    const parts = file.meshes.flatMap((mesh) => mesh.primitives).filter((part) => !isAir(part));
    expect(parts).toHaveLength(1);
    expect((file.accessors[parts[0]?.indices ?? -1]?.count ?? Infinity) / 3).toBeLessThan(7000);
  });
});

test("each model has all clips that the tables name for its character", async () => {
  const clipsOf = async (model: string): Promise<Set<string>> => {
    const own = (await readModel(`scene/Conventional/${model}.lh`)).scenes[0]?.extras;
    const shared = (await readModel(own?.clipsFrom ?? "")).scenes[0]?.extras;
    return new Set([...Object.keys(own?.clips ?? {}), ...Object.keys(shared?.clips ?? {})]);
  };
  const skills = new Map((await table("skill")).map((skill) => [skill.id, skill]));
  const missing: string[] = [];
  for (const character of [...(await table("role")), ...(await table("monster"))]) {
    for (const skin of rows.filter(({ id }) => character.skinID?.includes(id))) {
      const clips = await clipsOf(skin.model ?? "");
      const used = ["normalAttack", "skillID", "SpecialSkill", "transversionSkill", "tractionSkill", "summonSkill"]
        .flatMap((column) => (skin as unknown as Record<string, number | number[] | undefined>)[column] ?? [])
        .flatMap((id) => [
          skills.get(id)?.skillAction,
          skills.get(id)?.skillAction_Squat,
          skills.get(id)?.complementaryAction,
        ]);
      const wanted = [...used, character.moveAction, character.act_standby, character.act_rise];
      missing.push(...wanted.filter((clip) => clip && !clips.has(clip)).map((clip) => `${skin.model}: ${clip}`));
    }
  }
  expect(missing).toEqual([]);
});
