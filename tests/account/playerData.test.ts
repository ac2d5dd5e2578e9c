import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { device, openGame } from "./openGame.ts";
import type { StoredModule } from "../../src/account/server/ServerSession.ts";
import { ServerProcess } from "./ServerProcess.ts";

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const server = new ServerProcess();
// Processes start slowly on a busy machine.
vi.setConfig({ testTimeout: MINUTE });

beforeAll(() => server.start());
afterAll(() => server.remove());
beforeEach(() => device.clear());

type Game = Awaited<ReturnType<typeof openGame>>;

/** The server has all that the device holds, and the device knows it. */
async function saved({ api, cache, session }: Game): Promise<boolean> {
  if (!session.token || session.serverStorgeData) return false;
  const stored = await api.call<StoredModule[]>("storage/get", { modules: Object.keys(cache.moduleKeys) });
  return stored.every(({ module, updatetime, data }) => {
    return (
      session.serverCacheVersion[module] === updatetime && data === JSON.stringify(cache.moduleRecord(module)[module])
    );
  });
}

/** Lets the game's time pass, too: what the server refused is sent again two minutes later. */
async function untilSaved(game: Game): Promise<void> {
  await game.until(async () => {
    await game.pass(1000);
    return saved(game);
  });
}

/** Sends the whole save and waits until the server has it. */
async function upload(game: Game): Promise<void> {
  await game.until(() => game.user.onSaved);
  game.cache.saveAllModules();
  game.cache.flushUpload();
  await untilSaved(game);
}

/** A game whose save is at the server too. */
async function openAndSave(gold: number): Promise<Game> {
  const game = await openGame(server.address);
  await game.start();
  await game.until(() => game.user.onSaved);
  game.user.gold = gold;
  await upload(game);
  return game;
}

it("brings progress back after a reload, and from the server to an empty device", async () => {
  const first = await openAndSave(120);
  first.user.addProp(8, 3);
  expect(device.getItem("KTMZ_gold")).toBe("120");

  // Its clock was set back: at first it takes every new save for an older one.
  await server.kill();
  await server.start(-3000);
  const reloaded = await openGame(server.address);
  await reloaded.start();
  expect(reloaded.user.gold).toBe(120);
  await upload(reloaded);

  const account = device.getItem("_serveAccountId")!;
  device.clear();
  device.setItem("_serveAccountId", account);
  const empty = await openGame(server.address);
  await empty.start();
  await empty.until(() => empty.user.gold === 120 && empty.user.getPropNum(8) === 3);
  expect(empty.user.onSaved).toBeDefined();
});

it(
  "loses nothing when the server is killed in the middle of saves, and catches up by itself",
  { timeout: 180_000 },
  async () => {
    const game = await openAndSave(1);
    for (let gold = 2; gold <= 60; gold++) {
      game.user.gold = gold;
      game.cache.saveAllModules();
      await game.pass(0);
      if (gold === 40) await server.kill();
    }
    await game.until(() => game.cache.defaultModule.length === 7);

    // The page may be closed before the server is back.
    const account = device.getItem("_serveAccountId")!;
    await server.start();
    const next = await openGame(server.address);
    await next.start();
    await untilSaved(next);
    expect(next.user.gold).toBe(60);

    device.clear();
    device.setItem("_serveAccountId", account);
    const empty = await openGame(server.address);
    await empty.start();
    await empty.until(async () => {
      await empty.pass(100);
      return empty.user.gold === 60;
    });
  },
);

it("finds what was won just before the browser was killed, though the device had not written it yet", async () => {
  const game = await openAndSave(100);
  const written = device.copy();
  game.user.gold = 5100;
  game.user.addProp(8, 3);
  await game.pass(1000);
  // Rarely: the server refuses who asks too often.
  const isStored = async () => {
    await game.pass(0);
    const [stored] = await game.api.call<StoredModule[]>("storage/get", { modules: ["currencyInfo"] });
    expect(stored.data).toContain("5100");
  };
  await vi.waitFor(isStored, { timeout: 60_000, interval: 300 });
  device.restore(written);
  const next = await openGame(server.address);
  await next.start();
  await next.until(() => next.user.onSaved);
  expect([next.user.gold, next.user.getPropNum(8)]).toEqual([5100, 3]);
});

it("plays on without a server, and logs in once it is back", async () => {
  await openAndSave(5);
  await server.kill();
  const game = await openGame(server.address);
  await game.start();
  expect(game.user.gold).toBe(5);
  game.user.gold = 6;
  await game.pass(10_000);
  await server.start();
  await untilSaved(game);
  expect(game.user.gold).toBe(6);
});

it("begins a new day by the server's clock", async () => {
  const game = await openAndSave(0);
  await game.pass(30_000);
  game.user.addSign(1);
  game.user.dailyWinTimes = 4;
  game.user.countVideo();
  await game.pass(30_000);
  expect([game.user.getSignDay(), game.user.canSign]).toEqual([1, false]);

  await server.kill();
  await server.start(DAY);
  game.api.pingServerTime();
  const before = game.session.serveTimestamp;
  await game.until(() => game.session.serveTimestamp !== before);
  await game.pass(30_000);
  expect([game.user.getSignDay(), game.user.canSign, game.user.dailyWinTimes]).toEqual([2, true, 0]);
  expect([game.user.dailyCompleteAdTimes, game.user.perpetualCompleteAdTimes]).toEqual([0, 1]);
});
