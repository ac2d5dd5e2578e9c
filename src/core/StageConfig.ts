import { type AnyClass, classRegistry } from "../engine/base/classRegistry.ts";

export const StageConfig = {
  /** Size for which all layouts are designed. */
  width: 1334,
  height: 750,
  /** Shows the frame rate; also enabled by "?stat=true" in the page's address. */
  stat: false,

  /** Registers scripts by path, such as "script/component/AttkBtn", for layouts and `ScreenTable`. */
  registerScripts(scripts: Readonly<Record<string, AnyClass>>): void {
    for (const [path, script] of Object.entries(scripts)) classRegistry.register(path, script);
  },
};
