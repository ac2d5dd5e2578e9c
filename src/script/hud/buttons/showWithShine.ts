import type { Node2D } from "../../../engine/stage/Node2D.ts";
import type { Timeline } from "../../../engine/stage/Timeline.ts";
import type { View } from "../../../engine/stage/View.ts";
import type { DcBtn_efUI } from "../../../ui/ani/DcBtn_efUI.ts";

export interface ShiningParts extends View {
  btn: Node2D;
  shine_ani: DcBtn_efUI;
  /** Entrance animation. */
  ani1: Timeline;
}

interface ShiningButton extends ShiningParts {
  /** Argument of the last `showBtn`. */
  lastState: boolean;
}

/** Shows or hides a button. Entrance animation and flash play each time it becomes visible. */
export function showWithShine(button: ShiningButton, show: boolean): void {
  const { btn, shine_ani: shine, ani1: entrance } = button;
  if (show !== button.lastState) {
    shine.ani1.offAll("complete");
    shine.visible = show;
    if (show) {
      shine.ani1.once("complete", shine, () => (shine.visible = false));
      shine.ani1.play(0, false);
      entrance.play(0, false);
    } else {
      shine.ani1.stop();
      entrance.stop();
    }
  }
  button.lastState = button.visible = btn.visible = show;
}
