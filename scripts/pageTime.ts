import type { CDPSession } from "playwright-core";

/** Work of a page in ms, or of its scripts alone. Requires the `Performance` domain. */
export async function pageTime(
  client: CDPSession,
  of: "TaskDuration" | "ScriptDuration" = "TaskDuration",
): Promise<number> {
  const { metrics } = await client.send("Performance.getMetrics");
  return metrics.find(({ name }) => name === of)!.value * 1000;
}
