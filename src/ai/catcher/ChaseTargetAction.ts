import { chance } from "../../core/common/chance.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import { isOpenToBlow } from "../../systems/isOpenToBlow.ts";
import { isDeaf } from "../walking/isDeaf.ts";
import { MonsterMoveAction } from "./MonsterMoveAction.ts";

/** Who is blind strikes beside the mark, by so many degrees. */
const ASTRAY = 45;
const TURN = 0.95;
/** ms for which helpers leave prey that was struck to the player. */
const TURN_OF_PLAYER = 10_000;
/** Metres from which it watches whom it spares, and the share of the turn that it makes in a tick. */
const OFF = 3;
const WATCHES = 0.2;
/** ms after a blow for which it stays where it is and laughs, and metres from the victim: who runs then has a start. */
const LAUGH = 3000;
const AFTER_BLOW = 12;
/** The skill that pulls who was struck back, and metres within which it is of no use. */
const STRINGS = 205;
const AT_HAND = 6;
/** The club that stuns, and ms for which it isn't thrown at who could do nothing a moment ago. */
const CLUB = 203;
const AGAIN = 30_000;
/** Metres within which no wall keeps it from seeing its target. */
const CLOSE = 2;
/** Metres above the floor */
const KNEE = 0.2;

/** Runs after its target until the skill that it has chosen can reach it, and then uses that. */
export class ChaseTargetAction extends MonsterMoveAction {
  private readonly chosen = this.slot("PreReleaseSkill");
  private readonly skill = this.slot("SelSkill");

  override execute(): BTStatus {
    const skill = this.chosen.value;
    if (!skill) return this.walk();
    // Nor does it pull strings then, which would bring its prey back under the next blow.
    if (this.spares) return this.keepOff() ? BTStatus.Running : super.execute();
    if (this.isForRunners(skill) || this.isForOthers(skill)) {
      this.chosen.value = undefined;
      return this.walk();
    }
    if (this.entity.skillSystem.checkSkillType(skill)) {
      this.use(skill);
      return BTStatus.Running;
    }
    return this.aim(skill) ? BTStatus.Running : this.walk();
  }

  /** Strings fetch who runs away: who is at hand is struck. */
  private isForRunners({ skillCfg }: BuffRecord): boolean {
    const prey = this.entity.hatredSystem.target;
    return skillCfg?.id === STRINGS && prey !== undefined && prey.transform.position.distanceTo(this.entity.transform.position) < AT_HAND;
  }

  /** Nobody bears to be stunned again and again. */
  private isForOthers({ skillCfg }: BuffRecord): boolean {
    const prey = this.entity.hatredSystem.target?.stateSystem;
    return skillCfg?.id === CLUB && prey !== undefined && matchTimer.now - prey.helplessAt < AGAIN;
  }

  /** Watches a player whom it lets run: beside him it would seem not to see him. Answers whether he is near. */
  private keepOff(): boolean {
    const { transform, stateSystem, hatredSystem: { target } } = this.entity;
    if (!target?.isMainRole) return false;
    const way = target.transform.position.sub(transform.position);
    const laughs = matchTimer.now - target.stateSystem.struckAt < LAUGH;
    if (way.length() > (laughs ? AFTER_BLOW : OFF)) return false;
    faceAlong(transform, way, WATCHES);
    stateSystem.isMove = false;
    // It gloats over who can't run, too.
    this.entity.playAni(laughs || target.attrSystem.hasBuff(BuffId.Stunned) ? AnimationTable.monster.taunt : AnimationTable.monster.stand);
    return true;
  }

  private get spares(): boolean {
    const { target } = this.entity.hatredSystem;
    if (!target?.isMainRole) return target !== undefined && this.isLeftToPlayer(target);
    return target.stateSystem.isSpared;
  }

  /** Helpers of the player's catcher strike now and then: several against one would leave it no chance. */
  private isLeftToPlayer({ stateSystem, memorySystem }: GameEntity): boolean {
    return !memorySystem?.isLeftToHelpers && this.match.gameMgr.isPattern(PatternType.CatcherIII) && matchTimer.now - stateSystem.struckAt < TURN_OF_PLAYER;
  }

  protected override goal(): Node3D | undefined {
    return this.entity.hatredSystem.target?.sp;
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
    if (!attrSystem.hasBuff(BuffId.Bound)) this.use(skill);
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
    const hasToLeap = skillSlidingDistance > 0 && target.transform.position.distanceTo(this.entity.transform.position) > arm;
    return !hasToLeap || isOpenToBlow(this.entity, target, KNEE);
  }

  private use(skill: BuffRecord): void {
    this.skill.value = skill;
    this.chosen.value = undefined;
  }
}
