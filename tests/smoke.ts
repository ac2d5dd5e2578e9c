/** Opens the built game in a real browser, as a player would, and goes as far as the first screens. */
import { openBrowser } from "../scripts/openBrowser.ts";
import { startServer } from "../scripts/startServer.ts";

const server = await startServer();
const browser = await openBrowser();
const page = await browser.newPage({ viewport: { width: 1334, height: 750 } });
const errors: string[] = [];
page.on("pageerror", (error) => errors.push(String(error.stack)));
page.on("console", (message) => message.type() === "error" && errors.push(message.text()));

await page.goto(server.url);
const opened = await page
  .waitForFunction("window.UIMgr?.topUI()", undefined, { timeout: 60_000 })
  .then(() => true)
  .catch(() => false);
await page.screenshot({ path: ".cache/smoke.png" });
await browser.close();
server.stop();

if (!opened) errors.push("no screen opened");
for (const error of errors) console.error(error);
console.log(errors.length ? "The game doesn't start in the browser." : "The game starts in the browser.");
process.exit(errors.length ? 1 : 0);
