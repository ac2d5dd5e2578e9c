import { chance } from "../../core/common/chance.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import { isOpenToBlow } from "../../systems/isOpenToBlow.ts";
import { isDeaf } from "../walking/isDeaf.ts";
import { CatcherWalkAction } from "./CatcherWalkAction.ts";

/** Largest angle by which a blind catcher misses, in degrees. */
const BLIND_ERROR = 45;
/** Share of the turn to the target that is made in a tick. */
const TURN_RATE = 0.95;
/** Distance at which a target is visible in spite of walls, in metres. */
const CLOSE_DISTANCE = 2;
/** Height of furniture that prevents a leap, in metres. */
const LEAP_HEIGHT = 0.2;

/** Runs after the target until the chosen skill can reach it, and uses the skill. */
export class ChaseTargetAction extends CatcherWalkAction {
  protected override readonly renewal = 20;
  private readonly chosen = this.slot("PreReleaseSkill");
  private readonly skill = this.slot("SelSkill");

  override execute(): BTStatus {
    const skill = this.chosen.value;
    if (!skill) return this.walk();
    if (this.entity.skillSystem.checkSkillType(skill)) {
      this.use(skill);
      return BTStatus.Running;
    }
    return this.aim(skill) ? BTStatus.Running : this.walk();
  }

  protected override goal(): Node3D | undefined {
    return this.entity.hatredSystem.target?.sp;
  }

  protected override arrive(): BTStatus {
    this.checkPath();
    return BTStatus.Running;
  }

  /** Turns to the target, and uses the skill when the target is ahead. Returns false if it is out of reach. */
  private aim(skill: BuffRecord): boolean {
    const { skillSystem, hatredSystem, attrSystem, transform } = this.entity;
    const { target } = hatredSystem;
    const aim = target && skillSystem.checkSkillPreJudgment(skill, target);
    if (!target || !aim?.can || this.isBehindWall(target) || !this.reaches(skill, target)) return false;
    if (!isDeaf(this.entity)) faceAlong(transform, aim.pos.sub(transform.position), TURN_RATE);
    if (!aim.angle) return false;
    if (attrSystem.hasBuff(BuffId.Blinded))
      transform.rotate({ x: 0, y: chance.RandomNum(0, BLIND_ERROR), z: 0 }, false);
    if (attrSystem.canUseSkills) this.use(skill);
    return true;
  }

  /** Whether a wall or a machine is in the way of a blow. */
  private isBehindWall(target: GameEntity): boolean {
    if (!isOpenToBlow(this.entity, target)) return true;
    const isClose = target.transform.position.distanceTo(this.entity.transform.position) <= CLOSE_DISTANCE;
    return !isClose && !hasFreeView(eyesOf(this.entity), target);
  }

  /** Whether the blow can reach the target. Long blows include a leap, which furniture prevents. */
  private reaches({ skillCfg }: BuffRecord, target: GameEntity): boolean {
    const { tiggerDistance, tiggerAnchorExcursionZ, skillSlidingDistance } = skillCfg!;
    const arm = tiggerDistance + tiggerAnchorExcursionZ;
    const hasToLeap =
      skillSlidingDistance > 0 && target.transform.position.distanceTo(this.entity.transform.position) > arm;
    return !hasToLeap || isOpenToBlow(this.entity, target, LEAP_HEIGHT);
  }

  private use(skill: BuffRecord): void {
    this.skill.value = skill;
    this.chosen.value = undefined;
  }
}
