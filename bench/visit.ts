import type { Page } from "playwright-core";
import type { Figure } from "../scripts/bench.ts";
import { BrowserPlayer } from "../scripts/BrowserPlayer.ts";
import { openBrowser } from "../scripts/openBrowser.ts";
import { startServer } from "../scripts/startServer.ts";
import { saveOf } from "../tests/journeys/saveOf.ts";

/** Screens between lobby and match, with the button to press on each. */
const PATH_TO_MATCH = [
  ["IndexView", "turtleModeCard"],
  ["SelMapView", "sure_btn"],
  ["SelRoleView", "start_btn"],
] as const;
/** Time without a download after which all files of a screen count as loaded, in ms. */
const QUIET_TIME = 10_000;

/** Counts the bytes transferred over the network. */
async function countBytes(page: Page): Promise<{ bytes: number; last: number }> {
  const counted = { bytes: 0, last: 0 };
  const client = await page.context().newCDPSession(page);
  await client.send("Network.enable");
  client.on("Network.loadingFinished", ({ encodedDataLength }) => {
    counted.bytes += encodedDataLength;
    counted.last = performance.now();
  });
  return counted;
}

/** Measures the download for the first match, and the texture memory of lobby and match. */
export async function run(): Promise<Figure[]> {
  const server = await startServer({}, true);
  const browser = await openBrowser();
  let network = { bytes: 0, last: 0 };
  const visitor = await BrowserPlayer.open(browser, {
    url: server.url,
    save: saveOf(),
    async prepare(page) {
      await page.addInitScript({ path: "scripts/countTextures.js" });
      network = await countBytes(page);
    },
  });
  const textures = async () => {
    do await visitor.page.waitForTimeout(QUIET_TIME);
    while (performance.now() - network.last < QUIET_TIME);
    return visitor.read<number>("graphics.textures()");
  };
  await visitor.tap("btn_enter");
  await visitor.untilScreen("IndexView");
  const inLobby = await textures();
  const before = network.bytes;
  for (const [screen, button] of PATH_TO_MATCH) {
    await visitor.untilScreen(screen);
    // Waits for the entrance animation, which the first touch would skip.
    await visitor.until("!screen.openingCover?.visible");
    await visitor.tap(button);
  }
  await visitor.untilScreen("GameView");
  const inMatch = await textures();
  await browser.close();
  server.stop();
  return [
    { name: "download for the first match", value: (network.bytes - before) / 1e6, unit: "MB", aim: "at most 8" },
    { name: "texture memory in the lobby", value: inLobby, unit: "MB", aim: "under 60" },
    { name: "texture memory in a match", value: inMatch, unit: "MB", aim: "under 120" },
  ];
}
