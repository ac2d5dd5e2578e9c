/*
 * Runs `serveFile` behind a local HTTP server on a temporary site folder that each build replaces
 * as a whole. The outcome of each request is collected in a list. The tests share this state and
 * depend on their order: the first leaves build b, which the second requests.
 */
import { once } from "node:events";
import { mkdirSync, mkdtempSync, renameSync, rmSync, symlinkSync, writeFileSync } from "node:fs";
import { createServer, get, type IncomingMessage, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { buffer } from "node:stream/consumers";
import { gzipSync } from "node:zlib";
import { afterAll, beforeAll, expect, it } from "vitest";
import { serveFile } from "./serveFile.ts";

/**
 * A download this large is still unfinished while its reader waits.
 */
const BIG = 20_000_000;
const folder = mkdtempSync(join(tmpdir(), "site-"));
const site = join(folder, "dist");
let web: Server;
/** Result of each answer. */
const ends: Promise<unknown>[] = [];

function build(letter: string): void {
  const next = join(folder, `next${letter}`);
  mkdirSync(join(next, "assets"), { recursive: true });
  writeFileSync(join(next, "index.html"), letter);
  writeFileSync(join(next, "scene.ls"), letter.repeat(BIG));
  writeFileSync(join(next, "assets", `game-${letter}.js`), letter);
  writeFileSync(join(next, "assets", `game-${letter}.js.gz`), gzipSync(letter));
  // A rename can't replace a folder that has content, so the old one goes first.
  rmSync(site, { recursive: true, force: true });
  renameSync(next, site);
}

beforeAll(async () => {
  build("a");
  writeFileSync(join(folder, "secret"), "secret");
  web = createServer((request, response) => {
    const sent = serveFile(site, decodeURIComponent(request.url!), request, response);
    ends.push(
      sent.then(
        (found) => found || response.writeHead(404).end(),
        (error: NodeJS.ErrnoException) => (response.destroy(), error.code),
      ),
    );
  });
  await once(web.listen(0, "127.0.0.1"), "listening");
});
afterAll(() => {
  web.close();
  rmSync(folder, { recursive: true });
});

async function ask(path: string, headers: Record<string, string> = {}): Promise<IncomingMessage> {
  // Without a shared agent each request has its own connection, and the path is sent with its dots
  // unchanged.
  const sent = get({ port: (web.address() as AddressInfo).port, host: "127.0.0.1", path, headers, agent: false });
  return ((await once(sent, "response")) as [IncomingMessage])[0];
}

it("finishes a download while a new build replaces the file, and then serves the new one", async () => {
  const old = await ask("/scene.ls");
  const { etag } = (await ask("/")).headers;
  expect((await ask("/", { "if-none-match": etag! })).statusCode).toBe(304);
  build("b");
  const content = await buffer(old);
  expect([content.length, content.at(-1)]).toEqual([BIG, "a".charCodeAt(0)]);
  // Both pages have one byte, so only the modification time makes the new tag differ.
  const page = await ask("/", { "if-none-match": etag! });
  expect([page.statusCode, page.headers["cache-control"], (await buffer(page)).toString()]).toEqual([
    200,
    "no-cache",
    "b",
  ]);
});

it("sends compressed copies with their full length, and caches hashed files", async () => {
  // There is no .br copy, so the search goes on to .gz; the full length is that of the single
  // letter b.
  const { headers } = await ask("/assets/game-b.js", { "accept-encoding": "gzip, br" });
  expect(headers).toMatchObject({
    "content-encoding": "gzip",
    "x-full-length": "1",
    "cache-control": expect.stringContaining("immutable"),
  });
});

// `encodeURI` turns %2e into %252e, which the server decodes once, so it looks for a folder
// literally named %2e%2e.
it.each(["/../secret", "/%2e%2e/secret", "/assets", "/missing", "/\0"])("finds nothing at %j", async (path) => {
  expect((await ask(encodeURI(path))).statusCode).toBe(404);
});

it.runIf(process.platform === "linux")(
  "fails for an unreadable file, but not when the client disconnects",
  async () => {
    (await ask("/scene.ls")).destroy();
    expect(await ends.at(-1)).toBe(true);
    // This file can be opened, but reading it from the start fails with EIO.
    symlinkSync("/proc/self/mem", join(site, "broken.ls"));
    await ask("/broken.ls").catch(() => {});
    expect(await ends.at(-1)).toBe("EIO");
  },
);
