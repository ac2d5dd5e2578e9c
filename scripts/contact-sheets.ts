/**
 * Pictures of all layouts, side by side, to look at after a change: `npm run sheets`. They land in .cache/sheets.
 * `npm run sheets -- ageTip TaskList` shows some of them, larger.
 */
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { createServer } from "vite";
import { openBrowser } from "./openBrowser.ts";
import type { SheetPage } from "./sheetPage.ts";

const FOLDER = ".cache/sheets/";
/** A phone as designed, a tablet, and a long phone. */
const STAGES = [
  [1334, 750],
  [1000, 750],
  [1624, 750],
] as const;
const PAGE = `<style>body{margin:0}#stage{position:absolute}</style><div id="stage"></div>
<script type="module" src="/scripts/sheetPage.ts"></script>`;

declare global {
  interface Window {
    sheetPage: SheetPage;
  }
}

const wanted = process.argv.slice(2);
const large = wanted.length > 0;
const perSheet = large ? 6 : 20;
rmSync(FOLDER, { recursive: true, force: true });
mkdirSync(FOLDER, { recursive: true });

const server = await createServer({ appType: "custom", server: { port: 0, hmr: false }, logLevel: "error" });
await server.listen();
const browser = await openBrowser();
const page = await browser.newPage({ viewport: { width: 1700, height: 800 } });
page.on("pageerror", (error) => console.log(error.message));
page.on("console", (message) => {
  // Pictures that aren't drawn yet have no file.
  if (message.type() === "error" && !message.text().includes("404")) console.log(message.text());
});
await page.route("**/sheets", (route) => route.fulfill({ contentType: "text/html", body: PAGE }));
await page.goto(`${server.resolvedUrls!.local[0]}sheets`);
await page.waitForFunction(() => window.sheetPage, undefined, { timeout: 60_000 });

function save(name: string, dataUrl: string): void {
  writeFileSync(`${FOLDER}${name}.png`, Buffer.from(dataUrl.slice(dataUrl.indexOf(",") + 1), "base64"));
}

const names = (await page.evaluate(() => window.sheetPage.names)).filter(
  (name) => !wanted.length || wanted.some((part) => name.includes(part)),
);
for (const [width, height] of STAGES) {
  await page.evaluate((size) => window.sheetPage.resize(...size), [width, height, large] as const);
  for (let first = 0; first < names.length; first += perSheet) {
    const some = names.slice(first, first + perSheet);
    save(`${width}-${first / perSheet + 1}`, await page.evaluate((list) => window.sheetPage.sheet(list), some));
  }
}
await page.evaluate((size) => window.sheetPage.resize(...size), [...STAGES[0], large] as const);
for (const name of names) {
  const sheet = await page.evaluate((layout) => window.sheetPage.animations(layout), name);
  if (sheet) save(`animation-${name.replace(/.*\//, "")}`, sheet);
}
console.log(`Sheets of ${names.length} layouts are in ${FOLDER}`);
await browser.close();
await server.close();
