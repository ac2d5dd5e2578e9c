import { ReportedAction } from "../../core/ReportedAction.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { isInSector } from "../isInSector.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Pause of the clip when the arm hits something, in ms. */
const HIT_STOP_TIME = 100;
/** Strength of the camera's jolt when a player's blow hits, from 0 to 1. */
const HIT_JOLT = 0.5;

/** A catcher's skill. */
export abstract class CatcherSkillAction extends SkillAction {
  /** The button that cools down. */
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

  /** Makes a hit felt: the arm stops for a moment. */
  protected feelHit(): void {
    this.entity.animator?.hold(HIT_STOP_TIME);
    if (this.isMainRole()) this.match.mapMgr.cameraScript.jolt(HIT_JOLT);
  }

  /** The hiders that can be struck, in the skill's hit area. */
  protected hidersInReach(use: SkillUse): GameEntity[] {
    const hiders = this.match.gameMgr.playerCampEntities.filter(({ stateSystem }) => stateSystem.canBeAttack());
    return hiders.filter((hider) => this.reaches(use, hider));
  }

  protected reaches({ row }: SkillUse, { sp }: GameEntity): boolean {
    const { transform } = this.entity;
    const place = sp?.transform.position;
    if (!place || Math.abs(place.y - transform.position.y) >= (row.hitHeight ?? Infinity)) return false;
    return isInSector(place, transform, row);
  }
}
