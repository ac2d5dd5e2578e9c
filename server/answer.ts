import type { ServerResponse } from "node:http";
import { logFault } from "./logFault.ts";
import { Refusal, ResultCode } from "./Refusal.ts";

/** Sends the result of a call or its error code, with the server's time. Never throws. */
export async function answer(response: ServerResponse, now: () => number, work: () => Promise<object>): Promise<void> {
  let status = 200;
  let body: object;
  try {
    body = await work();
  } catch (error) {
    const refusal = error instanceof Refusal ? error : new Refusal(ResultCode.serverFault, "server fault", 500);
    if (refusal !== error) logFault("game server", error);
    status = refusal.httpStatus;
    body = { code: refusal.code, msg: refusal.message };
  }
  const content = Buffer.from(JSON.stringify({ ...body, svrts: now() }));
  response
    .writeHead(status, {
      "content-type": "application/json",
      "content-length": content.length,
      "cache-control": "no-store",
    })
    .end(content);
}
