import { execFileSync } from "node:child_process";
import { cpus } from "node:os";
import type { Page } from "playwright-core";

/**
 * Keeps the main thread of a browser's only page on one core. Moved to another, which happens while it waits for the next
 * question, it works half as fast for a while. Does nothing on systems without `taskset`.
 */
export async function keepOnOneCore(page: Page): Promise<void> {
  const client = await page.context().browser()!.newBrowserCDPSession();
  const { processInfo } = await client.send("SystemInfo.getProcessInfo");
  await client.detach();
  const busiest = processInfo.filter(({ type }) => type === "renderer").toSorted((a, b) => b.cpuTime - a.cpuTime)[0];
  try {
    execFileSync("taskset", ["--cpu-list", "--pid", `${cpus().length - 1}`, `${busiest.id}`], { stdio: "ignore" });
  } catch {
    // The figures are somewhat higher then.
  }
}
