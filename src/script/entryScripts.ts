import { GuideSelectRoleView } from "./GuideSelectRoleView.ts";
import { ageTip } from "./item/ageTip.ts";
import { LoadingView } from "./LoadingView.ts";
import { LogoView } from "./LogoView.ts";
import { PrivacyView } from "./PrivacyView.ts";
import { PrivacyView2 } from "./PrivacyView2.ts";

/** From the first picture to the match, and from its end back to the lobby. */
export const entryScripts = {
  "script/GuideSelectRoleView": GuideSelectRoleView,
  "script/LoadingView": LoadingView,
  "script/LogoView": LogoView,
  "script/PrivacyView": PrivacyView,
  "script/PrivacyView2": PrivacyView2,
  "script/item/ageTip": ageTip,
};
