import type { BulletRow } from "../../core/tables/bullet.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { Trap } from "../../framework/match/ItemService.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { layAbsorbArea } from "./layAbsorbArea.ts";
import { LyingItem } from "./LyingItem.ts";
import { showHitEffect } from "./showHitEffect.ts";

const HIT_EFFECT_TIME = 3000; // ms

/** A card on the floor. A hider that steps on it falls, and a conversion circle opens there. */
export class CardTrap extends LyingItem implements Trap {
  constructor(
    owner: GameEntity,
    row: BulletRow,
    model: Node3D,
    private readonly skill: SkillRow,
  ) {
    super(owner, row, model);
  }

  get reach(): number {
    return this.row.bulletSizeY;
  }

  protected override live(): boolean {
    const victim = this.match.gameMgr.playerCampEntities.find((hider) => this.reaches(hider));
    if (victim) this.catch(victim);
    return !victim;
  }

  private reaches({ sp, stateSystem }: GameEntity): boolean {
    const { isOut, isAbsorb, isHide } = stateSystem;
    if (!sp || isOut || isAbsorb || isHide) return false;
    const { position } = sp.transform;
    return position.distanceTo(this.place) < this.reach && this.isAtHeight(position.y - this.place.y);
  }

  private catch(victim: GameEntity): void {
    const { stateSystem, attrSystem } = victim;
    const { owner, place, skill } = this;
    showHitEffect(this.match.mapMgr, skill.id, place, HIT_EFFECT_TIME);
    playFrom(victim, skill.hitSound);
    const conversion = owner.skillSystem.getTransSkill()?.skillCfg;
    if (conversion) layAbsorbArea(owner, conversion, place);
    // A hider that was down already keeps the health that a rescue gives back.
    if (attrSystem.healthPoint <= 0) return;
    stateSystem.skillFall = true;
    stateSystem.rescueHp = attrSystem.healthPoint;
    attrSystem.countHp(-attrSystem.healthPoint, 2);
  }
}
