import { ageTip } from "./item/ageTip.ts";
import { LoadingView } from "./LoadingView.ts";
import { LogoView } from "./LogoView.ts";

/** What one may see before the castle's gate opens. The page fetches these first, and all that they import. */
export const gateScripts = {
  "script/LoadingView": LoadingView,
  "script/LogoView": LogoView,
  "script/item/ageTip": ageTip,
};
