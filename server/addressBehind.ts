import type { IncomingMessage } from "node:http";

/** Says from where a request comes when so many proxies stand before the server: each adds at the end who asked it. */
export const addressBehind =
  (proxies: number) =>
  ({ headers, socket }: IncomingMessage): string | undefined =>
    proxies
      ? String(headers["x-forwarded-for"] ?? "")
          .split(",")
          .at(-proxies)
          ?.trim()
      : socket.remoteAddress;
