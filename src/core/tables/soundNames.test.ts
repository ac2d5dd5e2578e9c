import { readdirSync, readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { tablesOnDisk } from "./tablesOnDisk.ts";

const sources = readdirSync("src", { recursive: true, encoding: "utf8" }).filter((file) =>
  /(?<!\.test)\.ts$/.test(file),
);
const playing = /(?:play|stop)SoundByName\(\s*["'`](\w+)["'`]/g;

test("sounds played by name are in the table", () => {
  const missing = sources.flatMap((file) =>
    [...readFileSync(`src/${file}`, "utf8").matchAll(playing)]
      .filter(([, name]) => !(name in tablesOnDisk.soundGeneral))
      .map(([, name]) => `${file}: ${name}`),
  );
  expect(missing).toEqual([]);
});
