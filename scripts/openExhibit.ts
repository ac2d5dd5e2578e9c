import type { Page } from "playwright-core";
import { openDevPage } from "./openDevPage.ts";

type More = Parameters<typeof openDevPage>[2];

/** Opens an exhibit of the developers' page that shows a match, and pauses it. `settings`: as in the page's address. */
export async function openExhibit(
  exhibit: string,
  settings: string,
  size: { width: number; height: number },
  prepare?: More,
): Promise<Page> {
  const page = await openDevPage(`?${settings}&hold&bare#${exhibit}`, size, prepare);
  await page.waitForFunction(() => window.game);
  return page;
}
