import { AppConfig } from "../../core/AppConfig.ts";
import { debugLog } from "../../core/debugLog.ts";

/** Writes to the console what goes over the network, while `AppConfig.NetLog` and `DebugLog` are on. */
export function netLog(...words: unknown[]): void {
  if (AppConfig.NetLog) debugLog(...words);
}
