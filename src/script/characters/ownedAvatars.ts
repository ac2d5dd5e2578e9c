import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";

/** The pictures that the player can choose from: of the hiders that he owns, then of the catchers. */
export function ownedAvatars(): string[] {
  const { roleSkins, monsterSkins } = UserData.instance;
  return [...roleSkins, ...monsterSkins].map((skin) => ConfigMgr.instance.getCountIconUrl(skin));
}
