/*
 * Tests login, loading of the save and the VIP query against a simulated server in simulated time.
 * A test opens the game, sets the server's answers with `answerCalls` and only then starts it, so
 * that the first request already meets them. The recorded calls show which paths were requested,
 * when, and with which token. The device keeps its storage when a test opens the game again, which
 * stands for a restart.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { answerCalls } from "../../../tests/account/answerCalls.ts";
import { device, openGame } from "../../../tests/account/openGame.ts";
import type { PlatformLogin } from "../channels/DefaultPlatform.ts";

const login = { result: { token: "new", userid: 7 } };
const remembered = { result: { ...login.result, username: "remembered1" } };
const noModules = { result: [] };

beforeEach(() => {
  device.clear();
  // Without a channel's object the game falls back to `DefaultPlatform`, and so to the login by
  // account.
  vi.stubGlobal("platform", undefined);
});

/** Simulates a channel whose login answers at once. */
function useChannel(platType: number, result: PlatformLogin = { code: 0, qlcode: "code" }) {
  // Has to be called before the game is opened, since `platform.ts` reads the global only while
  // loading.
  vi.stubGlobal("platform", { platType, login: (callback: (result: PlatformLogin) => void) => callback(result) });
}

async function open() {
  // With a server address `cookieLogin` returns early, so these tests see no call of
  // "login/remembered".
  const game = await openGame("http://server");
  const relogins = vi.fn();
  game.events.on("RELOGIN_DONE", {}, relogins);
  return { ...game, relogins };
}

it("retries a refused login with growing delays, and only once at a time", async () => {
  // A fixed random number makes the delays repeatable.
  vi.spyOn(Math, "random").mockReturnValue(0.5);
  const game = await open();
  let refusals = 3;
  const calls = await answerCalls(({ path }) => {
    if (path !== "login/account") return noModules;
    // Three refusals with code 100, then a success, which makes four logins with three delays
    // between them.
    return refusals-- > 0 ? { code: 100 } : login;
  });
  await game.start();
  // The delays of about 10, 20 and 40 seconds add up to 70, so 80 seconds are enough for all of
  // them.
  for (let second = 0; second < 80; second++) await game.pass(1000);
  const logins = calls.filter(({ path }) => path === "login/account").map(({ at }) => at / 1000);
  // The differences are in seconds. Dividing by 10 and rounding allows small deviations, and a
  // second login running at the same time would add entries to the list.
  expect(logins.slice(1).map((at, i) => Math.round((at - logins[i]) / 10))).toEqual([1, 2, 4]);
  expect(game.relogins).toHaveBeenCalledTimes(1);
});

it.each([
  ["an error page", { page: "<html>Bad gateway</html>" }],
  ["a timeout", undefined],
  ["a success without a result", { result: undefined }],
])("logs in again when loading the save results in %s", async (_name, failure) => {
  const game = await open();
  const tips = vi.fn();
  game.events.on("UI_SHOW_TIPS", tips, tips);
  // Only the first loading fails. The next one succeeds, so exactly one new login is expected.
  let failed = false;
  await answerCalls(({ path }) => {
    if (path !== "storage/get") return login;
    if (failed) return noModules;
    failed = true;
    return failure;
  });
  await game.start();
  await game.pass(10_000);
  expect(game.relogins).toHaveBeenCalledTimes(1);
  // Only the error page is announced to the player; after the other failures the game logs in
  // again silently.
  expect(tips).toHaveBeenCalledTimes(failure && "page" in failure ? 1 : 0);
});

