import { once } from "node:events";
import { createServer, type IncomingMessage, type Server } from "node:http";
import { connect, type AddressInfo } from "node:net";
import { afterAll, beforeAll, describe, expect, it, vi } from "vitest";
import { AesCipher } from "../src/account/server/AesCipher.ts";
import { addressBehind } from "./ServerSettings.ts";
import { createGameServer, REQUEST_LIMIT, type GameServer } from "./createGameServer.ts";
import { networkOf } from "./networkOf.ts";
import type { Limits } from "./ServerSettings.ts";

const KEY = "0123456789abcdef";
const cipher = new AesCipher(KEY);
const MIDNIGHT = Date.UTC(2024, 4, 1, 16);
let now = MIDNIGHT - 1000;
const limits: Limits = {
  requests: { atOnce: 1e6, perSecond: 1 },
  logins: { atOnce: 40, perSecond: 0 },
  accounts: { atOnce: 15, perSecond: 0 },
  calls: { atOnce: 50, perSecond: 0 },
};
/** Simulated address of the client. */
let clientAddress = "first";
let game: GameServer;
let web: Server;
let address: string;

interface Reply {
  status: number;
  code: number;
  svrts: number;
  result: unknown;
}

beforeAll(async () => {
  const channelUser = async (channel: string, code: string) => (code === "forged" ? undefined : `${channel} user`);
  game = await createGameServer({
    store: { file: ":memory:" },
    secretKey: KEY,
    now: () => now,
    channelUser,
    limits,
    addressOf: () => clientAddress,
  });
  web = createServer({ maxHeaderSize: REQUEST_LIMIT }, (request, response) => {
    if (!game.handle(request, response)) response.writeHead(404).end();
  });
  await new Promise<void>((resolve) => web.listen(0, "127.0.0.1", resolve));
  address = `http://127.0.0.1:${(web.address() as AddressInfo).port}`;
});

afterAll(async () => {
  web.close();
  web.closeAllConnections();
  await game.close();
});

function parcel(content: unknown, key = KEY, ts: unknown = now) {
  const data = cipher.aes(content);
  return { ts, data, sign: cipher.signHash(`${data}${String(ts)}${key}`) };
}

async function read(response: Response): Promise<Reply> {
  const { data, ...answer } = (await response.json()) as { code: number; svrts: number; data?: string };
  const result = data === undefined ? undefined : (cipher.aesDecrypt(data) as { data: unknown }).data;
  return { status: response.status, ...answer, result };
}

const post = async (body: string) => read(await fetch(`${address}/api/bus`, { method: "POST", body }));

const call = (path: string, input?: unknown, token?: string) =>
  post(
    JSON.stringify(parcel({ query: JSON.stringify(input ?? null), path, headers: { "vodr-game-user-token": token } })),
  );

async function logIn(username = "abcDEF1234"): Promise<string> {
  const { result } = await call("login/account", { username, password: "" });
  return (result as { token: string }).token;
}

const gold = (amount: number) => ({ modules: [{ module: "currencyInfo", data: JSON.stringify({ _gold: amount }) }] });
const currencies = async (token: string) => (await call("storage/get", { modules: ["currencyInfo"] }, token)).result;

