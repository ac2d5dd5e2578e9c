import { readFile } from "node:fs/promises";
import { expect, test } from "vitest";
import { families } from "./families.ts";

test("the sound table and the recipes have equal keys", async () => {
  const keys = Object.keys(JSON.parse(await readFile("cfg/sound.json", "utf8")) as object);
  expect(families.flatMap(({ sounds }) => Object.keys(sounds)).toSorted()).toEqual(keys.toSorted());
});
