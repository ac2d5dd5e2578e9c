import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { cp, mkdir, readdir, readFile, rename, rm, stat, utimes, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { promisify } from "node:util";
import { brotliCompress, constants, gzip } from "node:zlib";
import { build } from "vite";
import { joinTables } from "../server/joinTables.ts";
import { keepOldFiles } from "./keepOldFiles.ts";
import { packLists } from "./packLists.ts";

const CACHE = ".cache";
/** What doesn't travel in a compressed form of its own. */
const COMPRESSIBLE = /\.(html|js|css|json|txt|atlas|lh|ls)$/;
/** Our own server takes them from their source instead; others need them with the rest. */
const TABLES = "cfg";
const JOINED = `${CACHE}/tables.json`;

/** Scenes and models are worth the minute that the finest compression takes: the castle loses a fifth by it. */
const SPATIAL = /\.(lh|ls)$/;
/** Such files as they were compressed once, by what they hold. */
const FINEST = `${CACHE}/finest`;

function pack(bytes: Buffer, quality: number): Promise<Buffer> {
  const params = {
    [constants.BROTLI_PARAM_QUALITY]: quality,
    [constants.BROTLI_PARAM_LGWIN]: quality > 9 ? 24 : 22,
    [constants.BROTLI_PARAM_SIZE_HINT]: bytes.length,
  };
  return promisify(brotliCompress)(bytes, { params });
}

async function brotli(file: string, bytes: Buffer, isFinest: boolean): Promise<Buffer> {
  if (!SPATIAL.test(file)) return pack(bytes, 9);
  const copy = join(FINEST, `${createHash("sha256").update(bytes).digest("hex")}.br`);
  if (existsSync(copy)) return readFile(copy);
  if (!isFinest) return pack(bytes, 9);
  const packed = await pack(bytes, 11);
  await mkdir(FINEST, { recursive: true });
  await writeFile(`${copy}.next`, packed);
  await rename(`${copy}.next`, copy);
  return packed;
}

const gzipped = (bytes: Buffer) => promisify(gzip)(bytes, { level: 9 });

async function compress(file: string, isFinest: boolean): Promise<void> {
  const bytes = await readFile(file);
  await Promise.all([
    brotli(file, bytes, isFinest).then((packed) => writeFile(`${file}.br`, packed)),
    gzipped(bytes).then((packed) => writeFile(`${file}.gz`, packed)),
  ]);
}

/** Browsers know by its time that a picture is still the same. */
async function keepTime(file: string, source: string): Promise<void> {
  if (!existsSync(source)) return;
  const { atime, mtime } = await stat(source);
  await utimes(file, atime, mtime);
}

/**
 * Builds the game aside, and then puts it in its place at once: whoever plays meanwhile notices nothing.
 * `tools`: scripts for its page, by their names there; they share the game's own objects.
 * `isFinest`: files are as small as players get them, which takes longer when scenes have changed.
 */
export async function buildSite(
  folder = "dist",
  tools: Record<string, string> = {},
  isFinest = folder === "dist",
): Promise<void> {
  const [next, last] = [`${folder}.next`, `${folder}.last`];
  const output = {
    entryFileNames: ({ name }: { name: string }) => (name in tools ? `${name}.js` : "assets/[name]-[hash].js"),
  };
  const rolldownOptions = { input: { index: "index.html", ...tools }, output };
  await build({ logLevel: "warn", build: { outDir: next, emptyOutDir: true, rolldownOptions } });
  await cp(TABLES, join(next, TABLES), { recursive: true, preserveTimestamps: true });
  await mkdir(CACHE, { recursive: true });
  await joinTables(TABLES, JOINED);
  await cp(JOINED, join(next, TABLES, "tables.json"));
  const files = (await readdir(next, { recursive: true })).filter((name) => /\.\w+$/.test(name));
  await Promise.all(
    files.map(async (name) => {
      if (SPATIAL.test(name)) await writeFile(join(next, name), packLists(await readFile(join(next, name))));
      await keepTime(join(next, name), join("public", name));
      if (COMPRESSIBLE.test(name)) await compress(join(next, name), isFinest);
    }),
  );
  await keepOldFiles(folder, next);
  await rm(last, { recursive: true, force: true });
  if (existsSync(folder)) await rename(folder, last);
  await rename(next, folder);
  await rm(last, { recursive: true, force: true });
}
