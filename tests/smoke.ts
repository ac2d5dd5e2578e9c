/** `npm run smoke`: the first visit in Chromium; and Firefox, where it is installed, has to show its beginning as Chromium does. */
import { openBrowser } from "../scripts/openBrowser.ts";
import { openFirefox } from "../scripts/openFirefox.ts";
import { startServer } from "../scripts/startServer.ts";
import { difference } from "./journeys/difference.ts";
import type { Journey } from "./journeys/Journey.ts";
import { meetTheCast } from "./journeys/meetTheCast.ts";
import { newcomers } from "./journeys/newcomers.ts";
import { playJourney } from "./journeys/playJourney.ts";

/** Texts, panel, buttons and a character. */
const VIEW = ".cache/journeys/newcomer-profile";
/** How far two pictures of it may differ: edges of letters do, and what moves, by 0.003; with the wrong pieces of sheets it is 0.04. */
const MOST = 0.015;

/** Called when Chromium's picture has been taken. */
const looksTheSame: Journey = async (open) => {
  await meetTheCast(await open(), "newcomer");
  const found = await difference(`${VIEW}.png`, `${VIEW}-firefox.png`);
  if (found > MOST)
    throw new Error(`Firefox shows another picture than Chromium, by ${found.toFixed(3)}: see ${VIEW}*.png`);
};

const { url, stop } = await startServer({ hands: "dev/touch/page.ts" });
const chromium = await openBrowser();
let isRight = await playJourney("newcomer", newcomers.newcomer, chromium, url);
await chromium.close();
if (isRight) {
  const firefox = await openFirefox().catch((error: Error) => console.log(`Firefox isn't visited: ${error.message}`));
  if (firefox) isRight = await playJourney("looksTheSame", looksTheSame, firefox, url);
  await firefox?.close();
}
stop();
process.exit(isRight ? 0 : 1);
