import type { CDPSession } from "playwright-core";

/** ms that a page has worked; of that its scripts, which don't hand anything over to the browser. Its `Performance` domain must be on. */
export async function pageTime(
  client: CDPSession,
  of: "TaskDuration" | "ScriptDuration" = "TaskDuration",
): Promise<number> {
  const { metrics } = await client.send("Performance.getMetrics");
  return metrics.find(({ name }) => name === of)!.value * 1000;
}
