/*
 * Checks that saves which arrive late, or were made under a wrong device clock, cost the player
 * nothing. The server runs in this process with its store in memory and takes its time from `now`,
 * while `visit` opens a page whose saves wait in `pending` until `arrive` delivers them. Tests set
 * `delay` and `ahead` before they save, since both are read when a save is made or sent.
 */
import { once } from "node:events";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { createGameServer } from "../../server/createGameServer.ts";
import type { HttpAnswer } from "../../src/engine/device/http.ts";
import { device, openGame } from "./openGame.ts";

const SECOND = 1000;
const HOUR = 3600 * SECOND;
const DAY = 24 * HOUR;
/** ms after which the game gives a request up. */
const TIMEOUT = 5 * SECOND;

/** The server's time. */
let now = Date.UTC(2026, 0, 10);
/** ms by which the device's clock is fast. */
let ahead = 0;
/** ms from the device to the server. */
let delay = 0;
/** Saves that haven't reached the server yet. */
let pending: (() => Promise<void>)[] = [];

const free = { atOnce: Infinity, perSecond: 0 };
const limits = { requests: free, logins: free, accounts: free, calls: free };
const server = await createGameServer({ store: { file: ":memory:" }, now: () => now, limits });
const web = createServer((request, response) => void server.handle(request, response));

beforeAll(async () => once(web.listen(0, "127.0.0.1"), "listening"));
afterAll(async () => {
  web.close();
  // `close` lets busy connections go on, so they are cut before the game server closes.
  web.closeAllConnections();
  await server.close();
});
beforeEach(() => {
  device.clear();
  Object.assign(globalThis, { platform: undefined });
  // `now` is left out: the server's time only grows from test to test.
  [ahead, delay, pending] = [0, 0, []];
});

/** Number of the open page. Answers to earlier pages are dropped. */
let page = 0;

/** Opens the game, and waits until it has compared the saves of device and server. */
async function visit() {
  const game = await openGame(`http://127.0.0.1:${(web.address() as AddressInfo).port}`);
  const { runningClock } = await import("../../src/engine/time/runningClock.ts");
  const { http } = await import("../../src/engine/device/http.ts");
  const { ServerCalls } = await import("../../src/account/server/ServerCalls.ts");
  runningClock.set(() => now + ahead);
  // The real functions are taken before the spies replace them, or the spies would call
  // themselves.
  const [own, pack, send] = [++page, ServerCalls.makeRequestPackage.bind(ServerCalls), http.request];
  let path = "";
  // The body of a request is encrypted, so its path is noted here. This works as long as each
  // request directly follows its own package.
  vi.spyOn(ServerCalls, "makeRequestPackage").mockImplementation((data, to) => pack(data, (path = to)));
  vi.spyOn(http, "request").mockImplementation(async (request) => {
    const answer = path === "storage/set" ? await sendDelayed(() => send(request)) : await send(request);
    // The page number is compared after the wait, so an answer that comes after a newer visit
    // never settles.
    return own === page ? answer : new Promise<never>(() => {});
  });
  await game.start();
  await game.until(async () => {
    await game.pass(SECOND);
    return game.user.onSaved;
  });
  return game;
}

type Game = Awaited<ReturnType<typeof visit>>;

function sendDelayed(send: () => Promise<HttpAnswer>): Promise<HttpAnswer> {
  return new Promise((answer) => {
    // A promise settles once. With a delay of 8 s the page gets a timeout immediately, yet the
    // save stays queued and still reaches the server; with 3 s the page waits for `arrive`.
    pending.push(async () => answer(await send()));
    if (delay > TIMEOUT) answer({ ok: false, status: 0, data: "", error: "timeout" });
  });
}

/** Delivers all pending saves. */
async function arrive(): Promise<void> {
  now += delay;
  // `splice` empties the list first, so saves queued during delivery wait for the next call.
  for (const send of pending.splice(0)) await send();
}

async function save(game: Game): Promise<void> {
  game.cache.saveAllModules();
  await game.pass(0);
}

const delays = [0, 3, 8, 15].map((seconds) => seconds * SECOND);
/**
 * Zero is listed once, which gives 9 clock changes and, with 4 delays, 36 cases.
 */
const clocks = [0, 60 * SECOND, HOUR, DAY, 365 * DAY].flatMap((by) => (by ? [by, -by] : [by]));
const cases = delays.flatMap((delay) => clocks.map((clock) => [delay / SECOND, clock / SECOND]));

it.each(cases)(
  "keeps rewards won after a save that takes %i s, with the clock changed by %i s",
  async (seconds, moved) => {
    for (const comesFirst of [true, false]) {
      device.clear();
      [delay, ahead] = [0, 0];
      const game = await visit();
      game.user.gold = 50;
      await save(game);
      await arrive();
      now += 60 * SECOND;
      [delay, ahead] = [seconds * SECOND, moved * SECOND];
      game.user.gold = 110;
      await save(game);
      // The save made above holds 110 gold, without this gold and the prop.
      game.user.gold = 610;
      game.user.addProp(8, 1);
      if (comesFirst) await arrive();
      // The second visit shows that whatever the first one sent did no harm on arrival.
      for (let visits = 0; visits < 2; visits++) {
        const next = await visit();
        expect([next.user.gold, next.user.getPropNum(8)]).toEqual([610, 1]);
        await arrive();
      }
    }
  },
);

it("takes over a later save of another device after a lost answer and a clock a year ahead", async () => {
  const first = await visit();
  ahead = 365 * DAY;
  first.user.gold = 110;
  await save(first);
  await arrive();
  [delay, ahead] = [8 * SECOND, 0];
  await first.until(async () => {
    await first.pass(SECOND);
    // The first save is sent before the next login, and refused.
    return pending.length > 1;
  });
  await arrive();
  first.user.gold = 120;
  const mine = device.copy();

  delay = 0;
  // With nothing but the account's id left, the next page acts as a second, empty device of the
  // same player.
  device.restore([["_serveAccountId", device.getItem("_serveAccountId")!]]);
  const other = await visit();
  expect(other.user.gold).toBe(110);
  other.user.gold = 400;
  await save(other);
  // With no delay `arrive` leaves the clock alone, so it is moved here to make this save later.
  now += SECOND;
  await arrive();
  await other.pass(0);

  device.restore(mine);
  expect((await visit()).user.gold).toBe(400);
});
