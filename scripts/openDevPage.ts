import type { Page } from "playwright-core";
import { createServer } from "vite";
import { openBrowser } from "./openBrowser.ts";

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
export async function openDevPage(address: string, viewport: Size, prepare?: (page: Page) => Promise<unknown>): Promise<Page> {
  const server = await createServer({ server: { port: 0, hmr: false }, logLevel: "error" });
  await server.listen();
  const browser = await openBrowser();
  browser.on("disconnected", () => void server.close());
  const page = await browser.newPage({ viewport });
  page.setDefaultTimeout(PATIENCE);
  page.on("pageerror", (error) => console.log(error.message));
  page.on("console", (message) => message.type() === "error" && console.log(message.text(), message.location().url));
  await prepare?.(page);
  await page.goto(`${server.resolvedUrls!.local[0]}dev/${address}`);
  return page;
}
