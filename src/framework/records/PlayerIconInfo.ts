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

/** A participant of a match: character, skin and pictures. */
export class PlayerIconInfo {
  /** Health for the screens. The attribute system updates it. */
  HP = 100;
  MaxHP = 100;

  playerState = STAND;
  headIconUrl = "";
  /** Icon in the count of hiders. */
  CountIconUrl = "";
  verticalDrawingUrl = "";
  normalTexture = "";
  zombieTexture = "";
  /** Replaces the character's own name. */
  fakeName: string | null = null;
  /** Whether it is the player's character. */
  isPlayerRole = false;

  /** Index in its camp. */
  index = 0;
  type!: EntityType;
  cfg!: CharacterRow;
  skinCfg!: SkinRow;

  // `cfg` and `skinCfg` by type, for hiders and for hunters
  get role(): RoleRow {
    return this.cfg as RoleRow;
  }
  get roleSkin(): SkinRoleRow {
    return this.skinCfg as SkinRoleRow;
  }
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
