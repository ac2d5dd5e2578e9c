/*
 * The handler only collects responses, so the length of `open` tells how many requests were
 * started. The test ends them by hand to release the next one.
 */
import { once } from "node:events";
import { createServer, type ServerResponse } from "node:http";
import { connect, type AddressInfo } from "node:net";
import { afterAll, expect, it } from "vitest";
import { inTurn } from "./inTurn.ts";

const REQUESTS = 1000;
const open: ServerResponse[] = [];
const server = createServer(inTurn((_, response) => void open.push(response)));
afterAll(() => void server.close());

it("starts an answer after the previous one of the connection was read, and none after it was closed", async () => {
  await once(server.listen(0, "127.0.0.1"), "listening");
  const { port } = server.address() as AddressInfo;
  const stranger = connect(port, "127.0.0.1");
  stranger.write("GET / HTTP/1.1\r\nhost: a\r\n\r\n".repeat(REQUESTS));
  await expect.poll(() => open.length).toBe(1);
  open[0].end("first");
  await expect.poll(() => open.length).toBe(2);
  // 998 requests still wait here. Once the second response closes, they find the socket destroyed
  // and are skipped, so the later request becomes the third entry.
  stranger.destroy();
  await once(open[1], "close");
  const later = fetch(`http://127.0.0.1:${port}`);
  await expect.poll(() => open.length).toBe(3);
  open[2].end("later");
  expect(await (await later).text()).toBe("later");
  expect(open).toHaveLength(3);
});
