import type { SkillRow } from "../../core/tables/skill.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInSector } from "../isInSector.ts";
import { BuffDataBase } from "./BuffDataBase.ts";
import { ownSkillRow } from "./ownSkillRow.ts";

/** Calm: the carrier holds its breath longer, and runs faster while a hunter is near. */
export class BuffAreaSpeed extends BuffDataBase {
  private isHunterNear = false;
  private skill!: SkillRow;
  /** Share that is added to the speed. */
  private speedGain = 0;

  override enter(): void {
    super.enter();
    const { attrSystem } = this.targetEntity;
    const [breathGain, speedGain] = this.effects.map((effect) => effect.effectValue1 as number);
    this.skill = ownSkillRow(this.cfg.id);
    this.speedGain = speedGain;
    attrSystem.breathHoldPer += breathGain;
    this.undo(() => (attrSystem.breathHoldPer -= breathGain));
    this.undo(() => this.setHunterNear(false));
  }

  override update(): void {
    super.update();
    this.setHunterNear(this.gameMgr.monsterCampEntities.some((hunter) => this.isNear(hunter)));
  }

  private setHunterNear(near: boolean): void {
    if (near === this.isHunterNear) return;
    this.isHunterNear = near;
    this.targetEntity.attrSystem.speedPer += near ? this.speedGain : -this.speedGain;
  }

  private isNear({ sp, inScene }: GameEntity): boolean {
    const own = this.targetEntity.sp;
    return !!sp && !!own && inScene && isInSector(own.transform.position, sp.transform, this.skill);
  }
}
