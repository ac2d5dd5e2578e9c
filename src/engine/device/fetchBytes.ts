/** Receives the loaded share of a file, from 0 to 1. */
export type OnShare = (share: number) => void;

/** Length from which progress is reported, in bytes. */
const MIN_REPORTED_LENGTH = 50_000;
/** First four bytes of glTF binaries; version and length follow. */
const GLTF_MAGIC = 0x46546c67;
/** Time without data after which a request is given up, in ms. */
const SILENCE_TIMEOUT = 15_000;

/** The site has no such file. */
export class MissingFile extends Error {}

/** No file has received data for a while. */
export class SilentSite extends Error {}

/** When any file last received data. */
let lastByte = 0;

/** Aborts a request when no data has arrived for a while, for any file: requests may queue behind others. */
function watchSilence() {
  const request = new AbortController();
  const start = performance.now();
  const check = () => {
    const left = Math.max(start, lastByte) + SILENCE_TIMEOUT - performance.now();
    if (left > 0) timer = setTimeout(check, Math.min(left, SILENCE_TIMEOUT));
    else request.abort();
  };
  let timer = setTimeout(check, SILENCE_TIMEOUT);
  return { signal: request.signal, end: () => clearTimeout(timer) };
}

/** Fetches a file. Throws when it can't be had; slow downloads have no time limit. */
export async function fetchBytes(url: string, onShare?: OnShare): Promise<ArrayBuffer> {
  const { signal, end } = watchSilence();
  try {
    const response = await fetch(url, { signal });
    lastByte = performance.now();
    if (response.status === 404) throw new MissingFile("the file is missing");
    if (!response.ok) throw new Error(`the site answers ${response.status}`);
    return await readBody(response, onShare);
  } catch (error) {
    throw signal.aborted ? new SilentSite("the site doesn't respond") : error;
  } finally {
    end();
  }
}

/** Length of the uncompressed file in bytes: from our server's header, a model's own header, or `content-length`. */
function lengthOf(headers: Headers, start: Uint8Array): number {
  const told = headers.get("x-full-length");
  if (told) return Number(told);
  const head = new DataView(start.buffer, start.byteOffset, start.byteLength);
  const isModel = start.length >= 12 && head.getUint32(0, true) === GLTF_MAGIC;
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
    if (length >= MIN_REPORTED_LENGTH) onShare?.(Math.min(1, received / length));
  }
  const bytes = new Uint8Array(received);
  let at = 0;
  for (const piece of pieces) {
    bytes.set(piece, at);
    at += piece.byteLength;
  }
  return bytes.buffer;
}
