import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { reportBrokenSkin } from "./reportBrokenSkin.ts";

/** Skin of new players. */
const FIRST_SKIN = 100102;

/** The player's hider: the skin on trial, the chosen one, or else the first one that the player owns. */
export function playersSkin(player: PlayerService): SkinRoleRow {
  const skinOf = (id: number) => {
    const skin = ConfigMgr.instance.getSkinRoleCfgById(id);
    if (!skin || ConfigMgr.instance.getRoleCfgById(skin.roleID)) return skin;
    reportBrokenSkin(id);
    return undefined;
  };
  const chosen = skinOf(player.curTryRoleSkin) ?? skinOf(player.curSkin);
  if (chosen) return chosen;
  const owned = player.roleSkins.map(skinOf).find(Boolean) ?? skinOf(FIRST_SKIN)!;
  player.curSkin = owned.id;
  return owned;
}
