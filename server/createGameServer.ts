import { readFile } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { AesCipher } from "../src/account/server/AesCipher.ts";
import { Allowance, type Rate } from "./Allowance.ts";
import { type Allowances, calls, logins } from "./calls.ts";
import { networkOf } from "./networkOf.ts";
import { openPackage, type OpenedPackage } from "./openPackage.ts";
import { PlayerStore } from "./PlayerStore.ts";
import { readBody } from "./readBody.ts";
import { Refusal, ResultCode } from "./Refusal.ts";
import { localSettings, type ServerSettings } from "./ServerSettings.ts";

/** Bytes of a request. Packages may also come in the address, so the web server's `maxHeaderSize` must allow as much. */
export const REQUEST_LIMIT = 256 * 1024;

/** ms between a package's time and the server's. One that was recorded is no use later. */
const MOST_APART = 5 * 60_000;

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
  const allow = ([name, rate]: [string, Rate]) => [name, new Allowance(rate, () => performance.now())];
  const allowances = Object.fromEntries(Object.entries(settings.limits).map(allow)) as Allowances;
  const callerOf = (request: IncomingMessage) => networkOf(settings.addressOf(request) ?? "");

  async function answerPackage(request: IncomingMessage, address: URL): Promise<Answer> {
    const sent =
      request.method === "POST"
        ? parse(await readBody(request, REQUEST_LIMIT))
        : Object.fromEntries(address.searchParams);
    const result = await run(openPackage(sent, cipher, settings.secretKey), callerOf(request));
    return { code: ResultCode.success, data: cipher.aes({ data: result }) };
  }

  async function run({ sent, path, input, token }: OpenedPackage, caller: string): Promise<unknown> {
    const context = { store, settings, allowances, caller, sent, now: settings.now() };
    // The game learns the time from this answer, and logs in again.
    if (Math.abs(sent - context.now) > MOST_APART) throw new Refusal(ResultCode.unknownToken, "sent at another time");
    const login = logins.get(path);
    if (login) return login(input, context);
    const call = calls.get(path);
    if (!call) throw new Refusal(ResultCode.unknownCall, "no such call");
    if (!token) throw new Refusal(ResultCode.notLoggedIn, "not logged in");
    const account = store.accountOf(token, context.now);
    if (account === undefined) throw new Refusal(ResultCode.unknownToken, "unknown token");
    if (!allowances.calls.take(account)) throw new Refusal(ResultCode.tooManyRequests, "too many calls");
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
      if (!route) return false;
      void answer(response, settings.now, async () => {
        if (!allowances.requests.take(callerOf(request))) throw new Refusal(ResultCode.tooManyRequests, "too many requests");
        return route(request, address);
      });
      return true;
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