describe("game server", () => {
  it("separates accounts, and increases versions even if the clock is set back", async () => {
    const [mine, other] = [await logIn("account001"), await logIn("account002")];
    expect(await currencies(mine)).toEqual([{ module: "currencyInfo", updatetime: 0, data: "" }]);
    const first = (await call("storage/set", gold(5), mine)).result;
    now -= 60_000;
    const second = (await call("storage/set", gold(7), mine)).result;
    now += 60_000;
    expect(first).toEqual([{ module: "currencyInfo", updatetime: now }]);
    expect(second).toEqual([{ module: "currencyInfo", updatetime: now + 1 }]);
    expect(await currencies(await logIn("account001"))).toEqual([{ ...gold(7).modules[0], updatetime: now + 1 }]);
    expect(await currencies(other)).toEqual([{ module: "currencyInfo", updatetime: 0, data: "" }]);
  });

  it("finds the account by the cookie of a browser without storage", async () => {
    const login = async (path: string, input: object, more = {}) => {
      const body = JSON.stringify(parcel({ query: JSON.stringify(input), path, headers: {} }));
      const headers = { "content-type": "application/json", ...more };
      const response = await fetch(`${address}/api/bus`, { method: "POST", body, headers });
      return { cookie: response.headers.get("set-cookie") ?? "", ...(await read(response)) };
    };
    const first = await login("login/account", { username: "account050" });
    expect(first.cookie).toMatch(/^castle-account=account050; .*Max-Age=34560000; HttpOnly; SameSite=Strict$/);
    const cookie = `theme=dark; ${first.cookie.split(";")[0]}`;
    const back = await login("login/remembered", {}, { cookie, "x-forwarded-proto": "https" });
    expect(back.result).toMatchObject({ username: "account050", userid: (first.result as { userid: number }).userid });
    expect(back.cookie).toMatch(/^castle-account=account050; .*Secure$/);
    expect(await login("login/account", { username: "account051" }, { cookie })).toMatchObject({
      cookie: expect.stringContaining("account051"),
    });
    const form = { "content-type": "text/plain; application/json" };
    expect(await login("login/account", { username: "account051" }, form)).toMatchObject({ code: 0, cookie: "" });
    for (const none of ["", "castle-account=a;b", "castle-account="]) {
      expect(await login("login/remembered", {}, { cookie: none })).toMatchObject({ code: 2003, cookie: "" });
    }
  });

  it("reads packages from the address", async () => {
    const { ts, data, sign } = parcel({ query: '{"username":"account003"}', path: "login/account", headers: {} });
    const response = await fetch(`${address}/api/bus?ts=${ts as number}&data=${data}&sign=${sign}`);
    // Links on other sites could do this, so it sets no cookie.
    expect(response.headers.get("set-cookie")).toBeNull();
    expect(await read(response)).toMatchObject({ status: 200, code: 0, svrts: now });
  });

  it.each([
    ["quellin", { code: "a" }, { code: "forged" }, { token: "a" }],
    ["taldra", { token: "a" }, { token: "forged" }, { token: 5 }],
    ["oskel", { token: "a" }, { token: "forged" }, {}],
    ["brastow", { token: "a", code: "b" }, { token: "forged" }, null],
    ["ferrun", { username: "id", password: "castle-night-device" }, { username: "id", password: "x" }, { username: 0 }],
  ])("logs in known players of %s only", async (channel, good, forged, broken) => {
    expect(await call(`login/${channel}`, good)).toMatchObject({ code: 0, result: { token: expect.any(String) } });
    expect(await call(`login/${channel}`, forged)).toMatchObject({ code: 2003 });
    expect(await call(`login/${channel}`, broken)).toMatchObject({ code: 2002 });
  });

  it("counts adverts by days that begin at midnight UTC+8", async () => {
    const token = await logIn();
    const watched = async () => (await call("vip/state", null, token)).result;
    await call("adverts/watched", null, token);
    expect((await call("adverts/watched", null, token)).result).toEqual({ current_watch_count: 2 });
    expect(await watched()).toMatchObject({ current_watch_count: 2 });
    now = MIDNIGHT;
    expect(await watched()).toMatchObject({ current_watch_count: 0 });
    expect((await call("adverts/watched", null, token)).result).toEqual({ current_watch_count: 1 });
  });

  it("finds forbidden words despite spaces, capitals and wide letters", async () => {
    const token = await logIn();
    const words = async (name: string) => (await call("badwords/filtration", name, token)).result;
    expect(await words("月下小猫")).toEqual({ words: [] });
    expect(await words("Ａd mIn官.方")).toEqual({ words: ["官方", "admin"] });
  });

  it("returns switches and notices without a package", async () => {
    const switches: unknown = await (await fetch(`${address}/api/switches?appid=1`)).json();
    expect(switches).toMatchObject({
      success: true,
      biz: expect.arrayContaining([{ switchName: "banner", switchStatus: false }]),
    });
    expect(await (await fetch(`${address}/api/notices`)).json()).toMatchObject({ seconds: expect.any(Number) });
    expect((await fetch(`${address}/api/other`)).status).toBe(404);
  });

  it("refuses broken, forged and forbidden calls without changes", async () => {
    const token = await logIn();
    await call("storage/set", gold(1), token);
    const set = (input: unknown) => call("storage/set", input, token);
    const signed = parcel({
      query: JSON.stringify(gold(9)),
      path: "storage/set",
      headers: { "vodr-game-user-token": token },
    });
    const cases: [number, number, Promise<Reply>][] = [
      [400, 1000, post("{")],
      [400, 1000, post("null")],
      [400, 1000, post(JSON.stringify(parcel("text")))],
      [400, 1000, post(JSON.stringify({ ...signed, ts: "1;2" }))],
      [403, 1001, post(JSON.stringify({ ...signed, ts: 2 }))],
      [403, 1001, post(JSON.stringify(parcel({}, "another key")))],
      [200, 3001, set({ modules: [{ module: "itemInfo", data: '{"a":"\ud800"}' }] })],
      [200, 3003, set({ modules: [{ module: "itemInfo", data: JSON.stringify({ a: "x".repeat(20_000) }) }] })],
      [413, 1000, post(JSON.stringify({ ...signed, more: "x".repeat(4 * REQUEST_LIMIT) }))],
      [200, 1002, call("toString", null, token)],
      [200, 200, call("storage/set", gold(9))],
      [200, 100, call("storage/set", gold(9), "unknown")],
      [200, 2003, call("login/account", { username: "guess" })],
      [200, 3001, set({ modules: [{ module: "other", data: "{}" }] })],
      [200, 3001, set({ modules: [...gold(9).modules, { module: "itemInfo", data: "[" }] })],
    ];
    for (const [status, code, reply] of cases) expect(await reply).toMatchObject({ status, code, svrts: now });
    expect(await currencies(token)).toMatchObject([{ data: '{"_gold":1}' }]);
  });

  it("refuses replayed packages, and treats a wrong clock as a replay", async () => {
    const token = await logIn("account003");
    const recorded = (input: unknown, path = "storage/set") =>
      JSON.stringify(parcel({ query: JSON.stringify(input), path, headers: { "vodr-game-user-token": token } }));
    const [old, login] = [recorded(gold(1)), recorded({ username: "account003" }, "login/account")];
    now += 1000;
    expect(await post(recorded(gold(2)))).toMatchObject({ code: 0 });
    expect(await post(old)).toMatchObject({ code: 3001 });
    now += 10 * 60_000;
    for (const body of [old, login]) expect(await post(body)).toMatchObject({ status: 200, code: 100, svrts: now });
    expect(await currencies(token)).toMatchObject([{ data: '{"_gold":2}' }]);
  });

  it("limits new accounts, logins and calls per address", async () => {
    clientAddress = "crowded";
    const token = await logIn("account100");
    const codes = async (count: number, ask: (i: number) => Promise<Reply>) => {
      const seen = [];
      for (let i = 0; i < count; i++) seen.push((await ask(i)).code);
      return new Set(seen.slice(-5));
    };
    // Refused new accounts don't use up logins.
    expect(await codes(100, (i) => call("login/account", { username: `newcomerWithoutRoom${i}` }))).toEqual(
      new Set([2005]),
    );
    expect(await call("login/account", { username: "account100" })).toMatchObject({ code: 0 });
    // Wrong short names may be guesses, so they count.
    expect(await codes(50, (i) => call("login/account", { username: `guess${10_000 + i}` }))).toEqual(new Set([2005]));
    expect(await call("login/account", { username: "account100" })).toMatchObject({ code: 2005 });
    expect(await codes(60, () => call("vip/state", null, token))).toEqual(new Set([1003]));
    clientAddress = "quiet";
    expect(await call("vip/state", null, await logIn("account200"))).toMatchObject({ code: 0 });
  });

  it.each([
    ["::ffff:10.0.0.1", "::ffff:10.0.0.1"],
    ["2001:db8:1:2:3:4:5:6", "2001:db8:1:2"],
    ["2001:db8::6", "2001:db8:0:0"],
    ["::1", "0:0:0:0"],
  ])("counts %s as network %s", (address, network) => expect(networkOf(address)).toBe(network));

  it.each([
    [0, "1.1.1.1", "9.9.9.9"],
    [1, "1.1.1.1, 2.2.2.2", "2.2.2.2"],
    [2, "forged, 1.1.1.1, 2.2.2.2", "1.1.1.1"],
  ])("trusts %i proxies", (proxies, said, address) => {
    const request = { headers: { "x-forwarded-for": said }, socket: { remoteAddress: "9.9.9.9" } };
    expect(addressBehind(proxies)(request as unknown as IncomingMessage)).toBe(address);
  });

  it("survives ten thousand broken requests", async () => {
    const log = vi.spyOn(console, "error").mockImplementation(() => {});
    const random = () => String.fromCharCode(...crypto.getRandomValues(new Uint8Array(40)));
    const breakOff = async () => {
      const socket = connect(Number(new URL(address).port), "127.0.0.1");
      await once(socket, "connect");
      socket.end("POST /api/bus HTTP/1.1\r\nhost: a\r\ncontent-length: 99\r\n\r\n{").resume();
      await once(socket, "close");
    };
    const broken = async (i: number) => {
      if (i % 10 === 0) await breakOff();
      else if (i % 2) await post(random());
      else
        await fetch(`${address}/api/bus?ts=1&data=${encodeURIComponent(random())}&sign=%zz`).then((response) =>
          response.text(),
        );
    };
    for (let i = 0; i < 10_000; i += 100) await Promise.all(Array.from({ length: 100 }, (_, k) => broken(i + k)));
    expect(log).not.toHaveBeenCalled();
    log.mockRestore();
    expect(await logIn()).toBeTruthy();
  }, 60_000);
});
