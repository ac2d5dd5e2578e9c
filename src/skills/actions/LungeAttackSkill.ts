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

/** Metres: how far behind itself, and above the floor, a catcher begins to look for walls. */
const BEHIND = 0.3;
const KNEE = 0.2;
/** Shorter leaps aren't worth it. */
const LEAST_LEAP = 0.6;
const MOST_TICKS = 76;
/** Metres from which it follows its prey with its arm, and the share of the turn that it makes in a tick. */
const AT_HAND = 1.2;
const TURN = 0.2;
/** The clip of a blow on the run: as that of the blow, but for the legs. */
const ON_THE_RUN = "lunge";
/** ms of rest after a miss */
const MISSED = 200;
const HIT_NOTICE = 2004;
/** Metres before somebody at which a leap ends: bodies are that thick. */
const THICK = 1.1;

/** Leaps forward and strikes everybody ahead. */
export class LungeAttackSkill extends CatcherSkillAction {
  protected override readonly kind = SkillKind.Attack;
  private leap: Slide | undefined;
  private hasHit = false;

  override execute(): BTStatus {
    if (this.use && !this.isMainRole()) this.turnToPrey(this.use);
    const leaps = !this.stoodBefore() && this.leap?.advance() === true;
    if (this.use) this.moveLegs(this.use, leaps);
    return super.execute();
  }

  protected override begin(use: SkillUse): void {
    this.hasHit = false;
    // Who strikes knows it.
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
    if (this.hasHit) this.meet();
    else this.strikeWood();
    this.report(ReportedAction.strike, inReach.length ? 1 : 0);
    if (this.match.gameMgr.isPattern(PatternType.Guide)) return;
    const struck = this.match.gameMgr.CallRobotCampEntities.find((robot) => robot.inScene && this.reaches(use, robot));
    if (struck) strikeRobot(struck);
  }

  /** Nobody who runs into a computer catcher slips past its arm while it raises that. */
  private turnToPrey({ age, row }: SkillUse): void {
    const { hatredSystem, transform } = this.entity;
    const way = hatredSystem.target?.transform.position.sub(transform.position);
    if (way && age < this.timeOfEffect(row) && way.length() < AT_HAND) faceAlong(transform, way, TURN);
  }

  /** They run as long as it gets on, and stand when something stops it. */
  private moveLegs({ age, row }: SkillUse, leaps: boolean): void {
    const { animator, curAniName } = this.entity;
    const [clip, other] = leaps ? [ON_THE_RUN, row.skillAction] : [row.skillAction, ON_THE_RUN];
    if (curAniName !== other || animator?.isHeld) return;
    const { time } = AnimationTable.monster.attack1;
    this.entity.playAniByName(clip, true, time, Math.min(1, (age - row.attackForwardTime) / time));
  }

  /** Who strikes at a hide point hears that it is one. */
  protected strikeWood(): void {
    const hidePoint = hidePointAhead(this.entity);
    if (hidePoint) playFrom(hidePoint, "wardrobeStruck", { ducksOthers: true });
  }

  /** The leap ends there. */
  private meet(): void {
    this.feelHit();
    this.leap = undefined;
  }

  /** Is there somebody right ahead? */
  private stoodBefore(): boolean {
    const { position, forward } = this.entity.transform;
    return this.match.gameMgr.playerCampEntities.some(({ sp, stateSystem }) => {
      const way = sp?.transform.position.sub(position);
      return way !== undefined && stateSystem.canBeAttack() && way.length() < THICK && way.dot(forward) < 0;
    });
  }

  /** Who has hit somebody laughs. */
  protected override recover(use: SkillUse): number {
    const { row } = use;
    if (!this.hasHit) return MISSED;
    const { entity } = this;
    this.tellHit();
    playFrom(entity, row.latterSound, { delay: row.latterSoundDelayTime, ducksOthers: true });
    const { taunt, stand } = AnimationTable.monster;
    const name = entity.roleData.type === EntityType.Puppet ? row.complementaryAction : taunt.name;
    entity.restartAni({ ...taunt, name });
    matchTimer.once(taunt.time, use, () => entity.playAni(stand));
    return row.attackbackTime;
  }

  /** ms; 0: none */
  protected coolDown({ cdTime }: SkillRow): number {
    return this.match.gameMgr.isPattern(PatternType.Guide) ? 1 : cdTime;
  }

  protected tellHit(): void {
    if (this.isMainRole()) this.match.gameMgr.showTipDialogWithAd(HIT_NOTICE);
  }

  /** None towards a wall that is close. */
  protected leapOf({ skillSlidingDistance, skillSlidingTime }: SkillRow): Slide | undefined {
    const { position, forward } = this.entity.transform;
    const way = forward.negate();
    position.addScaledVector(way, -BEHIND).y += KNEE;
    if (skillSlidingDistance <= LEAST_LEAP || wallAhead(position, way, skillSlidingDistance + KNEE)) return undefined;
    return new Slide(this.entity, way, skillSlidingDistance, skillSlidingDistance / skillSlidingTime, MOST_TICKS);
  }
}
