import { readFile, readdir } from "node:fs/promises";
import { fileURLToPath } from "node:url";
import { expect, test } from "vitest";
import type { SoundRow } from "../../src/core/tables/soundGeneral.ts";

const root = fileURLToPath(new URL("../../", import.meta.url));
const FOLDERS = ["sound", "soundsP1", "soundsP2"];
/** Largest sizes in bytes, for phones on mobile networks. */
const SIZE_LIMITS = { effect: 70_000, music: 760_000, beforeFirstScreen: 400_000, all: 7_000_000 };

/** Whether the file's first frame says how many samples players have to cut off. */
const isGapless = (bytes: Buffer) =>
  bytes[0] === 0xff &&
  (bytes[1] & 0xfe) === 0xfa &&
  /Xing|Info/.test(bytes.toString("latin1", 0, 64)) &&
  /LAME|Lav[cf]/.test(bytes.toString("latin1", 100, 220));

const readTable = async () =>
  Object.values(JSON.parse(await readFile(`${root}cfg/sound.json`, "utf8")) as Record<string, SoundRow>);

test("the sound folders have exactly the files of the table, within the size limits", async () => {
  const rows = await readTable();
  const named = rows.flatMap(({ value, soundPath, isLoad }) =>
    [value].flat().map((file) => ({ path: `${soundPath}/${file}`, isLoad, music: soundPath === "sound" })),
  );
  const present = await Promise.all(
    FOLDERS.map(async (folder) => (await readdir(`${root}public/${folder}`)).map((file) => `${folder}/${file}`)),
  );
  expect(present.flat().toSorted()).toEqual(named.map(({ path }) => path).toSorted());

  let all = 0;
  let beforeFirstScreen = 0;
  for (const { path, isLoad, music } of named) {
    const bytes = await readFile(`${root}public/${path}`);
    expect(isGapless(bytes), path).toBe(true);
    expect(bytes.length, path).toBeLessThan(music ? SIZE_LIMITS.music : SIZE_LIMITS.effect);
    all += bytes.length;
    if (isLoad) beforeFirstScreen += bytes.length;
  }
  expect(all).toBeLessThan(SIZE_LIMITS.all);
  expect(beforeFirstScreen).toBeLessThan(SIZE_LIMITS.beforeFirstScreen);
});

test("the credits name each recording", async () => {
  const credits = await readFile(`${root}CREDITS.md`, "utf8");
  const recordings = await readdir(`${root}content/sounds/recordings`);
  expect(recordings.filter((file) => !credits.includes(`\`${file.replace(".ogg", "")}\``))).toEqual([]);
});
