import { beforeEach, expect, it, vi } from "vitest";
import { answerCalls, type Call } from "../../../tests/account/answerCalls.ts";
import { device, openGame } from "../../../tests/account/openGame.ts";

interface Sent {
  modules: { module: string; data: string }[];
}

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const VERSION = "KTMZ_LOCALSTAGESIGN_";

beforeEach(() => {
  device.clear();
  // This channel sends all modules in one call.
  vi.stubGlobal("platform", {
    platType: 6001,
    login: (done: (result: object) => void) => done({ code: 0, qlcode: { token: "t" } }),
  });
});

const uploads = (calls: Call[]) => calls.filter(({ path }) => path === "storage/set");
const modulesOf = ({ input }: Call) => (input as Sent).modules.map(({ module }) => module);

/** Opens a game whose server has these modules. `takes`: whether it accepts uploads. */
async function openWith(modules: { module: string; updatetime: number | string; data: string }[], takes = () => true) {
  const game = await openGame("http://server");
  const calls = await answerCalls(({ path, input }) => {
    if (path === "storage/get") return { result: modules };
    if (path !== "storage/set") return { result: { token: "t", userid: 1 } };
    const stored = (input as Sent).modules.map(({ module }) => ({ module, updatetime: Date.now() }));
    return takes() ? { result: stored } : { code: 1004 };
  });
  await game.start();
  return { ...game, calls };
}

it("applies newer modules of the server and uploads the others", async () => {
  const now = Date.now();
  for (const module of ["currencyInfo", "itemInfo", "skinInfo", "roleInfo"])
    device.setItem(VERSION + module, String(now));
  device.setItem("KTMZ_diamond", "3");
  device.setItem("KTMZ_props", '{"8":1}');
  device.setItem("KTMZ_loginToken", "mine");
  device.setItem("KTMZ_LastloginTokenDate", String(now));
  const game = await openWith([
    { module: "currencyInfo", updatetime: String(now + 1), data: '{"_gold":"50","_diamond":null}' },
    { module: "itemInfo", updatetime: now, data: '{"_props":{"8":9}}' },
    { module: "skinInfo", updatetime: now - 1, data: '{"_curSkin":1}' },
    {
      module: "roleInfo",
      updatetime: now + 1,
      data: '{"__proto__":{"hasSkin":1},"_loginToken":"theirs","_isHideModeFirst":"false","_suitProps":5,"_new":1}',
    },
  ]);
  const { user } = game;
  expect([user.gold, user.diamond, user.getPropNum(8), user.curSkin]).toEqual([50, 3, 1, 100102]);
  expect([user.LoginToken, user.isHideModeFirst, user.suiProps]).toEqual(["mine", false, ["", "", ""]]);
  expect(user.hasSkin(1)).toBe(false);
  expect(device.getItem("KTMZ_new")).toBe("1");
  expect(device.getItem(`${VERSION}currencyInfo`)).toBe(String(now + 1));
  expect(uploads(game.calls).map(modulesOf)).toEqual([["itemInfo", "skinInfo"]]);
});

it("keeps later changes of another tab while this one waits for the server", async () => {
  const sent = Date.now() + MINUTE;
  device.setItem("KTMZ_gold", "100");
  const game = await openGame("http://server");
  await answerCalls(({ path }) => {
    if (path !== "storage/get") return { result: { token: "t", userid: 1 } };
    device.setItem(`${VERSION}currencyInfo`, String(sent));
    device.setItem("KTMZ_gold", "130");
    device.setItem("cacheTime", String(sent));
    return { result: [{ module: "currencyInfo", updatetime: sent, data: '{"_gold":120}' }] };
  });
  await game.start();
  await game.until(() => game.session.token && !game.session.serverStorgeData);
  await game.pass(0);
  expect([game.user.gold, device.getItem("KTMZ_gold")]).toEqual([130, "130"]);
});

it("keeps changes after another tab's save, even if an earlier upload is answered last", async () => {
  const game = await openGame("http://server");
  const later = Date.now() + 2 * MINUTE;
  await answerCalls(({ path }) => {
    if (path !== "storage/set") return { result: path === "storage/get" ? [] : { token: "t", userid: 1 } };
    device.setItem(`${VERSION}currencyInfo`, String(later));
    return { result: [{ module: "currencyInfo", updatetime: later - MINUTE }] };
  });
  await game.start();
  await game.until(() => game.session.token && !game.session.serverStorgeData);
  game.user.gold = 120;
  await game.pass(MINUTE);
  game.user.gold = 130;
  const next = await openWith([{ module: "currencyInfo", updatetime: later, data: '{"_gold":120}' }]);
  expect(next.user.gold).toBe(130);
});

