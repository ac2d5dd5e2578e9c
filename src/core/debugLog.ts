import { AppConfig } from "./AppConfig.ts";

/** Writes to the console while `AppConfig.DebugLog` is on. */
export function debugLog(...words: unknown[]): void {
  if (AppConfig.DebugLog) console.log(...words);
}
