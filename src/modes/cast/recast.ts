import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import { assign } from "../../engine/base/assign.ts";
import type { PlayerIconInfo } from "../../framework/records/PlayerIconInfo.ts";
import type { Participants } from "../../world/Participants.ts";
import { describe } from "./describe.ts";
import { supportingCast } from "./supportingCast.ts";

/** Somebody plays another character. Who it is, and its place in the camp, stay. */
function wear(info: PlayerIconInfo, look: PlayerIconInfo): void {
  const { index, type, fakeName, isPlayerRole } = info;
  assign(info, look, { index, type, fakeName, isPlayerRole });
  look.recover();
}

/** The player has chosen a character after the cast was drawn. */
export const recast = {
  /** A computer hider who has the same one gets another, which nobody has. */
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

  /** The creature that it calls comes with it. */
  asCatcher({ bossDatas, monsterDatas, playerDatas }: Participants, skin: SkinMonsterRow): void {
    wear(bossDatas[0], describe.catcher(skin, 0));
    const { monsterDatas: creatures, callRoBotDatas: helpers } = supportingCast(skin, playerDatas.length);
    wear(monsterDatas[0], creatures[0]);
    for (const helper of helpers) helper.recover();
  },
};
