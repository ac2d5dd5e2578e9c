import type { SkillRow } from "../../core/tables/skill.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { BuffDataBase } from "./BuffDataBase.ts";
import { ownSkillRow } from "./ownSkillRow.ts";

/** Calm: its carrier can hold the breath for longer, and is faster while a catcher is near. */
export class BuffAreaSpeed extends BuffDataBase {
  private isWatched = false;
  private reach!: SkillRow;
  private haste = 0;

  override enter(): void {
    super.enter();
    const { attrSystem } = this.targetEntity;
    const [breath, speed] = this.effects.map((effect) => effect.effectValue1 as number);
    this.reach = ownSkillRow(this.cfg.id);
    this.haste = speed;
    attrSystem.breathHoldPer += breath;
    this.undo(() => (attrSystem.breathHoldPer -= breath));
    this.undo(() => this.setWatched(false));
  }

  override update(): void {
    super.update();
    this.setWatched(this.gameMgr.monsterCampEntities.some((monster) => this.isSeenBy(monster)));
  }

  private setWatched(watched: boolean): void {
    if (watched === this.isWatched) return;
    this.isWatched = watched;
    this.targetEntity.attrSystem.speedPer += watched ? this.haste : -this.haste;
  }

  private isSeenBy({ sp, inScene }: GameEntity): boolean {
    const own = this.targetEntity.sp;
    if (!sp || !own || !inScene) return false;
    const { tiggerDistance, tiggerAngle, tiggerAnchorExcursionZ } = this.reach;
    const { forward, position } = sp.transform;
    const half = tiggerAngle / 2;
    return VectorMath.sectorRangeDectect(forward, position, own.transform.position, tiggerDistance, half, tiggerAnchorExcursionZ);
  }
}
