import type { IncomingMessage } from "node:http";
import { Refusal, ResultCode } from "./Refusal.ts";

/** The whole body as text. What comes beyond the limit is refused and never kept. */
export function readBody(request: IncomingMessage, limit: number): Promise<string> {
  return new Promise((resolve, reject) => {
    const chunks: Buffer[] = [];
    let length = 0;
    const stop = (error: Error) => {
      request.removeAllListeners("data").resume();
      reject(error);
    };
    request.on("data", (chunk: Buffer) => {
      length += chunk.length;
      if (length > limit) stop(new Refusal(ResultCode.badPackage, `more than ${limit} bytes`, 413));
      else chunks.push(chunk);
    });
    request.on("end", () => resolve(Buffer.concat(chunks).toString()));
    request.on("error", stop);
    request.on("close", () => {
      if (!request.complete) reject(new Refusal(ResultCode.badPackage, "the request broke off", 400));
    });
  });
}
