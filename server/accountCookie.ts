import type { IncomingMessage, ServerResponse } from "node:http";

const NAME = "castle-account";
/** In seconds: as long as browsers allow. */
const LIFETIME = 400 * 24 * 3600;

/** Browsers may throw away what a page has stored. This keeps the account's name elsewhere, out of reach of scripts. */
export const accountCookie = {
  read({ headers }: IncomingMessage): string | undefined {
    const cookies = (headers.cookie ?? "").split(";").map((pair) => pair.trim().split("="));
    return cookies.find(([name]) => name === NAME)?.[1];
  },

  /**
   * Called before the answer begins. `account`: letters and digits. Only the game's own page can send JSON: a link or
   * a form on another site can't put a stranger's account into the player's browser.
   */
  write(account: string, request: IncomingMessage, response: ServerResponse): void {
    if (!request.headers["content-type"]?.startsWith("application/json")) return;
    const isSafe = "encrypted" in request.socket || request.headers["x-forwarded-proto"] === "https";
    const rules = `Path=/api; Max-Age=${LIFETIME}; HttpOnly; SameSite=Strict${isSafe ? "; Secure" : ""}`;
    response.setHeader("set-cookie", `${NAME}=${account}; ${rules}`);
  },
};
