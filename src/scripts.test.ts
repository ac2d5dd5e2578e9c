import { expect, test } from "vitest";
import { ScreenTable } from "./core/ScreenTable.ts";
import { classRegistry } from "./engine/base/classRegistry.ts";
import { scripts } from "./scripts.ts";

/** Of these the screen table knows no more than a name and a number. Whoever asks for one hears that it isn't open. */
const onlyNames = ["script/ShopTipsView", "script/item/getVip", "script/sureBuy"];

const layouts = import.meta.glob<string>("./ui/**/*UI.ts", { eager: true, query: "?raw", import: "default" });

const sources = import.meta.glob<string>("./script/**/*.ts", { eager: true, query: "?raw", import: "default" });

const core = import.meta.glob<string>(["./core/**/*.ts", "!./core/**/*.test.ts"], {
  eager: true,
  query: "?raw",
  import: "default",
});

const named = new Set([
  ...Object.values(layouts).flatMap((text) =>
    Array.from(text.matchAll(/runtime: "(script\/[^"]+?)(?:\.ts)?"/g), ([, name]) => name),
  ),
  ...Object.values(ScreenTable).map((entry) => entry.class),
]);

test("every script that a layout or the screen table names exists, except for unavailable screens", () => {
  const missing = [...named].filter((name) => !(name in scripts)).sort();
  expect(missing).toEqual(onlyNames.toSorted());
});

test("nested scripts have a declared type", () => {
  const nested = Object.values(layouts).flatMap((text) =>
    Array.from(text.matchAll(/var: [^}]*runtime: "(script\/[^"]+?)(?:\.ts)?"/g), ([, name]) => name),
  );
  const declared = Object.values(sources).join("\n");
  const untyped = nested.filter((name) => name in scripts && !declared.includes(`"${name}": `));
  expect(new Set(untyped)).toEqual(new Set());
});

test("layouts that `core` finds by name are registered", () => {
  const names = Object.values(core).flatMap((text) =>
    Array.from(text.matchAll(/"(ui\.\w+\.\w+)"/g), ([, name]) => name),
  );
  expect(names).toContain("ui.ani.CutToA_aniUI");
  expect(names.filter((name) => !classRegistry.get(name))).toEqual([]);
});
