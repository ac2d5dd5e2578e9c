/** Told how much of a file has come, from 0 to 1. */
export type OnShare = (share: number) => void;

/** Smaller files come in one piece. */
const WATCHED = 50_000;

/** The site answers, and doesn't have the file. */
export class MissingFile extends Error {}

/** Fails when the file doesn't come. */
export async function fetchBytes(url: string, onShare?: OnShare): Promise<ArrayBuffer> {
  const response = await fetch(url);
  if (response.status === 404) throw new MissingFile("there is no such file");
  if (!response.ok) throw new Error(`the site answers ${response.status}`);
  // A compressed file is longer than what travels.
  const length = Number(response.headers.get("x-full-length") ?? response.headers.get("content-length"));
  if (!onShare || !response.body || length < WATCHED) return response.arrayBuffer();
  let received = 0;
  const counter = new TransformStream<Uint8Array, Uint8Array>({
    transform(piece, out) {
      received += piece.byteLength;
      onShare(Math.min(1, received / length));
      out.enqueue(piece);
    },
  });
  return new Response(response.body.pipeThrough(counter)).arrayBuffer();
}
