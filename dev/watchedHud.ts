import type { HudService } from "../src/framework/match/HudService.ts";
import { type SilentHud, silentHud } from "./silentHud.ts";

type Call = (...args: unknown[]) => unknown;

/** A match screen that somebody watches while a stand-in plays. */
export function watchedHud(seen: HudService): SilentHud {
  const calls: Partial<Record<keyof HudService, Call>> = {};
  return new Proxy(silentHud(), {
    get(heard, name: keyof HudService) {
      if (!(name in seen)) return heard[name];
      if (typeof seen[name] !== "function") return seen[name];
      return (calls[name] ??= (...args) => {
        (heard[name] as Call)(...args);
        return (seen[name] as Call)(...args);
      });
    },
    set: (_, name, value) => Reflect.set(seen, name, value),
  });
}
