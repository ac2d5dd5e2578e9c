/** Told how much of a file has come, from 0 to 1. */
export type OnShare = (share: number) => void;

/** Smaller files come in one piece. */
const WATCHED = 50_000;
/** The first letters of models and scenes, "glTF", as a number; then come version and length. */
const MODEL = 0x46546c67;
/** ms */
const SILENCE = 15_000;

/** The site answers, and doesn't have the file. */
export class MissingFile extends Error {}

/** Nothing has come for a long while, neither of this file nor of others. */
export class SilentSite extends Error {}

/** When something of any file came last. */
let lastByte = 0;

/**
 * Gives a request up when nothing has come for a while. Others count, too: on a slow line a request waits its turn
 * behind them. `end` forgets it.
 */
function watchSilence() {
  const request = new AbortController();
  const start = performance.now();
  const look = () => {
    const left = Math.max(start, lastByte) + SILENCE - performance.now();
    if (left > 0) timer = setTimeout(look, Math.min(left, SILENCE));
    else request.abort();
  };
  let timer = setTimeout(look, SILENCE);
  return { signal: request.signal, end: () => clearTimeout(timer) };
}

/** Fails when the file doesn't come. One that comes slowly is never given up. */
export async function fetchBytes(url: string, onShare?: OnShare): Promise<ArrayBuffer> {
  const { signal, end } = watchSilence();
  try {
    const response = await fetch(url, { signal });
    lastByte = performance.now();
    if (response.status === 404) throw new MissingFile("there is no such file");
    if (!response.ok) throw new Error(`the site answers ${response.status}`);
    return await readBody(response, onShare);
  } catch (error) {
    throw signal.aborted ? new SilentSite("the site says nothing") : error;
  } finally {
    end();
  }
}

/** Bytes of the whole file. One that comes compressed is longer than what travels: our server says so, and models do themselves. */
function lengthOf(headers: Headers, start: Uint8Array): number {
  const told = headers.get("x-full-length");
  if (told) return Number(told);
  const head = new DataView(start.buffer, start.byteOffset, start.byteLength);
  const isModel = start.length >= 12 && head.getUint32(0, true) === MODEL;
  return isModel ? head.getUint32(8, true) : Number(headers.get("content-length"));
}

async function readBody({ body, headers }: Response, onShare?: OnShare): Promise<ArrayBuffer> {
  const pieces: Uint8Array[] = [];
  let [length, received] = [0, 0];
  const reader = body?.getReader();
  for (let next = await reader?.read(); next?.value; next = await reader!.read()) {
    lastByte = performance.now();
    length ||= lengthOf(headers, next.value);
    pieces.push(next.value);
    received += next.value.byteLength;
    if (length >= WATCHED) onShare?.(Math.min(1, received / length));
  }
  const bytes = new Uint8Array(received);
  let at = 0;
  for (const piece of pieces) {
    bytes.set(piece, at);
    at += piece.byteLength;
  }
  return bytes.buffer;
}
