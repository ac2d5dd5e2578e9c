import { readFile } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { AesCipher } from "../src/account/AesCipher.ts";
import { calls, logins } from "./calls.ts";
import { openPackage } from "./openPackage.ts";
import { PlayerStore } from "./PlayerStore.ts";
import { readBody } from "./readBody.ts";
import { Refusal, ResultCode } from "./Refusal.ts";
import { localSettings, type ServerSettings } from "./ServerSettings.ts";

/** Bytes of a request. Packages may also come in the address, so the web server's `maxHeaderSize` must allow as much. */
export const REQUEST_LIMIT = 256 * 1024;

export interface GameServer {
  /** Answers a request to the game server. False, and nothing done, for every other address. */
  handle(request: IncomingMessage, response: ServerResponse): boolean;
  /** Closes the database. Call it when no request is open. */
  close(): void;
}

/** Only there to complete a request's path. */
const ANY_HOST = "http://localhost";

interface Answer {
  code: number;
  /** Cipher text of the result. */
  data?: string;
  msg?: string;
}

/** The part of the back end that the game talks to, for use in any web server. */
export function createGameServer(changed: Partial<ServerSettings> = {}): GameServer {
  const settings = { ...localSettings, ...changed };
  const store = new PlayerStore(settings.databaseFile);
  const cipher = new AesCipher(settings.secretKey);

  async function answerPackage(request: IncomingMessage, address: URL): Promise<Answer> {
    const sent =
      request.method === "POST"
        ? parse(await readBody(request, REQUEST_LIMIT))
        : Object.fromEntries(address.searchParams);
    const { path, input, token } = openPackage(sent, cipher, settings.secretKey);
    const result = await run(path, input, token);
    return { code: ResultCode.success, data: cipher.aes({ data: result }) };
  }

  async function run(path: string, input: unknown, token: string | undefined): Promise<unknown> {
    const context = { store, settings, now: settings.now() };
    const login = logins.get(path);
    if (login) return login(input, context);
    const call = calls.get(path);
    if (!call) throw new Refusal(ResultCode.unknownCall, "no such call");
    if (!token) throw new Refusal(ResultCode.notLoggedIn, "not logged in");
    const account = store.accountOf(token, context.now);
    if (account === undefined) throw new Refusal(ResultCode.unknownToken, "unknown token");
    return call(input, { ...context, account });
  }

  const readSwitches = async () => parse(await readFile(settings.switchesFile, "utf8")) as Switches;

  const routes = new Map<string, (request: IncomingMessage, address: URL) => object | Promise<object>>([
    ["/api/bus", answerPackage],
    ["/api/time", () => ({ code: ResultCode.success })],
    ["/api/switches", async () => ({ success: true, biz: listSwitches(await readSwitches()) })],
    ["/api/notices", async () => ({ seconds: (await readSwitches()).secondsBetweenNotices })],
  ]);

  return {
    handle(request, response) {
      if (!URL.canParse(request.url ?? "", ANY_HOST)) return false;
      const address = new URL(request.url ?? "", ANY_HOST);
      const route = routes.get(address.pathname);
      if (route) void answer(response, settings.now, async () => route(request, address));
      return route !== undefined;
    },
    close: () => store.close(),
  };
}

interface Switches {
  secondsBetweenNotices: number;
  switches: Record<string, unknown>;
}

const listSwitches = ({ switches }: Switches) =>
  Object.entries(switches).map(([switchName, switchStatus]) => ({ switchName, switchStatus }));

/** Sends what the work gives, or why it failed, with the server's time. Never throws. */
async function answer(response: ServerResponse, now: () => number, work: () => Promise<object>): Promise<void> {
  let status = 200;
  let body: object;
  try {
    body = await work();
  } catch (error) {
    const refusal = error instanceof Refusal ? error : new Refusal(ResultCode.serverFault, "server fault", 500);
    if (refusal !== error) console.error("game server:", error);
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

function parse(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    throw new Refusal(ResultCode.badPackage, "not JSON", 400);
  }
}
