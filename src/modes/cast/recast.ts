import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import { assign } from "../../engine/base/assign.ts";
import type { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";
import type { Participants } from "../../world/Participants.ts";
import { describe } from "./describe.ts";
import { supportingCast } from "./supportingCast.ts";

/** Replaces a participant's character. Its name and its place in the team stay. */
function wear(info: PlayerIconInfo, look: PlayerIconInfo): void {
  const { index, type, fakeName, isPlayerRole } = info;
  assign(info, look, { index, type, fakeName, isPlayerRole });
  look.recover();
}

/** Changes the participants after the player has chosen another character. */
export const recast = {
  /** A computer hider with this character gets another one. */
  asHider({ roleData, playerDatas }: Participants, skin: SkinRoleRow): void {
    wear(roleData, describe.hider(skin, 0));
    const double = playerDatas.find((info) => info !== roleData && info.cfg.id === skin.roleID);
    if (!double) return;
    const taken = new Set(playerDatas.map(({ cfg }) => cfg.id));
    const tables = ConfigMgr.instance;
    const free = tables.getSkinPools().skinRoleID.map((id) => tables.getSkinRoleCfgById(id)!);
    const other = chance.randomInArray(free.filter(({ roleID }) => !taken.has(roleID)));
    if (other) wear(double, describe.hider(other, 0));
  },

  /** The creature changes with its catcher. */
  asCatcher({ bossDatas, monsterDatas, playerDatas }: Participants, skin: SkinMonsterRow): void {
    wear(bossDatas[0], describe.catcher(skin, 0));
    const { monsterDatas: creatures, callRoBotDatas: helpers } = supportingCast(skin, playerDatas.length);
    wear(monsterDatas[0], creatures[0]);
    for (const helper of helpers) helper.recover();
  },
};
