import type { CharacterRow } from "../../core/tables/CharacterRow.ts";
import type { MonsterRow } from "../../core/tables/monster.ts";
import type { RoleRow } from "../../core/tables/role.ts";
import type { SkinMonsterRow } from "../../core/tables/skinMonster.ts";
import type { SkinRoleRow } from "../../core/tables/skinRole.ts";
import type { SkinRow } from "../../core/tables/SkinRow.ts";
import { pool } from "../../engine/base/pool.ts";
import type { EntityType } from "../entity/EntityType.ts";

/** `playerState` of a character that is up. */
const STAND = 2;

/** Who takes part in a match: the character, its skin, and what screens show of it. */
export class PlayerIconInfo {
  /** Shown, as the attribute system last wrote it. */
  HP = 100;
  MaxHP = 100;

  playerState = STAND;
  /** In the match, in the count of hiders, and full length. */
  headIconUrl = "";
  CountIconUrl = "";
  verticalDrawingUrl = "";
  /** Files of the skin's textures, alive and as a puppet. */
  normalTexture = "";
  zombieTexture = "";
  /** Shown in place of the character's own name. */
  fakeName: string | null = null;
  /** Played by the player. */
  isPlayerRole = false;

  /** Set by who creates the character. `index` is its place in its camp. */
  index = 0;
  type!: EntityType;
  cfg!: CharacterRow;
  skinCfg!: SkinRow;

  /** `cfg` and `skinCfg` of who is on the hiders' side, */
  get role(): RoleRow {
    return this.cfg as RoleRow;
  }
  get roleSkin(): SkinRoleRow {
    return this.skinCfg as SkinRoleRow;
  }
  /** and of who is on the catcher's. */
  get monster(): MonsterRow {
    return this.cfg as MonsterRow;
  }
  get monsterSkin(): SkinMonsterRow {
    return this.skinCfg as SkinMonsterRow;
  }

  static create(): PlayerIconInfo {
    const info = pool.take("PlayerIconInfo", () => new PlayerIconInfo());
    info.playerState = STAND;
    info.headIconUrl = info.CountIconUrl = info.normalTexture = info.zombieTexture = "";
    info.fakeName = null;
    info.isPlayerRole = false;
    return info;
  }

  recover(): void {
    pool.give("PlayerIconInfo", this);
  }

  getName(): string {
    return this.fakeName || this.skinCfg.name;
  }
}
