import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { ownedAvatars } from "./ownedAvatars.ts";

/** The player's avatar: the selected one, or else the one of the current character. */
export function playerAvatar(): string {
  const { headIconId, curSkin } = UserData.instance;
  return ownedAvatars()[headIconId - 1] ?? ConfigMgr.instance.getCountIconUrl(curSkin);
}
