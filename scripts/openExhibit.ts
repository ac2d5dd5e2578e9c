import type { Page } from "playwright-core";
import { createServer } from "vite";
import { openBrowser } from "./openBrowser.ts";

/**
 * Opens an exhibit of the developers' page that shows a match, and holds it there. `settings` are as in the page's address.
 * Errors of the page are written to the console.
 */
export async function openExhibit(exhibit: string, settings: string, size: { width: number; height: number }): Promise<Page> {
  const server = await createServer({ server: { port: 0, hmr: false }, logLevel: "error" });
  await server.listen();
  const browser = await openBrowser();
  const page = await browser.newPage({ viewport: size });
  page.setDefaultTimeout(180_000);
  page.on("pageerror", (error) => console.log(error.message));
  page.on("console", (message) => message.type() === "error" && console.log(message.text()));
  await page.goto(`${server.resolvedUrls!.local[0]}dev/?${settings}&hold&bare#${exhibit}`);
  await page.waitForFunction(() => window.game);
  return page;
}
