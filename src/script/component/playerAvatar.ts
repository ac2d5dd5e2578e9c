import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";

/** The picture that stands for the player: one of his hiders, then of his catchers, else the character he plays. */
export function playerAvatar(): string {
  const { roleSkins, monsterSkins, headIconId, curSkin } = UserData.instance;
  const skin = [...roleSkins, ...monsterSkins][headIconId - 1] ?? curSkin;
  return ConfigMgr.instance.getCountIconUrl(skin);
}
