import { execFileSync } from "node:child_process";
import { cpus } from "node:os";
import type { Page } from "playwright-core";

const pin = (id: number, cores: string, ...more: string[]) =>
  execFileSync("taskset", [...more, "--cpu-list", "--pid", cores, `${id}`], { stdio: "ignore" });

/** Gives the main thread of a browser's only page its own processor core, for steady measurements. Does nothing without `taskset`. */
export async function keepOnOneCore(page: Page): Promise<void> {
  const client = await page.context().browser()!.newBrowserCDPSession();
  const { processInfo } = await client.send("SystemInfo.getProcessInfo");
  await client.detach();
  const busiest = processInfo.filter(({ type }) => type === "renderer").toSorted((a, b) => b.cpuTime - a.cpuTime)[0];
  const last = cpus().length - 1;
  try {
    for (const { id } of processInfo) pin(id, `0-${last - 1}`, "--all-tasks");
    pin(busiest.id, `${last}`);
  } catch {
    // Measures slightly higher times then.
  }
}
