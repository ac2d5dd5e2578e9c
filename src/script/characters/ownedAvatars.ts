import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";

/** Avatars that the player can choose: owned hiders, then owned hunters. */
export function ownedAvatars(): string[] {
  const { roleSkins, monsterSkins } = UserData.instance;
  return [...roleSkins, ...monsterSkins].map((skin) => ConfigMgr.instance.getCountIconUrl(skin));
}
