/*
 * Plays the lobby's daily business, and checks that what is won there lasts. The helpers each
 * start in the lobby and end there, so a journey can chain them in any order its save allows. One
 * journey disturbs the network while it collects, then compares the account after a reload and on
 * a second device. The other moves the server's clock by a day while a screen stays open.
 */
import assert from "node:assert/strict";
import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";
import { enter } from "./enter.ts";
import type { Journey } from "./Journey.ts";
import { saveOf } from "./saveOf.ts";
import { takeRewards } from "./takeRewards.ts";
import { untilStored } from "./untilStored.ts";

const DAY = 24 * 3600_000;

/** Collects a reward on one of the lobby's screens, and returns. */
async function visit(player: BrowserPlayer, way: string, place: string, button: string, back: string): Promise<void> {
  await player.tap(way);
  await player.untilScreen(place);
  // The button for the way back serves as the sign that the screen has settled, before the picture
  // and the first tap.
  await player.untilTouchable(back);
  await player.picture(`lobby-${place}`);
  await player.tap(button);
  await takeRewards(player);
  await player.tap(back);
  await player.untilScreen("IndexView");
}

/** Makes a character from fragments. */
async function compose(player: BrowserPlayer): Promise<void> {
  await player.tap("catalogueBtn");
  await player.untilScreen("roleShopView");
  await player.picture("lobby-roleShopView");
  await player.tap("hiderList.itemList.cells[0].getChildByName('btn_Ok')");
  await player.untilScreen("GetRoleView");
  await player.picture("lobby-GetRoleView");
  await player.tap("sure_btn");
  await player.untilScreen("roleShopView");
  await player.tap("quitBtn");
  await player.untilScreen("IndexView");
}

/** Turns a card of the fortune teller, and takes the reward. */
async function divine(player: BrowserPlayer): Promise<void> {
  await player.tap("btn_draw");
  await player.untilScreen("DrawMainView");
  await player.tap("startDraw_btn");
  await player.untilScreen("DrawStartView");
  // Cards can be turned only after they have been dealt.
  await player.until("!screen.isOpen");
  await player.tap("page1");
  // The reward's button shows up some time after the card is tapped, so the tap on it has to wait.
  await player.until("screen.collectBtn.visible");
  await player.picture("lobby-DrawStartView");
  await player.tap("collectBtn");
  await takeRewards(player);
  // Two screens lie between the reward and the lobby, and each has its own button of the same
  // name.
  for (const place of ["DrawContinueView", "DrawMainView"]) {
    await player.untilScreen(place);
    await player.tap("headBackBtn");
  }
  await player.untilScreen("IndexView");
}

export const lobbyDays: Record<string, Journey> = {
  /** Collects rewards with an unstable network. They must be there after a reload, and on another device. */
  async lobby(open) {
    const wallet = {
      gold: 9000,
      diamond: 100,
      props: '{"10010201":80,"10020201":2}',
      roleSkins: "[100302]",
      dailyTaskExp: 30,
    };
    const player = await open({ save: saveOf(wallet) });
    await enter(player);
    await player.untilScreen("IndexView");
    // The account must be on the server before the network gets worse, so that later losses can't
    // come from a missing start.
    await untilStored(player, "itemInfo");

    player.isUnstable = true;
    await visit(player, "task_btn", "TaskMgrView", "dailyTaskPanel.btn1", "exitBtn");
    await visit(player, "treasureBtn", "PanaceaView", "drawBtn1", "quitBtn");
    await compose(player);
    await divine(player);
    player.isUnstable = false;
    // From here to the reload the network is cut entirely, so the sale happens offline.
    await player.cutNetwork(true);
    await player.tap("backpack_btn");
    await player.tap("propbtnbox");
    await player.tap("sellButton");
    await player.untilScreen("BackTipView");
    await player.tap("confirmBtn");
    await takeRewards(player);
    await player.tap("headBackBtn");
    // An expression for the page, used on both devices. It yields one string, so gold, props and
    // skins are compared at once.
    const owned = "JSON.stringify([UserData.instance.gold, UserData.instance.allProps, UserData.instance.roleSkins])";
    const before = await player.read<string>(owned);

    // Read while the network is still cut, so anything stored after this moment was stored after
    // the sale.
    const last = await player.read<number>("Date.now()");
    await player.cutNetwork(false);
    await player.page.reload();
    await enter(player);
    await player.untilScreen("IndexView");
    assert.equal(await player.read(owned), before);
    await untilStored(player, "itemInfo", last);
    const account = await player.read<string>("localStorage.getItem('_serveAccountId')");
    // The second device knows the account's id and nothing else of the save, so the possessions
    // have to come from the server.
    const elsewhere = await open({ save: { _serveAccountId: account } });
    // `before` is itself JSON text; stringifying it again makes it a quoted literal within the
    // expression.
    await elsewhere.until(`${owned} === ${JSON.stringify(before)}`);
  },

  /** Leaves the sign-in screen open over midnight. The next day's gift can be taken at once, and each gift only once. */
  async midnight(open) {
    const player = await open({ save: saveOf({ sign: 1, canSign: true }) });
    await enter(player);
    await player.untilScreen("SignView");
    await player.picture("midnight-before");
    // Set up after the screen has opened, so the screen still belongs to the first day. Answers
    // come from the real server, and just their time is changed: 1000 becomes 86,401,000.
    await player.page.route("**/api/**", async (route) => {
      const response = await route.fetch();
      const answer = (await response.json()) as { svrts: number };
      await route.fulfill({ response, json: { ...answer, svrts: answer.svrts + DAY } });
    });
    await player.tap("d1.d1");
    await takeRewards(player);
    // The first gift used up the right to sign, so this waits until the game has noticed the new
    // day.
    await player.until("UserData.instance.canSign");
    await player.picture("midnight-after");
    await player.tap("d2.d1");
    await takeRewards(player);
    // The third day must stay unsigned: two gifts were taken, not more.
    const signed = "[1, 2, 3].map((day) => UserData.instance.isSigned(day))";
    assert.deepEqual(await player.read(signed), [true, true, false]);
    // Waits for handlers still at work, which would otherwise fail when the page closes under
    // them.
    await player.page.unrouteAll({ behavior: "wait" });
  },
};
