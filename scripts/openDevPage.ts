import type { Page } from "playwright-core";
import { openBrowser } from "./openBrowser.ts";
import { serveSources } from "./serveSources.ts";

/** Time limit for loading in ms. */
const TIMEOUT = 180_000;

interface Size {
  width: number;
  height: number;
}

/**
 * Opens the developers' page from the sources in a new browser. `address`: its part after "/dev/". `prepare`: called
 * before it loads. Logs the page's errors.
 */
export async function openDevPage(
  address: string,
  viewport: Size,
  prepare?: (page: Page) => Promise<unknown>,
): Promise<Page> {
  const { url, stop } = await serveSources();
  const browser = await openBrowser();
  browser.on("disconnected", stop);
  const page = await browser.newPage({ viewport });
  page.setDefaultTimeout(TIMEOUT);
  page.on("pageerror", (error) => console.log(error.message));
  page.on("console", (message) => message.type() === "error" && console.log(message.text(), message.location().url));
  await prepare?.(page);
  await page.goto(`${url}dev/${address}`);
  return page;
}