// The columns are the id on the device, the answer to "login/remembered", the id expected
// afterwards and the login calls. The text "undefined" has 9 characters and ids need at least 10,
// so it counts as damaged. Code 2003 isn't among the temporary errors and leads to a new account,
// while 1003 is one and ends the attempt.
it.each([
  ["an empty device uses", null, remembered, "remembered1", ["login/remembered"]],
  ["a device with a damaged id uses", "b?d id", remembered, "remembered1", ["login/remembered"]],
  ["a device with a valid id ignores", "accountOfMine", undefined, "accountOfMine", ["login/account"]],
  [
    "a new player doesn't have",
    "undefined",
    { code: 2003 },
    /^[0-9A-Za-z]{20}$/,
    ["login/remembered", "login/account"],
  ],
  ["after a server error the game still expects", null, { code: 1003 }, null, ["login/remembered"]],
  ["after a timeout the game still expects", null, undefined, null, ["login/remembered"]],
])("%s the account in the cookie", async (_, id, answer, expected, paths) => {
  if (id) device.setItem("_serveAccountId", id);
  // The empty address marks the game's own server, the only case in which the cookie is used.
  const game = await openGame("");
  const calls = await answerCalls(({ path }) =>
    path === "login/remembered" ? answer : path === "storage/get" ? noModules : login,
  );
  await game.start();
  // No time passes here, so a retry after a temporary error doesn't show up among the calls.
  await game.pass(0);
  expect(calls.map(({ path }) => path).filter((path) => path.startsWith("login"))).toEqual(paths);
  // An id stored now would be valid at the next attempt, which would then skip the cookie and lose
  // the old account.
  if (expected === null) expect(device.getItem("_serveAccountId")).toBeNull();
  else expect(device.getItem("_serveAccountId")).toMatch(expected);
});

it("retries when the channel refuses the login", async () => {
  useChannel(2001, { code: 1 });
  const game = await open();
  const calls = await answerCalls(({ path }) => (path === "storage/get" ? noModules : login));
  await game.start();
  const { platform } = await import("../platform.ts");
  // The channel is asked again at each attempt, so the replaced function takes effect at the
  // retry. Until then the refusal has kept the game from calling the server at all.
  platform.login = (callback) => callback({ code: 0, qlcode: "code" });
  expect(calls).toEqual([]);
  await game.pass(10_000);
  expect(calls.map(({ path }) => path)).toEqual(["login/quellin", "storage/get"]);
});

it("keeps a channel's token for a week, unless the server refuses it", async () => {
  useChannel(2001);
  // Starts the game on the same device with a server that accepts only the `known` tokens and
  // refuses others with code 100.
  const open = async (known: string[]) => {
    const game = await openGame("http://server");
    const calls = await answerCalls(({ path, token = "" }) => {
      if (path === "login/quellin") return login;
      return known.includes(token) ? noModules : { code: 100 };
    });
    await game.start();
    return { game, calls };
  };
  const pathsOf = (calls: { path: string }[]) => calls.map(({ path }) => path);

  const first = await open(["new"]);
  expect(pathsOf(first.calls)).toEqual(["login/quellin", "storage/get"]);
  expect(first.calls[1]).toMatchObject({ method: "POST", token: "new" });
  expect(device.getItem("KTMZ_loginToken")).toBe("new");

  const second = await open(["new"]);
  // The stored token replaces the login at the server, so the save is loaded straight away.
  expect(pathsOf(second.calls)).toEqual(["storage/get"]);

  const refused = await open([]);
  expect(pathsOf(refused.calls)).toEqual(["storage/get"]);
  // The refused token has to be erased, or each retry would send it again instead of logging in.
  expect(device.getItem("KTMZ_loginToken")).toBe("");
  await refused.game.pass(10_000);
  // The server refuses the new token as well, so more calls may follow. Only the first two after
  // the refusal are compared.
  expect(pathsOf(refused.calls).slice(1, 3)).toEqual(["login/quellin", "storage/get"]);

  device.setItem("KTMZ_loginToken", "new");
  // Dates the token 604,800,000 ms back. A full week counts as expired, so a new login is
  // expected.
  device.setItem("KTMZ_LastloginTokenDate", String(Date.now() - 7 * 24 * 3600_000));
  expect(pathsOf((await open(["new"])).calls)).toEqual(["login/quellin", "storage/get"]);
});

it("returns the VIP period and the number of watched adverts", async () => {
  const game = await open();
  // The second answer lacks the end of the VIP period and must be reported as a failure.
  const answers = [{ current_watch_count: 4, vip_end_time: -1 }, { current_watch_count: 0 }];
  await answerCalls(() => ({ result: answers.shift() }));
  const [ok, fail] = [vi.fn(), vi.fn()];
  await game.api.queryVipState(ok, fail);
  expect(ok).toHaveBeenCalledExactlyOnceWith(-1);
  await game.api.queryVipState(ok, fail);
  expect(fail).toHaveBeenCalledTimes(1);
  // The 4 comes from the first answer; the count of 0 in the failed one isn't taken over.
  expect([game.user.adWatchCount, game.user.vipAllTime]).toEqual([4, 0]);
});
