import { existsSync, readFileSync } from "node:fs";
import { expect, it, vi } from "vitest";
import { AtlasPath } from "../src/core/AtlasPath.ts";
import { addressAccessors } from "../src/core/config/addressAccessors.ts";
import { tableStore } from "../src/core/config/tableStore.ts";
import { CfgPath } from "../src/core/CfgPath.ts";
import { Folder } from "../src/core/Folder.ts";
import type { Atlas } from "../src/engine/stage/pictures.ts";

type Row = Record<string, string | string[] | number>;
const read = <T>(file: string): T => JSON.parse(readFileSync(file, "utf8")) as T;

const sizes = read<Record<string, [number, number]>>("public/res/pictures.json");
const frames = new Map(Object.values(AtlasPath).flatMap((path) => Object.entries(read<Atlas>(`public/${path}`).frames)));
const isThere = (path: string): boolean => frames.has(path) || existsSync(`public/${path}`);

/** Fields that name pictures, with the folder in which the screens look for them. */
const FIELDS: readonly (readonly [table: string, field: string, folder: string])[] = [
  ["badge", "badgeIcon", Folder.commercializeIV],
  ["mastery", "leveIcon", Folder.commercializeIV],
  ["dailySign", "alonePossessIcon", Folder.commercializeIV],
  ["goods", "gainWaySignImg", Folder.commercializeIV],
  ["divinationRoleDebris", "calendarIcon", Folder.commercializeIV],
  ["divinationRoleDebris", "imprintIcon", Folder.commercializeIV],
  ["divinationRoleDebris", "roleBrand", Folder.skinIcons],
  ["buff", "icon", Folder.icons],
  ["prop", "icon", Folder.icons],
  ["skill", "skillIcon", Folder.icons],
  ["monster", "skillIcon", Folder.icons],
  ["role", "orientIcon", Folder.goods],
  ["role", "propertyIcon_orientation", Folder.goods],
  ...["role", "monster"].flatMap((table) => [
    [table, "choiceIcon", Folder.headIcons] as const,
    ...["roleCardImg", "roleCardYellowName", "roleCardRedName"].map((field) => [table, field, Folder.skinIcons] as const),
  ]),
  ...["skinRole", "skinMonster"].flatMap((table) => [
    [table, "verticalDrawing", Folder.skinIcons] as const,
    ...["headIconGameing", "headIconMapping", "countIcon"].map((field) => [table, field, Folder.headIcons] as const),
  ]),
];

it("draws every picture at a known size", () => {
  expect(Object.keys(sizes).filter((path) => !isThere(path))).toEqual([]);
  expect([...frames.keys()].filter((path) => !(path in sizes))).toEqual([]);
});

it.each(FIELDS)("draws what %s names as %s", (table, field, folder) => {
  const names = Object.values(read<Record<string, Row>>(`cfg/${table}.json`)).flatMap((row) => (row[field] as string | string[]) || []);
  expect(names.map((name) => folder + name).filter((path) => !(path in sizes))).toEqual([]);
});

it("draws all goods", () => {
  const goods = read<Record<string, Row>>(CfgPath.goods);
  vi.spyOn(tableStore, "getMap").mockReturnValue(goods as never);
  const paths = Object.keys(goods).map((id) => addressAccessors.getGoodsImageUrlById(id));
  expect(paths.filter((path) => !(path in sizes))).toEqual([]);
});

it("draws what the code names", () => {
  const sources = import.meta.glob<string>(["../src/**/*.ts", "!../src/**/*.test.ts"], { eager: true, query: "?raw", import: "default" });
  const folders = Object.entries(Folder).map(([name, folder]) => [`\${Folder.${name}}`, folder] as const);
  const named = Object.values(sources).flatMap((source) => {
    const code = source.replaceAll(/^ *\*.*$/gm, "");
    const text = folders.reduce((before, [name, folder]) => before.replaceAll(name, folder), code);
    return Array.from(text.matchAll(/["'`]([a-zA-Z]+\/[\w+.-]+\.(?:png|jpg))["'`]/g), ([, path]) => path);
  });
  expect(named.length).toBeGreaterThan(300);
  expect([...new Set(named)].filter((path) => !(path in sizes))).toEqual([]);
});
