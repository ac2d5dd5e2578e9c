import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { reportError } from "../../engine/base/reportError.ts";

/** Reports a skin whose character isn't in the tables. */
export function reportBrokenSkin(id: number): void {
  reportError("cast", new Error(`nobody wears skin ${id}`));
  GlobalEvents.instance.event(EventName.UI_SHOW_TIPS, "未知错误");
}
