import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { ReportedAction } from "../../core/ReportedAction.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { hidePointAhead } from "../../systems/hidePointAhead.ts";
import { isOpenToBlow } from "../../systems/isOpenToBlow.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { Slide } from "../Slide.ts";
import { strikeRobot } from "../strikeRobot.ts";
import { wallAhead } from "../wallAhead.ts";
import { CatcherSkillAction } from "./CatcherSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Start of the ray that looks for walls: distance behind the hunter, and height. In metres. */
const WALL_RAY_BACK = 0.3;
const WALL_RAY_HEIGHT = 0.2;
/** Hunters with a shorter leap in their row strike where they stand. In metres. */
const MIN_LEAP = 0.6;
const MAX_LEAP_TICKS = 76;
/** Distance up to which a computer hunter turns after its prey during the blow, in metres. */
const TURN_DISTANCE = 1.2;
/** Share of the remaining turn made in each tick. */
const TURN_RATE = 0.2;
/** The clip of the blow with running legs. */
const RUNNING_CLIP = "lunge";
const HIT_NOTICE = 2004;
/** Distance from a hider at which a leap ends, in metres. */
const BODY_DISTANCE = 1.1;

/** Blow of a hunter: leaps forward and strikes all hiders ahead. */
export class LungeAttackSkill extends CatcherSkillAction {
  protected override readonly kind = SkillKind.Attack;
  private leap: Slide | undefined;
  private hasHit = false;

  override execute(): BTStatus {
    if (this.use && !this.isMainRole()) this.turnToPrey(this.use);
    const isLeaping = !this.isHiderAhead() && this.leap?.advance() === true;
    if (this.use) this.moveLegs(this.use, isLeaping);
    return super.execute();
  }

  protected override begin(use: SkillUse): void {
    this.hasHit = false;
    this.playAttackSound(use, !this.isMainRole());
    this.entity.skillSystem.setSkillTime(this.coolDown(use.row), this.kind);
    this.leap = this.leapOf(use.row);
  }

  protected override swing(use: SkillUse): void {
    super.swing(use);
    this.follow(use, this.showSweep(use));
    this.entity.gameInfo.attkNum++;
  }

  private async showSweep(use: SkillUse): Promise<void> {
    await use.at(use.row.effectDelayTime);
    this.showReleaseEffect(use, { ms: use.row.skillActionTime });
  }

  protected override takeEffect(use: SkillUse): void {
    const inReach = this.hidersInReach(use);
    const hit = inReach.filter((hider) => isOpenToBlow(this.entity, hider));
    for (const hider of hit) {
      playFrom(hider, use.row.hitSound);
      if (hider.stateSystem.isControlMachine) this.entity.gameInfo.breakNum++;
      hider.skillSystem.beAttack(use.record.clone());
    }
    this.hasHit = hit.length > 0;
    if (this.hasHit) {
      this.feelHit();
      this.leap = undefined;
    } else this.strikeHidePoint();
    this.report(ReportedAction.strike, inReach.length ? 1 : 0);
    if (this.match.gameMgr.isPattern(PatternType.Guide)) return;
    const struck = this.match.gameMgr.CallRobotCampEntities.find((robot) => robot.inScene && this.reaches(use, robot));
    if (struck) strikeRobot(struck);
  }

  /** Lets a computer hunter turn after prey beside it, until the blow lands. */
  private turnToPrey({ age, row }: SkillUse): void {
    const { hatredSystem, transform } = this.entity;
    const offset = hatredSystem.target?.transform.position.sub(transform.position);
    if (offset && age < this.timeOfEffect(row) && offset.length() < TURN_DISTANCE)
      faceAlong(transform, offset, TURN_RATE);
  }

  /** Switches between the clips with running and standing legs. */
  private moveLegs({ age, row }: SkillUse, isLeaping: boolean): void {
    const { animator, curAniName } = this.entity;
    const [clip, other] = isLeaping ? [RUNNING_CLIP, row.skillAction] : [row.skillAction, RUNNING_CLIP];
    if (curAniName !== other || animator?.isHeld) return;
    const { time } = AnimationTable.monster.attack1;
    this.entity.playAniByName(clip, true, time, Math.min(1, (age - row.attackForwardTime) / time));
  }

  /** Plays the sound of a struck hide point, if there is one ahead. */
  protected strikeHidePoint(): void {
    const hidePoint = hidePointAhead(this.entity);
    if (hidePoint) playFrom(hidePoint, "wardrobeStruck", { ducksOthers: true });
  }

  /** Whether a hider stands in the way of the leap. */
  private isHiderAhead(): boolean {
    const { position, forward } = this.entity.transform;
    return this.match.gameMgr.playerCampEntities.some(({ sp, stateSystem }) => {
      const offset = sp?.transform.position.sub(position);
      return (
        offset !== undefined && stateSystem.canBeAttack() && offset.length() < BODY_DISTANCE && offset.dot(forward) < 0
      );
    });
  }

  /** After a hit the hunter taunts. */
  protected override recover(use: SkillUse): number {
    const { row } = use;
    if (!this.hasHit) return ConfigMgr.instance.getGlobalCfg().missRecoveryTime.value;
    const { entity } = this;
    this.tellHit();
    playFrom(entity, row.latterSound, { delay: row.latterSoundDelayTime, ducksOthers: true });
    const { taunt, stand } = AnimationTable.monster;
    const name = entity.roleData.type === EntityType.Puppet ? row.complementaryAction : taunt.name;
    entity.restartAni({ ...taunt, name });
    matchTimer.once(taunt.time, use, () => entity.playAni(stand));
    return row.attackbackTime;
  }

  /** In ms. */
  protected coolDown({ cdTime }: SkillRow): number {
    return this.match.gameMgr.isPattern(PatternType.Guide) ? 1 : cdTime;
  }

  protected tellHit(): void {
    if (this.isMainRole()) this.match.gameMgr.showTipDialogWithAd(HIT_NOTICE);
  }

  /** Undefined when a wall is in the way. */
  protected leapOf({ skillSlidingDistance, skillSlidingTime }: SkillRow): Slide | undefined {
    const { position, forward } = this.entity.transform;
    const direction = forward.negate();
    position.addScaledVector(direction, -WALL_RAY_BACK).y += WALL_RAY_HEIGHT;
    const rayLength = skillSlidingDistance + WALL_RAY_HEIGHT;
    if (skillSlidingDistance <= MIN_LEAP || wallAhead(position, direction, rayLength)) return undefined;
    return new Slide(
      this.entity,
      direction,
      skillSlidingDistance,
      skillSlidingDistance / skillSlidingTime,
      MAX_LEAP_TICKS,
    );
  }
}
