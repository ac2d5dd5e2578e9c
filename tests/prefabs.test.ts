import { readFile } from "node:fs/promises";
import { beforeAll, describe, expect, it } from "vitest";
import { CfgPath } from "../src/core/CfgPath.ts";
import { EffectPath } from "../src/core/EffectPath.ts";
import { ExtraPrefabPath } from "../src/core/ExtraPrefabPath.ts";
import { FootprintPath } from "../src/core/FootprintPath.ts";
import { LevelPrefabPath } from "../src/core/LevelPrefabPath.ts";
import { ScenePrefabPath } from "../src/core/ScenePrefabPath.ts";
import type { PropRow } from "../src/core/tables/prop.ts";
import { loader } from "../src/engine/device/loader.ts";
import { Animator3D } from "../src/engine/space/Animator3D.ts";
import { Camera3D } from "../src/engine/space/Camera3D.ts";
import type { Node3D } from "../src/engine/space/Node3D.ts";
import { prefabs } from "../src/engine/space/prefabs.ts";

const paths = Object.values({
  ...EffectPath,
  ...LevelPrefabPath,
  ...FootprintPath,
  ...ScenePrefabPath,
  ...ExtraPrefabPath,
});

const find = (prefab: Node3D, path: string): Node3D | undefined =>
  path
    .split("/")
    .reduce<Node3D | undefined>((node, name) => node?.children.find((child) => child.name === name), prefab);

beforeAll(async () => {
  loader.source = async (url) => new Uint8Array(await readFile(`public/${url}`)).buffer;
  await loader.load(paths.map((url) => ({ url, type: "prefab" })));
});

describe("prefabs", () => {
  it("exist for every path", () => {
    expect(paths.filter((url) => !loader.isLoaded(url))).toEqual([]);
  });

  it("are loaded before a match if a skill, bullet or buff names them", async () => {
    const fields =
      /"(?:releaseEffect|performEffect|hitEffect|bulletSpecialEffects|specialEffects|buffStartEffect|buffEndEffect)": "([^"]+)"/g;
    const tables = await Promise.all(["skill", "bullet", "buff"].map((name) => readFile(`cfg/${name}.json`, "utf8")));
    const shown = new Set(
      tables.flatMap((table) => [...table.matchAll(fields)].map(([, name]) => `scene/Conventional/${name}.lh`)),
    );
    expect(shown.size).toBeGreaterThan(40);
    expect([...shown].filter((path) => !paths.includes(path))).toEqual([]);
  });

  it("exist for every prop, since fallen hiders drop theirs", async () => {
    const rows = JSON.parse(await readFile(CfgPath.prop, "utf8")) as Record<string, PropRow>;
    const models = Object.values(rows).flatMap(({ id, skillID, model }) => (skillID ? [model ?? `prop${id}`] : []));
    expect(models.length).toBeGreaterThan(10);
    expect(models.filter((name) => !(name in EffectPath))).toEqual([]);
  });

  it.each([
    [
      LevelPrefabPath.crystal4,
      [
        "crystal_body/crystal_body08",
        "crystal_parts/crystal_parts04/spark",
        "ef_crystal_body/stand/crystal_body_smoke",
      ],
    ],
    [LevelPrefabPath.start_shot, ["role_01", "role_04", "cam_slot/camera"]],
    [LevelPrefabPath.bossborn_ani, ["camera", "slot", "wind_glow/wind5"]],
    [EffectPath.roleCamera, ["camera/mask", "camera/invisible/Mask", "camera/perceive", "camera/screen/board"]],
  ])("include all nodes that the game looks up: %s", (url, nodes) => {
    const prefab = prefabs.instantiate(url);
    expect(nodes.filter((path) => !prefab || !find(prefab, path))).toEqual([]);
  });

  it("have clips for each part of a machine", () => {
    const machine = prefabs.instantiate(LevelPrefabPath.crystal1);
    const clips = machine && find(machine, "crystal_parts/crystal_parts02")?.getComponent(Animator3D)?.clipNames;
    expect(clips).toEqual(expect.arrayContaining(["stand", "press", "attack02"]));
  });

  it("show the four characters of the first choice, with camera clips for each", () => {
    const scene = prefabs.instantiate(ScenePrefabPath.scene);
    const characters = scene?.children
      .slice(0, 4)
      .map((group) => group.children[0]?.children[0]?.getComponent(Animator3D)?.clipNames);
    expect(characters).toHaveLength(4);
    for (const clips of characters ?? []) expect(clips).toContain("stand");
    const slot = scene?.findByName("camera_slot");
    expect(slot?.children[0]).toBeInstanceOf(Camera3D);
    expect(slot?.parent?.getComponent(Animator3D)?.clipNames).toEqual([
      "texie0",
      "texie1",
      "texie2",
      "texie3",
      "texie4",
    ]);
  });
});
