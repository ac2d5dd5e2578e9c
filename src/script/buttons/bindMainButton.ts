import type { UIBaseView } from "../../core/UIBaseView.ts";
import { UIManager } from "../../core/UIManager.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { widenTouch } from "./widenTouch.ts";

/** Shared by all buttons, so that a new binding replaces the one before. */
function shineThenAct(button: Node2D, act: () => unknown): void {
  if (button.gray) act();
  else UIManager.ButtonSaoGuangAni(button, act, false, true);
}

/** Binds a main button: it shines for a second before it acts, and input is blocked meanwhile. A grey one acts at once, to explain itself. */
export function bindMainButton(screen: UIBaseView, button: Node2D, action: () => unknown): void {
  widenTouch(button);
  const act = () => screen.destroyed || action.call(screen);
  button.on("mousedown", screen, shineThenAct, [button, act]);
}
