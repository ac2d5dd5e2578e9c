import type { Server } from "node:http";
import { networkOf } from "./networkOf.ts";

/** Connections that one address may hold open. Many players may share it, and each browser opens six. */
const MOST = 1000;
/** ms in which a request must have come, and after which a reader who takes nothing is let go. */
const PATIENCE = 30_000;

/** Keeps strangers from filling the server with connections that say or read nothing. */
export function guardConnections(server: Server, most = MOST, patience = PATIENCE): void {
  const held = new Map<string, number>();
  Object.assign(server, { timeout: patience, headersTimeout: patience, requestTimeout: patience });
  server.on("connection", (socket) => {
    const caller = networkOf(socket.remoteAddress ?? "");
    const count = (held.get(caller) ?? 0) + 1;
    if (count > most) return void socket.destroy();
    held.set(caller, count);
    socket.once("close", () => {
      const left = held.get(caller)! - 1;
      if (left) held.set(caller, left);
      else held.delete(caller);
    });
  });
}
