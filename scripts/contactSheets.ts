/**
 * `npm run sheets`: contact sheets of all layouts in `.cache/sheets`. `npm run sheets -- ageTip TaskList` shows a
 * selection, larger.
 */
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { openDevPage } from "./openDevPage.ts";
import type { SheetPage } from "./sheetPage.ts";

/**
 * The folder is deleted before the run, so that no sheets of an earlier selection stay among the
 * new ones.
 */
const FOLDER = ".cache/sheets/";
/** Sizes as designed, of a tablet, and of a long phone. */
const STAGE_SIZES = [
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
const isLarge = wanted.length > 0;
const perSheet = isLarge ? 6 : 20;
rmSync(FOLDER, { recursive: true, force: true });
mkdirSync(FOLDER, { recursive: true });

/**
 * The route has to exist before the page loads, so it is set in the callback. It answers the
 * page's own address with `PAGE`, whose script then provides `window.sheetPage`.
 */
const page = await openDevPage("sheets", { width: 1700, height: 800 }, (opened) =>
  opened.route("**/sheets", (route) => route.fulfill({ contentType: "text/html", body: PAGE })),
);
await page.waitForFunction(() => window.sheetPage);

/**
 * A data URL has its base64 text after the first comma.
 */
function save(name: string, dataUrl: string): void {
  writeFileSync(`${FOLDER}${name}.png`, Buffer.from(dataUrl.slice(dataUrl.indexOf(",") + 1), "base64"));
}

const names = (await page.evaluate(() => window.sheetPage.names)).filter(
  (name) => !wanted.length || wanted.some((part) => name.includes(part)),
);
for (const [width, height] of STAGE_SIZES) {
  await page.evaluate((size) => window.sheetPage.resize(...size), [width, height, isLarge] as const);
  // With 45 layouts and 20 per sheet, `first` is 0, 20 and 40: files `1334-1` to `1334-3`, the
  // last with five layouts.
  for (let first = 0; first < names.length; first += perSheet) {
    const some = names.slice(first, first + perSheet);
    save(`${width}-${first / perSheet + 1}`, await page.evaluate((list) => window.sheetPage.sheet(list), some));
  }
}
// The loop leaves the stage at its last size, so the animations need the designed size set again.
await page.evaluate((size) => window.sheetPage.resize(...size), [...STAGE_SIZES[0], isLarge] as const);
for (const name of names) {
  const sheet = await page.evaluate((layout) => window.sheetPage.animations(layout), name);
  // Drops the folders of the name: `a/b/TaskList` becomes `animation-TaskList.png`. Layouts
  // without a sheet get no file.
  if (sheet) save(`animation-${name.replace(/.*\//, "")}`, sheet);
}
console.log(`Sheets of ${names.length} layouts are in ${FOLDER}`);
await page.context().browser()!.close();
