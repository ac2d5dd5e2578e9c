import type { UIBaseView } from "../../core/UIBaseView.ts";
import { UIManager } from "../../core/UIManager.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { widenTouch } from "./widenTouch.ts";

/** One function for all buttons: who binds a button again, as lists do for their cells, replaces what it did before. */
function shineThenAct(button: Node2D, act: () => unknown): void {
  if (button.gray) act();
  else UIManager.ButtonSaoGuangAni(button, act, false, true);
}

/** Once touched, the button shines for a second and then acts; all other touches wait meanwhile. A grey one says at once why it can't. */
export function bindMainButton(screen: UIBaseView, button: Node2D, action: () => unknown): void {
  widenTouch(button);
  const act = () => screen.destroyed || action.call(screen);
  button.on("mousedown", screen, shineThenAct, [button, act]);
}
