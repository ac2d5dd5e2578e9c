/*
 * A server that writes without end is guarded with a limit of two connections and 500 ms, then
 * tried by three clients: one sends nothing, one requests but never reads, one exceeds the limit.
 */
import { once } from "node:events";
import { createServer } from "node:http";
import { connect, type AddressInfo } from "node:net";
import { afterAll, expect, it } from "vitest";
import { guardConnections } from "./guardConnections.ts";

const CHUNK = Buffer.alloc(1 << 20);
const server = createServer((_, response) => {
  const go = (): void => {
    if (!response.destroyed) response.write(CHUNK, go);
  };
  go();
});
guardConnections(server, 2, 500);
afterAll(() => void server.close());

it("closes connections that don't read, and limits their number per address", async () => {
  await once(server.listen(0, "127.0.0.1"), "listening");
  const open = () => connect((server.address() as AddressInfo).port, "127.0.0.1").on("error", () => {});
  const [idle, deaf] = [open(), open()];
  await Promise.all([once(idle, "connect"), once(deaf, "connect")]);
  deaf.write("GET / HTTP/1.1\r\nhost: a\r\n\r\n");
  // Reading lets this client notice the end, since an unread socket wouldn't emit "close".
  const third = open().resume();
  await once(third, "close");
  expect([idle.destroyed, deaf.destroyed]).toEqual([false, false]);
  // Counted at the server, as clients that don't read may not notice the closing.
  await expect
    .poll(() => new Promise((resolve) => server.getConnections((_, count) => resolve(count))), { timeout: 10_000 })
    .toBe(0);
  deaf.destroy();
  idle.destroy();
});
