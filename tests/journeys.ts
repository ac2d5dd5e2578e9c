/** Plays the built game in Chromium, or with `--firefox` in Firefox. Arguments select journeys by name. */
import { parseArgs } from "node:util";
import { openBrowser } from "../scripts/openBrowser.ts";
import { openFirefox } from "../scripts/openFirefox.ts";
import { startServer } from "../scripts/startServer.ts";
import type { Journey } from "./journeys/Journey.ts";
import { lobbyDays } from "./journeys/lobbyDays.ts";
import { matches } from "./journeys/matches.ts";
import { networks } from "./journeys/networks.ts";
import { newcomers } from "./journeys/newcomers.ts";
import { playJourney } from "./journeys/playJourney.ts";

/**
 * Names must differ between the four groups, since a later spread replaces an equal key. Their
 * order here is the order of a full run.
 */
const journeys: Record<string, Journey> = { ...newcomers, ...matches, ...lobbyDays, ...networks };

const { values, positionals } = parseArgs({ options: { firefox: { type: "boolean" } }, allowPositionals: true });
const browser = await (values.firefox ? openFirefox() : openBrowser());
const { url, stop } = await startServer({ hands: "dev/touch/page.ts" });

let failures = 0;
// Journeys run one after another, and share one browser and one server.
for (const name of positionals.length ? positionals : Object.keys(journeys)) {
  // A journey that comes back as failed is counted, and the next one still runs.
  if (!(await playJourney(name, journeys[name], browser, url))) failures++;
}
await browser.close();
stop();
// The exit code is 1 for one failure or for several.
process.exit(failures ? 1 : 0);
