import { AppConfig } from "./AppConfig.ts";

/** Logs to the console if `AppConfig.DebugLog` is set. */
export function debugLog(...words: unknown[]): void {
  if (AppConfig.DebugLog) console.log(...words);
}
