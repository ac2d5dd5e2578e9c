import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { CharacterRow } from "../../core/tables/CharacterRow.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import type { SkinRow } from "../../core/tables/SkinRow.ts";
import { assign } from "../../engine/base/assign.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";

const tables = ConfigMgr.instance;

function create(type: EntityType, index: number, cfg: CharacterRow, skinCfg: SkinRow): PlayerIconInfo {
  const info = PlayerIconInfo.create();
  assign(info, { type, index, cfg, skinCfg, HP: cfg.healthPoint, MaxHP: cfg.healthPoint });
  info.CountIconUrl = tables.getCountIconUrl(skinCfg.id);
  info.verticalDrawingUrl = tables.getverticalDrawingInUrl(skinCfg.id);
  return info;
}

/** Creates the data of participants from their skins. */
export const describe = {
  hider(skin: SkinRoleRow, index: number, type: EntityType = EntityType.Player): PlayerIconInfo {
    const info = create(type, index, tables.getRoleCfgById(skin.roleID)!, skin);
    info.headIconUrl = tables.getSkinRoleGammingIconUrl(skin.id);
    info.normalTexture = skin.normalTexture;
    info.zombieTexture = skin.zombieTexture;
    return info;
  },

  catcher(skin: SkinMonsterRow, index: number, type: EntityType = EntityType.Boss): PlayerIconInfo {
    const info = create(type, index, tables.getMonsterCfgById(skin.monsterID)!, skin);
    info.headIconUrl = tables.getSkinMonsterGammingIconUrl(skin.id);
    return info;
  },
};
