import { type AnyClass, classRegistry } from "../engine/base/classRegistry.ts";

export const StageConfig = {
  /** The size for which all layouts are made. */
  width: 1334,
  height: 750,
  /** Shows how fast the game draws; so does "?stat=true" in the page's address. */
  stat: false,

  /** Layouts and `ScreenTable` name the scripts by their path, such as "script/component/AttkBtn". */
  registerScripts(scripts: Readonly<Record<string, AnyClass>>): void {
    for (const [path, script] of Object.entries(scripts)) classRegistry.register(path, script);
  },
};
