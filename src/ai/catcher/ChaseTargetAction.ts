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

/** Who is blind strikes beside the mark, by so many degrees. */
const ASTRAY = 45;
const TURN = 0.95;
/** Metres within which no wall keeps it from seeing its target. */
const CLOSE = 2;
/** Metres above the floor */
const KNEE = 0.2;

/** Runs after its target until the skill that it has chosen can reach it, and then uses that. */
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

  /** Turns to the target, and strikes as soon as it is ahead. False while it is out of reach. */
  private aim(skill: BuffRecord): boolean {
    const { skillSystem, hatredSystem, attrSystem, transform } = this.entity;
    const { target } = hatredSystem;
    const aim = target && skillSystem.checkSkillPreJudgment(skill, target);
    if (!target || !aim?.can || this.isBehindWall(target) || !this.reaches(skill, target)) return false;
    if (!isDeaf(this.entity)) faceAlong(transform, aim.pos.sub(transform.position), TURN);
    if (!aim.angle) return false;
    if (attrSystem.hasBuff(BuffId.Blinded)) transform.rotate({ x: 0, y: chance.RandomNum(0, ASTRAY), z: 0 }, false);
    if (attrSystem.canUseSkills) this.use(skill);
    return true;
  }

  /** It would strike the wall, or what its target works at. */
  private isBehindWall(target: GameEntity): boolean {
    if (!isOpenToBlow(this.entity, target)) return true;
    const isClose = target.transform.position.distanceTo(this.entity.transform.position) <= CLOSE;
    return !isClose && !hasFreeView(eyesOf(this.entity), target);
  }

  /** Beyond its arm it has to leap, and doesn't over furniture. */
  private reaches({ skillCfg }: BuffRecord, target: GameEntity): boolean {
    const { tiggerDistance, tiggerAnchorExcursionZ, skillSlidingDistance } = skillCfg!;
    const arm = tiggerDistance + tiggerAnchorExcursionZ;
    const hasToLeap =
      skillSlidingDistance > 0 && target.transform.position.distanceTo(this.entity.transform.position) > arm;
    return !hasToLeap || isOpenToBlow(this.entity, target, KNEE);
  }

  private use(skill: BuffRecord): void {
    this.skill.value = skill;
    this.chosen.value = undefined;
  }
}
