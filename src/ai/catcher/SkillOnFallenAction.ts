import type { Node3D } from "../../engine/space/Node3D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** Base class for walks to a fallen hider, until a skill can reach it. */
export abstract class SkillOnFallenAction extends CatcherWalkAction {
  protected override readonly renewal = 20;
  private readonly skill = this.slot("SelSkill");

  protected abstract target(): GameEntity | undefined;
  /** A copy of the skill. */
  protected abstract drawSkill(): BuffRecord | undefined;

  override execute(): BTStatus {
    const { skillSystem, transform, attrSystem } = this.entity;
    const [target, skill] = [this.target(), this.drawSkill()];
    const aim = target && skill && skillSystem.checkSkillPreJudgment(skill, target);
    if (aim?.can) faceAlong(transform, aim.pos.clone().sub(transform.position));
    if (!aim?.angle) {
      skill?.recover();
      return this.walk();
    }
    if (attrSystem.canUseSkills) this.skill.value = skill;
    return BTStatus.Success;
  }

  protected override goal(): Node3D | undefined {
    return this.target()?.sp;
  }
}
