import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fetchBytes } from "./fetchBytes.ts";

/**
 * Answers of the site by file: `at` are the times at which pieces arrive, in ms; without `ends` the answer never ends.
 */
const site: Record<string, { at: number[]; ends: boolean }> = {
  silent: { at: [], ends: false },
  stuck: { at: [1000, 9000], ends: false },
  slow: { at: [14_000, 28_000, 42_000], ends: true },
  queued: { at: [50_000], ends: true },
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal("fetch", (url: string, { signal }: { signal: AbortSignal }) => {
    const { at, ends } = site[url];
    return new Promise<Response>((resolve, reject) => {
      signal.addEventListener("abort", () => reject(signal.reason as Error));
      const body = new ReadableStream({
        start(stream) {
          signal.addEventListener("abort", () => stream.error(signal.reason));
          for (const ms of at) setTimeout(() => stream.enqueue(new Uint8Array(10)), ms);
          if (ends) setTimeout(() => stream.close(), at.at(-1)! + 1);
        },
      });
      if (at.length) setTimeout(() => resolve(new Response(body)), at[0]);
    });
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** Outcome of a request and the seconds it took. */
async function ending(url: string): Promise<string> {
  const start = Date.now();
  const how = await fetchBytes(url).then(
    ({ byteLength }) => `${byteLength} bytes`,
    ({ message }: Error) => message,
  );
  return `${how} after ${Math.round((Date.now() - start) / 1000)} s`;
}

test("a request is given up after silence, but not while data arrives", async () => {
  const endings = async (...urls: string[]) => {
    const all = Promise.all(urls.map(ending));
    await vi.advanceTimersByTimeAsync(120_000);
    return all;
  };
  expect(await endings("silent")).toEqual(["the site doesn't respond after 15 s"]);
  expect(await endings("stuck")).toEqual(["the site doesn't respond after 24 s"]);
  expect(await endings("slow", "queued")).toEqual(["30 bytes after 42 s", "10 bytes after 50 s"]);
});

test.each([
  ["the server sends the length", { "x-full-length": "100000", "content-length": "9" }, new Uint8Array(50_000)],
  [
    "a model's header has the length",
    { "content-length": "9" },
    new Uint8Array(
      [..."glTF\x02\0\0\0\xa0\x86\x01\0"].map((letter) => letter.charCodeAt(0)).concat(Array(49_988).fill(0)),
    ),
  ],
  ["the file isn't compressed", { "content-length": "100000" }, new Uint8Array(50_000)],
])("progress is known when %s", async (_, headers, start) => {
  const body = new ReadableStream({
    start(stream) {
      for (const piece of [start, new Uint8Array(50_000)]) stream.enqueue(piece);
      stream.close();
    },
  });
  vi.stubGlobal("fetch", async () => new Response(body, { headers }));
  const shares: number[] = [];
  await fetchBytes("castle", (share) => shares.push(share));
  expect(shares).toEqual([0.5, 1]);
});
