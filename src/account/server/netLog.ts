import { AppConfig } from "../../core/AppConfig.ts";
import { debugLog } from "../../core/debugLog.ts";

/** Logs network calls if `AppConfig.NetLog` and `DebugLog` are set. */
export function netLog(...words: unknown[]): void {
  if (AppConfig.NetLog) debugLog(...words);
}
