/*
 * Joins tables in a temporary folder and passes the clock by hand, so that the interval between
 * checks needs no waiting. Each step compares the joined file with its compressed copy.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { gunzipSync } from "node:zlib";
import { afterAll, expect, it } from "vitest";
import { joinTables } from "./joinTables.ts";

const folder = mkdtempSync(join(tmpdir(), "tables-"));
afterAll(() => rmSync(folder, { recursive: true }));

it("joins valid tables again after each change, also for simultaneous calls", async () => {
  const file = join(folder, "joined.txt");
  const write = (name: string, text: string) => writeFileSync(join(folder, name), text);
  const joined = async (now: number) => {
    // The second call comes 0 ms after the first and gets the same promise, so the files are
    // written once.
    await Promise.all([joinTables(folder, file, now), joinTables(folder, file, now)]);
    const text = readFileSync(file, "utf8");
    expect(gunzipSync(readFileSync(`${file}.gz`)).toString()).toBe(text);
    return JSON.parse(text) as unknown;
  };
  write("role.json", '{"1":2}');
  write("broken.json", "{");
  expect(await joined(0)).toEqual({ "role.json": { 1: 2 } });
  write("broken.json", '{"3":4}');
  // 1000 - 0 isn't below the interval of 1000, so the folder is checked again.
  expect(await joined(1000)).toEqual({ "role.json": { 1: 2 }, "broken.json": { 3: 4 } });
});
