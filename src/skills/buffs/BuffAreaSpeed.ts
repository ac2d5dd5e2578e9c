import type { SkillRow } from "../../core/tables/skill.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInSector } from "../isInSector.ts";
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
    return !!sp && !!own && inScene && isInSector(own.transform.position, sp.transform, this.reach);
  }
}
