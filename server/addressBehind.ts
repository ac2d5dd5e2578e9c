import type { IncomingMessage } from "node:http";

/** Finds the address of a client behind a number of proxies, each of which appends the address of its client. */
export const addressBehind =
  (proxies: number) =>
  ({ headers, socket }: IncomingMessage): string | undefined =>
    proxies
      ? String(headers["x-forwarded-for"] ?? "")
          .split(",")
          .at(-proxies)
          ?.trim()
      : socket.remoteAddress;