it("combines successive changes in one upload, and retries after two minutes", async () => {
  let takes = false;
  const game = await openWith([], () => takes);
  game.user.gold = 1;
  await game.pass(SECOND / 2);
  game.user.gold = 2;
  game.user.addProp(8, 1);
  await game.pass(SECOND / 2);
  const [first] = uploads(game.calls);
  expect((first.input as Sent).modules).toEqual([
    { module: "currencyInfo", data: '{"_gold":2,"_diamond":0}' },
    { module: "itemInfo", data: '{"_props":{"8":1}}' },
  ]);
  game.user.gold = 3;
  game.cache.saveModuleNow("taskInfo");
  await game.pass(MINUTE);
  takes = true;
  await game.pass(MINUTE);
  await game.pass(10 * MINUTE);
  expect(uploads(game.calls).map(modulesOf)).toEqual([
    ["currencyInfo", "itemInfo"],
    ["taskInfo"],
    ["currencyInfo", "itemInfo", "taskInfo"],
  ]);
  expect((uploads(game.calls)[2].input as Sent).modules[0].data).toContain('"_gold":3');
});

it("uploads purchases together with their price, also after a failure, and everything when the page is hidden", async () => {
  let takes = false;
  const game = await openWith([], () => takes);
  game.user.curSkin = 100103;
  await game.pass(SECOND);
  takes = true;
  game.user.gold = 5;
  game.user.roleSkins = [100103];
  await game.pass(SECOND);
  game.user.gold = 6;
  game.hide();
  expect(uploads(game.calls).map(modulesOf)).toEqual([["skinInfo"], ["skinInfo", "currencyInfo"], ["currencyInfo"]]);
});

it("uploads nothing before the server's copy was merged, and never the device's own fields", async () => {
  const game = await openGame("http://server");
  const calls = await answerCalls(() => undefined);
  await game.start();
  game.user.gold = 1;
  await game.pass(10 * MINUTE);
  expect(uploads(calls)).toEqual([]);
  const { roleInfo } = game.cache.moduleKeys;
  expect(roleInfo).toEqual(expect.arrayContaining(["_jetton", "_suitProps", "_dailyFinishTimes", "cacheTime"]));
  expect(roleInfo.filter((field) => ["_gold", "_userId", "_loginToken", "gameStartTime"].includes(field))).toEqual([]);
});

it("waits for the local save before merging", async () => {
  device.setItem("KTMZ_gold", "70");
  device.setItem("KTMZ_props", '{"8":1}');
  device.setItem(`${VERSION}currencyInfo`, String(Date.now()));
  const game = await openGame("http://server");
  const modules = [
    { module: "currencyInfo", updatetime: 1, data: '{"_gold":0}' },
    { module: "itemInfo", updatetime: Date.now(), data: '{"_props":{"8":4}}' },
  ];
  const calls = await answerCalls(({ path }) => ({
    result: path === "storage/get" ? modules : { token: "t", userid: 1 },
  }));
  game.cache.init();
  game.api.loginExecution();
  await game.until(() => game.session.serverStorgeData);
  expect([game.user.gold, uploads(calls)]).toEqual([0, []]);
  game.user.init();
  await game.pass(0);
  expect([game.user.gold, game.user.getPropNum(8)]).toEqual([70, 4]);
  expect((uploads(calls)[0].input as Sent).modules).toEqual([
    { module: "currencyInfo", data: '{"_gold":70,"_diamond":0}' },
  ]);
});

it("keeps the progress on the server when the device refuses it", async () => {
  const now = Date.now();
  device.setItem("KTMZ_gold", "1");
  device.setItem(`${VERSION}currencyInfo`, String(now));
  const game = await openWith([]);
  // Its upload is due in a minute.
  game.user.gold = 80;
  device.isFull = true;
  game.user.gold = 90;
  await game.pass(5000);
  device.isFull = false;
  const [upload] = uploads(game.calls);
  const { modules } = upload.input as Sent;
  const next = await openWith(modules.map(({ module, data }) => ({ module, data, updatetime: now })));
  expect(next.user.gold).toBe(90);
});

it("deletes saves from before July 2023", async () => {
  device.setItem("KTMZ_gold", "9");
  device.setItem("KTMZ_props", '{"8":1}');
  device.setItem(`${VERSION}currencyInfo`, String(Date.UTC(2023, 5, 30)));
  const game = await openWith([]);
  expect([game.user.gold, game.user.getPropNum(8)]).toEqual([0, 1]);
  expect(Date.now() - Number(device.getItem(`${VERSION}currencyInfo`))).toBeLessThan(MINUTE);
});
