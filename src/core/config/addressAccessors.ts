/*
 * Turns the id of a table row into the address of a file that the row names: folder, then name,
 * then ending if there is one. Simple cases are built with `address`; the others try two skin
 * tables, follow an id from one row into another, or choose the folder by the goods' type. Rows
 * are looked up at each call, so building this object needs no loaded tables, but calling its
 * functions does.
 */
import { Folder } from "../Folder.ts";
import { GoodsType } from "../GoodsType.ts";
import { address, row } from "./readers.ts";
import type { Id } from "./tableStore.ts";

const PREFAB = ".lh";
const role = row("role");
const monster = row("monster");
const skinRole = row("skinRole");
const skinMonster = row("skinMonster");
const goodsRow = row("goods");

/**
 * Tests the name before joining, as a missing one would otherwise end up in the address as the
 * text "undefined".
 */
const prefab = (name: string | undefined) => (name ? Folder.prefabs + name + PREFAB : "");

/** Address of a picture of a hider's or catcher's skin. */
const skinPicture =
  (folder: string, name: "countIcon" | "verticalDrawing" | "headIconMapping") =>
  (id: Id): string => {
    // The fallback works by row, not by field: if `skinMonster` has the id but no such picture,
    // `skinRole` isn't asked and the result is empty.
    const file = (skinMonster(id) ?? skinRole(id))?.[name];
    return file ? folder + file : "";
  };

/** Folders of goods by type. Default: `Folder.goods` */
const GOODS_FOLDERS: Record<number, string> = {
  [GoodsType.hiderSkin]: Folder.headIcons,
  [GoodsType.catcherSkin]: Folder.headIcons,
  [GoodsType.trialCard]: Folder.headIcons,
  [GoodsType.hiderFragment]: Folder.fragments,
  [GoodsType.catcherFragment]: Folder.fragments,
  [GoodsType.orb]: Folder.icons,
  [GoodsType.prop]: Folder.icons,
};

/** Addresses of files that rows name. Empty if the row or the name is missing. */
export const addressAccessors = {
  getSkillReleaseEffectUrlById: address("skill", Folder.prefabs, "releaseEffect", PREFAB),
  getSkillperformEffectUrlById: address("skill", Folder.prefabs, "performEffect", PREFAB),
  getSkillHitEffectUrlById: address("skill", Folder.prefabs, "hitEffect", PREFAB),
  getBuffEffectUrl: address("buff", Folder.prefabs, "specialEffects", PREFAB),
  getbuffStartEffectUrlById: address("buff", Folder.prefabs, "buffStartEffect", PREFAB),
  getbuffEndEffectUrlById: address("buff", Folder.prefabs, "buffEndEffect", PREFAB),
  getBulletEffectNameUrlById: address("bullet", Folder.prefabs, "bulletSpecialEffects", PREFAB),

  getSceneUrl: address("scene", Folder.prefabs, "resourceName", ".ls"),
  getSceneNavMeshCfgUrl: address("scene", Folder.navMeshes, "navMesh", ".json"),

  /** @agreed */
  getSkinRoleModelUrl: address("skinRole", Folder.prefabs, "model", PREFAB),
  // Asks `skinRole` first, the reverse of `skinPicture`. An id present in both tables would get
  // its model from one and its pictures from the other.
  getSkinModelUrl: (id: Id): string => prefab((skinRole(id) ?? skinMonster(id))?.model),
  /** Model of a character's default skin. */
  getRoleModelUrlByRoleId: (id: Id): string => prefab(skinRole(role(id)?.skinID[0] ?? "")?.model),
  // Goes from the monster's row to the first entry of `skinID`, then to that skin's model. A
  // missing row is tolerated, but an existing one must have the list.
  getMonsterModelUrlByMonsterId: (id: Id): string => prefab(skinMonster(monster(id)?.skinID[0] ?? "")?.model),
  /** Model of the creature that a catcher calls, by the catcher's skin. */
  getMonsterSummonModelUrlByMonsterId: (skinId: Id): string =>
    addressAccessors.getMonsterModelUrlByMonsterId(skinMonster(skinId)?.monsterSummon ?? ""),

  getSkinRoleGammingIconUrl: address("skinRole", Folder.headIcons, "headIconGameing"),
  getSkinMonsterGammingIconUrl: address("skinMonster", Folder.headIcons, "headIconGameing"),
  /** @agreed */
  getSkinMonsterMatchingCheckIconUrl: address("skinMonster", Folder.headIcons, "headIconMapping"),
  getSkinMatchingIconUrl: skinPicture(Folder.headIcons, "headIconMapping"),
  getCountIconUrl: skinPicture(Folder.headIcons, "countIcon"),
  getverticalDrawingInUrl: skinPicture(Folder.skinIcons, "verticalDrawing"),
  /** @agreed */
  getPlayerRoleHeadIconById: address("role", Folder.headIcons, "choiceIcon"),

  getSkillIconById: address("skill", Folder.icons, "skillIcon"),
  getBuffIconUrlById: address("buff", Folder.icons, "icon"),
  getPropIconUrlById: address("prop", Folder.icons, "icon"),

  getGoodsImageUrlById(id: Id): string {
    const goods = goodsRow(id);
    // The brackets matter: `+` binds tighter than `??`, so without them a listed type would return
    // its bare folder. An orb gives `Folder.icons` plus the file name, an unlisted type
    // `Folder.goods` plus it.
    return goods?.peripheryIcon ? (GOODS_FOLDERS[goods.goodType] ?? Folder.goods) + goods.peripheryIcon : "";
  },
};
