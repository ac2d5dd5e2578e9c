/*
 * Listens on port 0, for which the system picks a free port, then closes the probe and returns the
 * number.
 */
import { once } from "node:events";
import { createServer, type AddressInfo } from "node:net";

/** Finds an unused port. */
export async function freePort(): Promise<number> {
  const probe = createServer().listen(0, "127.0.0.1");
  await once(probe, "listening");
  const { port } = probe.address() as AddressInfo;
  probe.close();
  return port;
}
