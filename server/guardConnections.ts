import type { Server } from "node:http";
import { networkOf } from "./networkOf.ts";

/** Connections per address. Many players may share one, and each browser opens six. */
const MAX_CONNECTIONS = 1000;
/** Time limit for receiving a request, and for clients that don't read the answer, in ms. */
const TIMEOUT = 30_000;

/** Limits the connections per address and closes idle ones. */
export function guardConnections(server: Server, maxConnections = MAX_CONNECTIONS, timeout = TIMEOUT): void {
  const connections = new Map<string, number>();
  Object.assign(server, { timeout, headersTimeout: timeout, requestTimeout: timeout });
  server.on("connection", (socket) => {
    const caller = networkOf(socket.remoteAddress ?? "");
    const count = (connections.get(caller) ?? 0) + 1;
    if (count > maxConnections) return void socket.destroy();
    connections.set(caller, count);
    socket.once("close", () => {
      const left = connections.get(caller)! - 1;
      if (left) connections.set(caller, left);
      else connections.delete(caller);
    });
  });
}
