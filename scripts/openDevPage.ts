import type { Page } from "playwright-core";
import { openBrowser } from "./openBrowser.ts";
import { serveSources } from "./serveSources.ts";

/** ms that the page may take to load on a busy machine. */
const PATIENCE = 180_000;

interface Size {
  width: number;
  height: number;
}

/**
 * Opens the developers' page in a browser of its own, straight from the sources: `address` is what stands behind "/dev/".
 * `prepare` is called before it loads. Errors of the page are written to the console. The server ends with the browser.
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
  page.setDefaultTimeout(PATIENCE);
  page.on("pageerror", (error) => console.log(error.message));
  page.on("console", (message) => message.type() === "error" && console.log(message.text(), message.location().url));
  await prepare?.(page);
  await page.goto(`${url}dev/${address}`);
  return page;
}
