import { type FileHandle, open } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { join, normalize, sep } from "node:path";
import { pipeline } from "node:stream/promises";
import { promisify } from "node:util";
import { gzip } from "node:zlib";
import { lookup } from "mrmime";

/** Compressed copies that the build lays beside its files, the smallest first. */
const COPIES = [
  { ending: ".br", encoding: "br" },
  { ending: ".gz", encoding: "gzip" },
] as const;
/** Files whose names change with their content. */
const HASHED = /^\/assets\//;
const FOR_EVER = "public, max-age=31536000, immutable";
/** How writing fails when somebody leaves before all has come. */
const READER_GONE: ReadonlySet<string | undefined> = new Set(["ERR_STREAM_PREMATURE_CLOSE", "ERR_STREAM_UNABLE_TO_PIPE", "ECONNRESET", "EPIPE"]);

/** What has no such copy, as it was compressed when somebody first asked for it. By path; `tag` says which version it was. */
const packed = new Map<string, { tag: string; content: Promise<Buffer> }>();

interface Found {
  file: FileHandle;
  size: number;
  /** Bytes that the reader will have in the end. */
  fullSize: number;
  tag: string;
  encoding?: string;
}

async function openFile(path: string): Promise<{ file: FileHandle; size: number; tag: string } | undefined> {
  const file = await open(path).catch(() => undefined);
  const stats = await file?.stat();
  if (!file || !stats) return undefined;
  if (stats.isFile()) return { file, size: stats.size, tag: `${stats.mtimeMs.toString(36)}-${stats.size.toString(36)}` };
  await file.close();
  return undefined;
}

/** The file itself, or its compressed copy when the reader takes one. */
async function find(path: string, accepted: string): Promise<Found | undefined> {
  const plain = await openFile(path);
  if (!plain) return undefined;
  for (const { ending, encoding } of COPIES) {
    const copy = accepted.includes(encoding) ? await openFile(path + ending) : undefined;
    if (!copy) continue;
    await plain.file.close();
    return { ...copy, encoding, fullSize: plain.size, tag: `${plain.tag}-${encoding}` };
  }
  return { ...plain, fullSize: plain.size };
}

/** Once for each version: else a stranger could keep the server busy with it. */
function pack(path: string, tag: string, file: FileHandle): Promise<Buffer> {
  let copy = packed.get(path);
  if (copy?.tag !== tag) {
    copy = { tag, content: file.readFile().then((bytes) => promisify(gzip)(bytes)) };
    copy.content.catch(() => packed.delete(path));
    packed.set(path, copy);
  }
  return copy.content;
}

async function send({ file, size, fullSize, tag, encoding }: Found, path: string, address: string, request: IncomingMessage, response: ServerResponse) {
  const type = lookup(address) ?? "application/octet-stream";
  const text = /^text|json|javascript/.test(type);
  response.setHeader("etag", `"${tag}"`).setHeader("vary", "accept-encoding");
  response.setHeader("cache-control", HASHED.test(address) ? FOR_EVER : "no-cache");
  if (request.headers["if-none-match"] === `"${tag}"`) return void response.writeHead(304).end();
  response.setHeader("content-type", text ? `${type};charset=utf-8` : type).setHeader("x-full-length", fullSize);
  const isPacked = !encoding && text && String(request.headers["accept-encoding"]).includes("gzip");
  const copy = isPacked ? await pack(path, tag, file) : undefined;
  response.setHeader("content-length", copy?.length ?? size);
  if (encoding ?? copy) response.setHeader("content-encoding", encoding ?? "gzip");
  if (copy || request.method === "HEAD") return void response.end(copy);
  await pipeline(file.createReadStream({ autoClose: false }), response);
}

/**
 * Sends the file that is at this address now. It is open before anything is said about it, so a build that
 * replaces it meanwhile cuts nothing off. False when there is none. Fails when it can't be read, not when the reader leaves.
 */
export async function serveFile(folder: string, address: string, request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const path = normalize(join(folder, address.endsWith("/") ? `${address}index.html` : address));
  if (!path.startsWith(folder + sep) || path.includes("\0")) return false;
  const found = await find(path, String(request.headers["accept-encoding"]));
  if (!found) return false;
  try {
    await send(found, path, path.slice(folder.length).replaceAll(sep, "/"), request, response);
  } catch (error) {
    if (!READER_GONE.has((error as NodeJS.ErrnoException).code)) throw error;
  } finally {
    await found.file.close();
  }
  return true;
}
