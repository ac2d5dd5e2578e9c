import { ReportedAction } from "../../core/ReportedAction.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { isInSector } from "../isInSector.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Metres up or down from which a blow misses. */
const MOST_HEIGHT = 1.3;
/** ms for which an arm stops short, and how much of it its owner feels. */
const STOP = 100;
const RECOIL = 0.5;

/** What only this catcher can do. */
export abstract class CatcherSkillAction extends SkillAction {
  /** The one that cools down. */
  protected readonly kind: SkillKind = SkillKind.Gift;

  override exit(): void {
    super.exit();
    this.entity.skillSystem.isAutoSelSkill = !this.isMainRole();
  }

  protected override begin(use: SkillUse): void {
    this.report(ReportedAction.skill);
    this.playAttackSound(use);
    this.entity.skillSystem.setSkillTime(use.row.cdTime, this.kind);
  }

  protected override recover({ row }: SkillUse): number {
    return row.attackbackTime;
  }

  /** Arm or weapon has met somebody. */
  protected feelHit(): void {
    this.entity.animator?.hold(STOP);
    if (this.isMainRole()) this.match.mapMgr.cameraScript.jolt(RECOIL);
  }

  /** Hiders who can be struck, in the sector of the row. */
  protected hidersInReach(use: SkillUse): GameEntity[] {
    const hiders = this.match.gameMgr.playerCampEntities.filter(({ stateSystem }) => stateSystem.canBeAttack());
    return hiders.filter((hider) => this.reaches(use, hider));
  }

  protected reaches({ row }: SkillUse, { sp }: GameEntity): boolean {
    const { transform } = this.entity;
    const place = sp?.transform.position;
    return !!place && Math.abs(place.y - transform.position.y) < MOST_HEIGHT && isInSector(place, transform, row);
  }
}
