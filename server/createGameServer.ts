import { readFile } from "node:fs/promises";
import type { IncomingMessage, ServerResponse } from "node:http";
import { Allowance, type Rate } from "./Allowance.ts";
import type { Allowances, CallContext } from "./CallContext.ts";
import { Refusal, ResultCode } from "./Refusal.ts";
import { localSettings, type ServerSettings } from "./ServerSettings.ts";
import { accountCookie } from "./accountCookie.ts";
import { logFault } from "./logFault.ts";
import { networkOf } from "./networkOf.ts";
import { openPackage } from "./openPackage.ts";
import { openStore } from "./openStore.ts";
import { runCall } from "./runCall.ts";
import { AesCipher } from "../src/account/server/AesCipher.ts";

/** Sends the result of a call or its error code, with the server's time. Never throws. */
async function answer(response: ServerResponse, now: () => number, work: () => Promise<object>): Promise<void> {
  let status = 200;
  let body: object;
  try {
    body = await work();
  } catch (error) {
    const refusal = error instanceof Refusal ? error : new Refusal(ResultCode.serverFault, "server fault", 500);
    if (refusal !== error) logFault("game server", error);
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

/** Reads a request's body as text. Refuses bodies beyond the limit without storing them. */
function readBody(request: IncomingMessage, limit: number): Promise<string> {
  return new Promise((resolve, reject) => {
    const chunks: Buffer[] = [];
    let length = 0;
    const refuse = (reason: string, status: number) => {
      request.removeAllListeners("data").resume();
      reject(new Refusal(ResultCode.badPackage, reason, status));
    };
    request.on("data", (chunk: Buffer) => {
      length += chunk.length;
      if (length > limit) refuse(`more than ${limit} bytes`, 413);
      else chunks.push(chunk);
    });
    request.on("end", () => resolve(Buffer.concat(chunks).toString()));
    request.on("error", () => refuse("the request broke off", 400));
  });
}

/**
 * Maximum size of a request in bytes. Packages may be in the address, so the web server's `maxHeaderSize` has to match.
 */
export const REQUEST_LIMIT = 256 * 1024;

export interface GameServer {
  /** Handles a request to the game server. Returns false for other addresses. */
  handle(request: IncomingMessage, response: ServerResponse): boolean;
  /** Closes the store. Call it after the last request. */
  close(): Promise<void>;
}

type Route = (request: IncomingMessage, response: ServerResponse) => object | Promise<object>;

/** Creates the game's back end, for use in any web server. Throws a readable error if the store can't be opened. */
export async function createGameServer(changed: Partial<ServerSettings> = {}): Promise<GameServer> {
  const settings = { ...localSettings, ...changed };
  const store = await openStore(settings.store);
  const cipher = new AesCipher(settings.secretKey);
  const allow = ([name, rate]: [string, Rate]) => [name, new Allowance(rate, () => performance.now())];
  const allowances = Object.fromEntries(Object.entries(settings.limits).map(allow)) as Allowances;
  const callerOf = (request: IncomingMessage) => networkOf(settings.addressOf(request) ?? "");

  const answerPackage: Route = async (request, response) => {
    const sent =
      request.method === "POST" ? parse(await readBody(request, REQUEST_LIMIT)) : packageInAddress(request.url!);
    const opened = openPackage(sent, cipher, settings.secretKey);
    const context: CallContext = {
      store,
      settings,
      allowances,
      caller: callerOf(request),
      sent: opened.sent,
      now: settings.now(),
      remembered: accountCookie.read(request),
      remember: (account) => accountCookie.write(account, request, response),
    };
    const result = await runCall(opened, context);
    return { code: ResultCode.success, data: cipher.aes({ data: result }) };
  };

  const readSwitches = async () => parse(await readFile(settings.switchesFile, "utf8")) as Switches;

  const routes = new Map<string, Route>([
    ["/api/bus", answerPackage],
    ["/api/time", () => ({ code: ResultCode.success })],
    ["/api/switches", async () => ({ success: true, biz: listSwitches(await readSwitches()) })],
    ["/api/notices", async () => ({ seconds: (await readSwitches()).secondsBetweenNotices })],
  ]);

  return {
    handle(request, response) {
      const route = routes.get(request.url!.split("?", 1)[0]);
      if (!route) return false;
      void answer(response, settings.now, async () => {
        if (!allowances.requests.take(callerOf(request)))
          throw new Refusal(ResultCode.tooManyRequests, "too many requests");
        return route(request, response);
      });
      return true;
    },
    close: () => store.close(),
  };
}

/** The three parameters of a package. Further ones are ignored, since parsing thousands would be slow. */
const packageInAddress = (url: string) =>
  Object.fromEntries(new URLSearchParams(url.split("?", 2)[1]?.split("&", 3).join("&")));

interface Switches {
  secondsBetweenNotices: number;
  switches: Record<string, unknown>;
}

const listSwitches = ({ switches }: Switches) =>
  Object.entries(switches).map(([switchName, switchStatus]) => ({ switchName, switchStatus }));

function parse(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    throw new Refusal(ResultCode.badPackage, "not JSON", 400);
  }
}
