/*
 * Plays against a real server process, which the tests kill and restart, and checks that gold,
 * props and daily counts come through. `openAndSave` gives a test its first page with a stored
 * save; `upload` and `untilSaved` then run the game until `isSaved` finds device and server in
 * agreement. All tests share one server and its store and run in order, so each must leave the
 * server running for the next, while the device is emptied in between.
 */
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

/** Whether the server has the device's whole save, and the device knows it. */
async function isSaved({ api, cache, session }: Game): Promise<boolean> {
  // Both checks come before the call, so a page without a token, or one that still holds
  // `serverStorgeData`, sends no request.
  if (!session.token || session.serverStorgeData) return false;
  const stored = await api.call<StoredModule[]>("storage/get", { modules: Object.keys(cache.moduleKeys) });
  // Equal times show that the device knows of the stored version, and equal text that nothing has
  // changed since. A single differing module makes the answer false.
  return stored.every(({ module, updatetime, data }) => {
    return (
      session.serverCacheVersion[module] === updatetime && data === JSON.stringify(cache.moduleRecord(module)[module])
    );
  });
}

/** Advances the game's clock, too, since refused saves are sent again after two minutes. */
async function untilSaved(game: Game): Promise<void> {
  // Each round adds a second of game time, so two minutes take about 120 rounds instead of two
  // real minutes.
  await game.until(async () => {
    await game.pass(1000);
    return isSaved(game);
  });
}

/** Sends the whole save and waits until the server has it. */
async function upload(game: Game): Promise<void> {
  // Waits until the page has compared its save with the server's; `saveAllModules` then writes the
  // current values before the upload is flushed.
  await game.until(() => game.user.onSaved);
  game.cache.saveAllModules();
  game.cache.flushUpload();
  await untilSaved(game);
}

/** Opens a game with so much gold, and stores its save on the server. */
async function openAndSave(gold: number): Promise<Game> {
  const game = await openGame(server.address);
  await game.start();
  await game.until(() => game.user.onSaved);
  game.user.gold = gold;
  await upload(game);
  return game;
}

it("restores progress after a reload, and from the server on an empty device", async () => {
  const first = await openAndSave(120);
  // The prop comes after the upload, so the server isn't known to have it until the reloaded page
  // has uploaded.
  first.user.addProp(8, 3);
  expect(device.getItem("KTMZ_gold")).toBe("120");

  // With its clock set back the server takes new saves for older ones at first.
  await server.kill();
  await server.start(-3000);
  const reloaded = await openGame(server.address);
  await reloaded.start();
  expect(reloaded.user.gold).toBe(120);
  await upload(reloaded);

  // The id is carried over the clearing, so the empty device asks for the same player's save.
  const account = device.getItem("_serveAccountId")!;
  device.clear();
  device.setItem("_serveAccountId", account);
  const empty = await openGame(server.address);
  await empty.start();
  await empty.until(() => empty.user.gold === 120 && empty.user.getPropNum(8) === 3);
  expect(empty.user.onSaved).toBeDefined();
});

it(
  "loses nothing when the server is killed while saves arrive, and sends them again by itself",
  { timeout: 180_000 },
  async () => {
    const game = await openAndSave(1);
    // Saves of 2 to 40 gold are made while the server runs. It is killed after the one of 40, so
    // those of 41 to 60 find no server.
    for (let gold = 2; gold <= 60; gold++) {
      game.user.gold = gold;
      game.cache.saveAllModules();
      await game.pass(0);
      if (gold === 40) await server.kill();
    }
    await game.until(() => game.cache.defaultModule.length === 7);

    // The page is closed before the server is back.
    const account = device.getItem("_serveAccountId")!;
    await server.start();
    const next = await openGame(server.address);
    await next.start();
    await untilSaved(next);
    expect(next.user.gold).toBe(60);

    // Without the device's own save, the 60 gold below can come only from the server.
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

it("restores rewards that the browser hadn't written when it was killed", async () => {
  const game = await openAndSave(100);
  // Taken before the rewards, this copy stands for what the browser had put on disk when it was
  // killed.
  const written = device.copy();
  game.user.gold = 5100;
  game.user.addProp(8, 3);
  await game.pass(1000);
  // At long intervals, since the server limits requests.
  const isStored = async () => {
    await game.pass(0);
    const [stored] = await game.api.call<StoredModule[]>("storage/get", { modules: ["currencyInfo"] });
    // A failed expectation throws, which makes `waitFor` try again until the new gold is stored.
    expect(stored.data).toContain("5100");
  };
  await vi.waitFor(isStored, { timeout: 60_000, interval: 300 });
  // The device is back at 100 gold while the server holds 5100, so the page must prefer the
  // server's save.
  device.restore(written);
  const next = await openGame(server.address);
  await next.start();
  await next.until(() => next.user.onSaved);
  expect([next.user.gold, next.user.getPropNum(8)]).toEqual([5100, 3]);
});

it("goes on without a server, and logs in when it is back", async () => {
  await openAndSave(5);
  await server.kill();
  const game = await openGame(server.address);
  await game.start();
  // With the server gone, this gold comes from the device's storage.
  expect(game.user.gold).toBe(5);
  game.user.gold = 6;
  await game.pass(10_000);
  // The process gets its former port again, so the open page finds it at the same address without
  // a reload.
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
  // Nothing is awaited since the ping was sent, so its answer can't have come yet and this is
  // still the old time.
  const before = game.session.serveTimestamp;
  await game.until(() => game.session.serveTimestamp !== before);
  await game.pass(30_000);
  expect([game.user.getSignDay(), game.user.canSign, game.user.dailyWinTimes]).toEqual([2, true, 0]);
  // The new day clears the daily count of videos but keeps the lasting one.
  expect([game.user.dailyCompleteAdTimes, game.user.perpetualCompleteAdTimes]).toEqual([0, 1]);
});
