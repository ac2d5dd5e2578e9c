/**
 * Pictures of a match, on one sheet: `npx tsx scripts/photographMatch.ts "pattern=1&seed=3&opening" 0 20 0.5 film` takes one
 * each half second from 0 to 20 and writes `.cache/match/film.png`. The first word is the address of a live match, see
 * `dev/liveMatch.ts`. Two more words: the width of each picture in pixels, and what to do after the first one, such as
 * "match.mapMgr.curMap.openDoor()". An address such as "#duel/阿武" shows another exhibit: `duel.moves[0].use()` there.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { createCanvas, loadImage } from "@napi-rs/canvas";
import { createServer } from "vite";
import { openBrowser } from "./openBrowser.ts";

const FOLDER = ".cache/match";
const COLUMNS = 5;
const CAPTION = 16;

const [address = "", from = "0", to = from, every = "1", name = "match", width = "320", deed = ""] = process.argv.slice(2);
const size = { width: Number(width), height: Math.round((Number(width) * 750) / 1334) };

const server = await createServer({ server: { port: 0, hmr: false }, logLevel: "error" });
await server.listen();
const browser = await openBrowser();
const page = await browser.newPage({ viewport: size });
page.setDefaultTimeout(180_000);
page.on("pageerror", (error) => console.log(error.message));
page.on("console", (message) => message.type() === "error" && console.log(message.text()));
const [settings, exhibit = "match/live"] = address.split("#");
await page.goto(`${server.resolvedUrls!.local[0]}dev/?${settings}&at=${from}&hold&bare#${exhibit}`);
await page.waitForFunction(() => window.game);

const shots: Buffer[] = [];
const times = Array.from({ length: Math.floor((Number(to) - Number(from)) / Number(every)) + 1 }, (_, i) => Number(from) + i * Number(every));
for (const time of times) {
  if (time > Number(from)) await page.evaluate((seconds) => window.game!.step(seconds), Number(every));
  shots.push(await page.screenshot());
  if (deed && shots.length === 1) await page.evaluate(`{ const { match, duel } = window.game; void (${deed}); }`);
}
await browser.close();
await server.close();

const columns = Math.min(COLUMNS, shots.length);
const sheet = createCanvas(columns * size.width, Math.ceil(shots.length / columns) * (size.height + CAPTION));
const pen = sheet.getContext("2d");
pen.fillRect(0, 0, sheet.width, sheet.height);
pen.fillStyle = "white";
pen.font = "13px sans-serif";
for (const [i, shot] of shots.entries()) {
  const [x, y] = [(i % columns) * size.width, Math.floor(i / columns) * (size.height + CAPTION)];
  pen.fillText(`${times[i].toFixed(1)} s`, x + 3, y + 13);
  pen.drawImage(await loadImage(shot), x, y + CAPTION);
}
mkdirSync(FOLDER, { recursive: true });
writeFileSync(`${FOLDER}/${name}.png`, sheet.toBuffer("image/png"));
console.log(`${FOLDER}/${name}.png`);
process.exit();
