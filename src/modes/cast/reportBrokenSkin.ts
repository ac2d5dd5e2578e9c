import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { reportError } from "../../engine/base/reportError.ts";

/** The tables have a skin, but not the character who wears it. The player gets another one. */
export function reportBrokenSkin(id: number): void {
  reportError("cast", new Error(`nobody wears skin ${id}`));
  GlobalEvents.instance.event(EventName.UI_SHOW_TIPS, "未知错误");
}
