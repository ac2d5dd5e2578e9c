import { existsSync, readFileSync } from "node:fs";
import { expect, it, vi } from "vitest";
import { AtlasPath } from "../src/core/AtlasPath.ts";
import { CfgPath } from "../src/core/CfgPath.ts";
import { addressAccessors } from "../src/core/config/addressAccessors.ts";
import { tableStore } from "../src/core/config/tableStore.ts";
import { Folder } from "../src/core/Folder.ts";
import type { Atlas } from "../src/engine/stage/pictures.ts";

type Row = Record<string, string | string[] | number>;
const read = <T>(file: string): T => JSON.parse(readFileSync(file, "utf8")) as T;

const sizes = read<Record<string, [number, number]>>("public/res/pictures.json");
const frames = new Map(
  Object.values(AtlasPath).flatMap((path) =>
    read<Atlas>(`public/${path}`).pages.flatMap(({ frames }) => Object.entries(frames)),
  ),
);
const isThere = (path: string): boolean => frames.has(path) || existsSync(`public/${path}`);

/** Folder → table fields that name pictures in it. */
const PICTURE_FIELDS: Record<string, readonly string[]> = {
  [Folder.commercializeIV]: [
    "badge.badgeIcon",
    "mastery.leveIcon",
    "dailySign.alonePossessIcon",
    "goods.gainWaySignImg",
    "divinationRoleDebris.calendarIcon",
    "divinationRoleDebris.imprintIcon",
  ],
  [Folder.icons]: ["buff.icon", "prop.icon", "skill.skillIcon", "monster.skillIcon"],
  [Folder.goods]: ["role.orientIcon", "role.propertyIcon_orientation"],
  [Folder.headIcons]: [
    "role.choiceIcon",
    "monster.choiceIcon",
    "skinRole.headIconGameing",
    "skinRole.headIconMapping",
    "skinRole.countIcon",
    "skinMonster.headIconGameing",
    "skinMonster.headIconMapping",
    "skinMonster.countIcon",
  ],
  [Folder.skinIcons]: [
    "role.roleCardImg",
    "role.roleCardYellowName",
    "role.roleCardRedName",
    "monster.roleCardImg",
    "monster.roleCardYellowName",
    "monster.roleCardRedName",
    "skinRole.verticalDrawing",
    "skinMonster.verticalDrawing",
    "divinationRoleDebris.roleBrand",
  ],
};

it("has a file and a size for each picture", () => {
  expect(Object.keys(sizes).filter((path) => !isThere(path))).toEqual([]);
  expect([...frames.keys()].filter((path) => !(path in sizes))).toEqual([]);
});

it.each(Object.entries(PICTURE_FIELDS))("has the pictures that tables name in %s", (folder, fields) => {
  const paths = fields.flatMap((place) => {
    const [table, field] = place.split(".");
    return Object.values(read<Record<string, Row>>(`cfg/${table}.json`))
      .flatMap((row) => (row[field] || []) as string | string[])
      .map((name) => folder + name);
  });
  expect(paths.length).toBeGreaterThan(20);
  expect(paths.filter((path) => !(path in sizes))).toEqual([]);
});

it("has a picture for all goods", () => {
  const goods = read<Record<string, never>>(CfgPath.goods);
  vi.spyOn(tableStore, "getMap").mockReturnValue(goods);
  const paths = Object.keys(goods).map((id) => addressAccessors.getGoodsImageUrlById(id));
  expect(paths.filter((path) => !(path in sizes))).toEqual([]);
});

it("has the pictures that the code names", () => {
  const sources = import.meta.glob<string>(["../src/**/*.ts", "!../src/**/*.test.ts"], {
    eager: true,
    query: "?raw",
    import: "default",
  });
  const folders = Object.entries(Folder).map(([name, folder]) => [`\${Folder.${name}}`, folder] as const);
  const named = Object.values(sources).flatMap((source) => {
    const code = source.replaceAll(/^ *\*.*$/gm, "");
    const text = folders.reduce((before, [name, folder]) => before.replaceAll(name, folder), code);
    return Array.from(text.matchAll(/["'`]([a-zA-Z]+\/[\w+.-]+\.(?:png|jpg))["'`]/g), ([, path]) => path);
  });
  expect(named.length).toBeGreaterThan(300);
  expect([...new Set(named)].filter((path) => !(path in sizes))).toEqual([]);
});
