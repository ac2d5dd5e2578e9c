import { type FileHandle, open, stat } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { join, normalize, sep } from "node:path";
import { pipeline } from "node:stream/promises";
import { lookup } from "mrmime";

/** Compressed copies next to a file, the smallest first. */
const COMPRESSED_COPIES = [
  { ending: ".br", encoding: "br" },
  { ending: ".gz", encoding: "gzip" },
] as const;
/** Files whose names change with their content. */
const HASHED_FILE = /^\/assets\//;
const CACHE_FOREVER = "public, max-age=31536000, immutable";
/** Errors for missing files. */
const MISSING_CODES: ReadonlySet<string | undefined> = new Set(["ENOENT", "ENOTDIR", "ENAMETOOLONG"]);
/** Errors for clients that disconnect. */
const DISCONNECT_CODES: ReadonlySet<string | undefined> = new Set([
  "ERR_STREAM_PREMATURE_CLOSE",
  "ERR_STREAM_UNABLE_TO_PIPE",
  "ECONNRESET",
  "EPIPE",
]);

interface Found {
  file: FileHandle;
  /** Uncompressed size in bytes. */
  fullSize: number;
  tag: string;
  encoding?: string;
}

/** Undefined if the file is missing. Throws other errors. */
function ifThere<T>(work: Promise<T>): Promise<T | undefined> {
  return work.catch((error: NodeJS.ErrnoException) => {
    if (!MISSING_CODES.has(error.code)) throw error;
    return undefined;
  });
}

/** Opens the file, or a compressed copy that the client accepts. */
async function find(path: string, accepted: string): Promise<Found | undefined> {
  const plain = await ifThere(stat(path));
  if (!plain?.isFile()) return undefined;
  const [fullSize, tag] = [plain.size, `${plain.mtimeMs.toString(36)}-${plain.size.toString(36)}`];
  for (const { ending, encoding } of COMPRESSED_COPIES) {
    const file = accepted.includes(encoding) ? await ifThere(open(path + ending)) : undefined;
    if (file) return { file, encoding, fullSize, tag: `${tag}-${encoding}` };
  }
  const file = await ifThere(open(path));
  return file && { file, fullSize, tag };
}

async function send(
  { file, fullSize, tag, encoding }: Found,
  address: string,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const type = lookup(address) ?? "application/octet-stream";
  const text = /^text|json|javascript/.test(type);
  response.setHeader("etag", `"${tag}"`).setHeader("vary", "accept-encoding");
  response.setHeader("cache-control", HASHED_FILE.test(address) ? CACHE_FOREVER : "no-cache");
  if (request.headers["if-none-match"] === `"${tag}"`) return void response.writeHead(304).end();
  response.setHeader("content-type", text ? `${type};charset=utf-8` : type).setHeader("x-full-length", fullSize);
  response.setHeader("content-length", (await file.stat()).size);
  if (encoding) response.setHeader("content-encoding", encoding);
  if (request.method === "HEAD") return void response.end();
  await pipeline(file.createReadStream({ autoClose: false }), response);
}

/**
 * Sends the file at an address. It stays open until the end, so that a new build doesn't interrupt downloads. Returns
 * false if it is missing; throws if it is unreadable.
 */
export async function serveFile(
  folder: string,
  address: string,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<boolean> {
  const path = normalize(join(folder, address.endsWith("/") ? `${address}index.html` : address));
  if (!path.startsWith(folder + sep) || path.includes("\0")) return false;
  const found = await find(path, String(request.headers["accept-encoding"]));
  if (!found) return false;
  try {
    await send(found, path.slice(folder.length).replaceAll(sep, "/"), request, response);
  } catch (error) {
    if (!DISCONNECT_CODES.has((error as NodeJS.ErrnoException).code)) throw error;
  } finally {
    await found.file.close();
  }
  return true;
}
