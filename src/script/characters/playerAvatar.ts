import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { ownedAvatars } from "./ownedAvatars.ts";

/** The picture that stands for the player: the chosen one, else that of the character he plays. */
export function playerAvatar(): string {
  const { headIconId, curSkin } = UserData.instance;
  return ownedAvatars()[headIconId - 1] ?? ConfigMgr.instance.getCountIconUrl(curSkin);
}
