import type { IncomingMessage, ServerResponse } from "node:http";

const COOKIE_NAME = "castle-account";
/** In seconds; the maximum that browsers allow. */
const LIFETIME = 400 * 24 * 3600;

/** Stores the account's name in case the browser deletes the page's storage. Scripts can't read it. */
export const accountCookie = {
  read({ headers }: IncomingMessage): string | undefined {
    const cookies = (headers.cookie ?? "").split(";").map((pair) => pair.trim().split("="));
    return cookies.find(([name]) => name === COOKIE_NAME)?.[1];
  },

  /**
   * Sets the cookie before the answer starts. `account`: only letters and digits. Requires a JSON request, which other
   * sites can't send.
   */
  write(account: string, request: IncomingMessage, response: ServerResponse): void {
    if (!request.headers["content-type"]?.startsWith("application/json")) return;
    const isSafe = "encrypted" in request.socket || request.headers["x-forwarded-proto"] === "https";
    const rules = `Path=/api; Max-Age=${LIFETIME}; HttpOnly; SameSite=Strict${isSafe ? "; Secure" : ""}`;
    response.setHeader("set-cookie", `${COOKIE_NAME}=${account}; ${rules}`);
  },
};
