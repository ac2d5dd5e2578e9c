/*
 * Collects a body in memory until it ends, breaks off or exceeds the limit.
 */
import type { IncomingMessage } from "node:http";
import { Refusal, ResultCode } from "./Refusal.ts";

/** Reads a request's body as text. Refuses bodies beyond the limit without storing them. */
export function readBody(request: IncomingMessage, limit: number): Promise<string> {
  return new Promise((resolve, reject) => {
    const chunks: Buffer[] = [];
    let length = 0;
    const refuse = (reason: string, status: number) => {
      // Discards the remaining chunks; a later end can't resolve the promise, which is already
      // rejected.
      request.removeAllListeners("data").resume();
      reject(new Refusal(ResultCode.badPackage, reason, status));
    };
    request.on("data", (chunk: Buffer) => {
      length += chunk.length;
      if (length > limit) refuse(`more than ${limit} bytes`, 413);
      else chunks.push(chunk);
    });
    // Decoding after joining keeps characters intact that were split between chunks.
    request.on("end", () => resolve(Buffer.concat(chunks).toString()));
    request.on("error", () => refuse("the request broke off", 400));
  });
}
