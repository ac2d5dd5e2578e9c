import { beforeAll, expect, test } from "vitest";
import { CfgPath } from "../core/CfgPath.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { loader } from "../engine/device/loader.ts";
import { readFilesFromDisk } from "../engine/node/readFilesFromDisk.ts";
import { areas } from "./areas.ts";
import { rowsWithoutClass } from "./rowsWithoutClass.ts";
import { SkillClassRegistry } from "./SkillClassRegistry.ts";

const kinds = ["actions", "reactions", "buffs"] as const;

beforeAll(async () => {
  readFilesFromDisk();
  await loader.load(Object.values(CfgPath).map((url) => ({ url, type: "json" })));
  ConfigMgr.instance.init();
  SkillClassRegistry.instance.init();
});

test.each(kinds)("no two areas bring %s for the same id", (kind) => {
  const ids = areas.flatMap((area) => Object.keys(area[kind] ?? {}));
  expect(ids.filter((id, place) => ids.indexOf(id) !== place)).toEqual([]);
});

test("every skill that somebody holds, and every buff that somebody gives, has a class or is marked as still to come", () => {
  const toCome = areas.flatMap((area) => kinds.flatMap((kind) => Object.entries(area[kind] ?? {}).filter(([, type]) => !type)));
  const ids = new Set(toCome.map(([id]) => id));
  expect(rowsWithoutClass().filter((fault) => !ids.has(fault.split(" ").at(-1)!))).toEqual([]);
});
