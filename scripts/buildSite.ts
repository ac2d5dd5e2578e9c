import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { cp, mkdir, readdir, readFile, rename, rm, stat, utimes, writeFile } from "node:fs/promises";
import { join } from "node:path";
import { promisify } from "node:util";
import { brotliCompress, constants, gzip } from "node:zlib";
import { build } from "vite";
import { joinTables } from "../server/joinTables.ts";
import { keepOldFiles } from "./keepOldFiles.ts";
import { encodeMeshes } from "./encodeMeshes.ts";

const CACHE = ".cache";
/** Files that are worth compressing. */
const COMPRESSIBLE = /\.(html|js|css|json|txt|atlas|lh|ls)$/;
/** The game's own server serves the tables from their source; other servers need these copies. */
const TABLES_FOLDER = "cfg";
const JOINED_TABLES = `${CACHE}/tables.json`;

/** Models and scenes get the best compression, which takes a minute and makes the castle a fifth smaller. */
const MODEL = /\.(lh|ls)$/;
/** Cache of their compressed copies, by hash. */
const COMPRESSED_MODELS = `${CACHE}/finest`;

function compressBrotli(bytes: Buffer, quality: number): Promise<Buffer> {
  const params = {
    [constants.BROTLI_PARAM_QUALITY]: quality,
    [constants.BROTLI_PARAM_LGWIN]: quality > 9 ? 24 : 22,
    [constants.BROTLI_PARAM_SIZE_HINT]: bytes.length,
  };
  return promisify(brotliCompress)(bytes, { params });
}

async function brotliCopy(file: string, bytes: Buffer, isBest: boolean): Promise<Buffer> {
  if (!MODEL.test(file)) return compressBrotli(bytes, 9);
  const copy = join(COMPRESSED_MODELS, `${createHash("sha256").update(bytes).digest("hex")}.br`);
  if (existsSync(copy)) return readFile(copy);
  if (!isBest) return compressBrotli(bytes, 9);
  const packed = await compressBrotli(bytes, 11);
  await mkdir(COMPRESSED_MODELS, { recursive: true });
  await writeFile(`${copy}.next`, packed);
  await rename(`${copy}.next`, copy);
  return packed;
}

const gzipped = (bytes: Buffer) => promisify(gzip)(bytes, { level: 9 });

async function compress(file: string, isBest: boolean): Promise<void> {
  const bytes = await readFile(file);
  await Promise.all([
    brotliCopy(file, bytes, isBest).then((packed) => writeFile(`${file}.br`, packed)),
    gzipped(bytes).then((packed) => writeFile(`${file}.gz`, packed)),
  ]);
}

/** Keeps the modification time, by which browsers recognise unchanged pictures. */
async function keepTime(file: string, source: string): Promise<void> {
  if (!existsSync(source)) return;
  const { atime, mtime } = await stat(source);
  await utimes(file, atime, mtime);
}

/**
 * Builds the game in a temporary folder and then replaces the old build at once. `tools`: additional scripts for the
 * page, by name, which share the game's modules. `isBest`: uses the best compression for changed models, too.
 */
export async function buildSite(
  folder = "dist",
  tools: Record<string, string> = {},
  isBest = folder === "dist",
): Promise<void> {
  const [next, last] = [`${folder}.next`, `${folder}.last`];
  const output = {
    entryFileNames: ({ name }: { name: string }) => (name in tools ? `${name}.js` : "assets/[name]-[hash].js"),
  };
  const rolldownOptions = { input: { index: "index.html", ...tools }, output };
  await build({ logLevel: "warn", build: { outDir: next, emptyOutDir: true, rolldownOptions } });
  await cp(TABLES_FOLDER, join(next, TABLES_FOLDER), { recursive: true, preserveTimestamps: true });
  await mkdir(CACHE, { recursive: true });
  await joinTables(TABLES_FOLDER, JOINED_TABLES);
  await cp(JOINED_TABLES, join(next, TABLES_FOLDER, "tables.json"));
  const files = (await readdir(next, { recursive: true })).filter((name) => /\.\w+$/.test(name));
  await Promise.all(
    files.map(async (name) => {
      if (MODEL.test(name)) await writeFile(join(next, name), encodeMeshes(await readFile(join(next, name))));
      await keepTime(join(next, name), join("public", name));
      if (COMPRESSIBLE.test(name)) await compress(join(next, name), isBest);
    }),
  );
  await keepOldFiles(folder, next);
  await rm(last, { recursive: true, force: true });
  if (existsSync(folder)) await rename(folder, last);
  await rename(next, folder);
  await rm(last, { recursive: true, force: true });
}
