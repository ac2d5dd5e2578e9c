import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import type { PlayerService } from "../../framework/match/PlayerService.ts";
import { reportBrokenSkin } from "./reportBrokenSkin.ts";

/** Every newcomer's first one. */
const FIRST = 100102;

/** What the player hides in: the skin on trial, the chosen one, or, when that is gone, the first that it owns. */
export function playersSkin(player: PlayerService): SkinRoleRow {
  const skinOf = (id: number) => {
    const skin = ConfigMgr.instance.getSkinRoleCfgById(id);
    if (!skin || ConfigMgr.instance.getRoleCfgById(skin.roleID)) return skin;
    reportBrokenSkin(id);
    return undefined;
  };
  const chosen = skinOf(player.curTryRoleSkin) ?? skinOf(player.curSkin);
  if (chosen) return chosen;
  const owned = player.roleSkins.map(skinOf).find(Boolean) ?? skinOf(FIRST)!;
  player.curSkin = owned.id;
  return owned;
}
