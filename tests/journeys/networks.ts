import assert from "node:assert/strict";
import { enter } from "./enter.ts";
import { goHome } from "./goHome.ts";
import type { Journey } from "./Journey.ts";
import { saveOf } from "./saveOf.ts";
import { enterMatch } from "./enterMatch.ts";

const account = "localStorage.getItem('_serveAccountId')";

export const networks: Record<string, Journey> = {
  /** Without any network the game says so, and goes on by itself; then the server gets what was gained meanwhile. */
  async offline(open) {
    const player = await open({
      isCutOff: true,
      async prepare(page) {
        for (const files of ["**/res/pictures.json", "**/{cfg,api}/**"]) await page.route(files, (route) => route.abort());
      },
    });
    const { page } = player;
    await page.waitForFunction("document.getElementById('splash-text').textContent");
    await player.picture("offline-splash");
    await page.unroute("**/res/pictures.json");
    await player.until("screen.progressText?.text.includes('网络')");
    await player.picture("offline-loading");
    await player.read("(UserData.instance.gold = 77)");
    await page.unroute("**/{cfg,api}/**");
    await player.untilTouchable("btn_enter");
    await player.until("Number(localStorage.getItem('KTMZ_LOCALSTAGESIGN_currencyInfo')) > 0");

    const elsewhere = await open({ save: { _serveAccountId: await player.read<string>(account) } });
    await elsewhere.until("UserData.instance.gold === 77");
  },

  /** The network goes once the match has begun, and comes back in the lobby: the reward reaches the server then. */
  async offlineMatch(open) {
    const player = await open({ save: saveOf({ props: '{"50":1}' }) });
    await enter(player);
    const match = await enterMatch(player, "offlineMatch", true);
    await match.begin();
    await player.cutNetwork(true);
    await match.play("catcher-idle");
    await goHome(player, "offlineMatch");
    const gold = await player.read<number>("UserData.instance.gold");
    assert.ok(gold > 0);
    await player.cutNetwork(false);

    const elsewhere = await open({ save: { _serveAccountId: await player.read<string>(account) } });
    await elsewhere.until(`UserData.instance.gold === ${gold}`);
  },

  /** Phones take the graphics context from pages in the background, and give it back later. */
  async lostGraphics(open) {
    const player = await open({ tools: [] });
    await player.untilTouchable("btn_enter");
    const drawn = async () => (await player.page.waitForTimeout(1000), (await player.page.screenshot()).length);
    const before = await drawn();
    const lose = `window.taken = document.querySelector("canvas").getContext("webgl2").getExtension("WEBGL_lose_context")`;
    await player.page.evaluate(`${lose}, taken.loseContext()`);
    await player.page.waitForTimeout(500);
    await player.page.evaluate("taken.restoreContext()");
    assert.ok((await drawn()) > before / 2, "the picture stays empty");
  },
};
