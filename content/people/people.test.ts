import { readFile } from "node:fs/promises";
import { describe, expect, it, test } from "vitest";
import { hiderRun, HIDER_MOVING } from "./clips/hiderMoving.ts";
import { monsterWalk } from "./clips/monsterClips.ts";
import { PUPPET } from "./clips/puppet.ts";
import type { ClipPlan } from "./motion/ClipPlan.ts";
import { solvePose } from "./motion/solvePose.ts";
import { HIDER, MONSTER } from "./rig/builds.ts";
import { makeRig } from "./rig/makeRig.ts";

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

  it("stands in the order in which the game looks for its parts", () => {
    expect(scene?.nodes).toHaveLength(1);
    const [root] = below(scene?.nodes[0]);
    const parts = below(root).map((index) => file.nodes[index]);
    expect(parts.map((part) => part?.name)).toEqual(["Bip001", "body", "effects"]);
    expect(parts[1]?.skin).toBeDefined();
  });

  it("has every node that is looked up", () => {
    const names = new Set(file.nodes.map((node) => node.name));
    for (const wanted of ["sp_head", "handPoint", "chestPoint", "releasePoint", "Bip001 Head", "Bone003"]) {
      expect(names).toContain(wanted);
    }
  });

  it("is one body of one material and fewer than 7000 triangles", () => {
    const isAir = ({ material }: { material: number }): boolean => file.materials[material]?.name === "air";
    const parts = file.meshes.flatMap((mesh) => mesh.primitives).filter((part) => !isAir(part));
    expect(parts).toHaveLength(1);
    expect((file.accessors[parts[0]?.indices ?? -1]?.count ?? Infinity) / 3).toBeLessThan(7000);
  });
});

test("every clip that a table names can be played by those who need it", async () => {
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
        .flatMap((id) => [skills.get(id)?.skillAction, skills.get(id)?.skillAction_Squat, skills.get(id)?.complementaryAction]);
      const wanted = [...used, character.moveAction, character.act_standby, character.act_rise];
      missing.push(...wanted.filter((clip) => clip && !clips.has(clip)).map((clip) => `${skin.model}: ${clip}`));
    }
  }
  expect(missing).toEqual([]);
});

const named = (clips: readonly ClipPlan[], name: string): ClipPlan => {
  const found = clips.find((clip) => clip.name === name);
  if (!found) throw new Error(name);
  return found;
};

test.each([
  ["a hider's run", HIDER, hiderRun(1), 3.88, 1],
  ["a small hider's run", HIDER, hiderRun(0.9), 3.88, 0.9],
  ["sneaking", HIDER, named(HIDER_MOVING, "walk_squat"), 1.34, 1],
  ["a puppet's walk", HIDER, named(PUPPET, "puppet_walk"), 3.29, 1],
  ["a catcher's chase", MONSTER, monsterWalk(1), 3, 1],
  ["a creature's chase", MONSTER, monsterWalk(0.66, { period: 0.9 }), 3, 0.66],
])("feet stay where they are put: %s", (_, build, clip, speed, size) => {
  const rig = makeRig(build);
  const length = clip.length / 1000;
  const ball = (time: number): { y: number; z: number } => {
    const foot = solvePose(rig, clip.poseAt(time)).get("Bip001 L Toe0");
    return { y: (foot?.at.y ?? 0) * size, z: (foot?.at.z ?? 0) * size };
  };
  // From the moment that the sole is down until the heel lifts: a quarter to nine tenths of the contact.
  const [from, to] = [length * 0.07, length * 0.2];
  const [start, end] = [ball(from), ball(to)];
  expect((start.z - end.z) / (to - from) / speed).toBeCloseTo(1, 1);
  expect(Math.abs(start.y - end.y)).toBeLessThan(0.03);
});
