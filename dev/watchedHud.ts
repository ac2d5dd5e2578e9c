import type { HudService } from "../src/framework/match/HudService.ts";
import { type SilentHud, silentHud } from "./silentHud.ts";

type Call = (...args: unknown[]) => unknown;

/** Match screen on which a person can watch a stand-in play: calls go to a silent screen and to the visible one. */
export function watchedHud(visible: HudService): SilentHud {
  const calls: Partial<Record<keyof HudService, Call>> = {};
  return new Proxy(silentHud(), {
    get(silent, name: keyof HudService) {
      if (!(name in visible)) return silent[name];
      if (typeof visible[name] !== "function") return visible[name];
      return (calls[name] ??= (...args) => {
        (silent[name] as Call)(...args);
        return (visible[name] as Call)(...args);
      });
    },
    set: (_, name, value) => Reflect.set(visible, name, value),
  });
}
