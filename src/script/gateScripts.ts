import { ageTip } from "./item/ageTip.ts";
import { LoadingView } from "./LoadingView.ts";
import { LogoView } from "./LogoView.ts";

/** Runtime classes of the start screen. The page loads these first, with all their imports. */
export const gateScripts = {
  "script/LoadingView": LoadingView,
  "script/LogoView": LogoView,
  "script/item/ageTip": ageTip,
};
