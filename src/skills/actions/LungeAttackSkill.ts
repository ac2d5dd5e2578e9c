import { ReportedAction } from "../../core/ReportedAction.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { EntityType } from "../../framework/entity/EntityType.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { BuffId } from "../../framework/records/BuffId.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { hidePointAhead } from "../../systems/hidePointAhead.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { isOpenToBlade } from "../isOpenToBlade.ts";
import { pounce } from "../pounce.ts";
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
const ALL_ROUND = 180;
/** ms after a miss from which it turns after its prey, and the share of that turn that it makes in a tick. */
const SWUNG = 300;
const LOOK_ROUND = 0.08;
/** ms before its weapon comes down in which a computer catcher throws itself at whom that will hit. */
const THROW = 170;
/** ms of rest after a miss, and the longest after a hit for a player, who wants to go on. */
const MISSED = 200;
const TRIUMPH = 600;
/** ms after a miss in which a computer catcher can strike again. */
const AGAIN = 1400;
/** ms after a blow at a door in which the next one is ready for who bursts out. */
const DRIVEN_OUT = 1000;
const HIT_NOTICE = 2004;
/** Metres before somebody at which a leap ends: bodies are that thick. */
const THICK = 1.3;

/** Leaps forward and strikes everybody ahead. */
export class LungeAttackSkill extends CatcherSkillAction {
  protected override readonly kind = SkillKind.Attack;
  protected override readonly aim: number = 5;
  protected override readonly pounces: boolean = true;
  private leap: Slide | undefined;
  /** Of who clings to it, or of the hide point at hand in which somebody sits. */
  private aside: Vector3 | undefined;

  override execute(): BTStatus {
    if (this.use && !this.isMainRole()) {
      this.turnToTarget(this.use);
      this.throwItself(this.use);
    }
    if (this.aside && !this.use?.record.isEffect) faceAlong(this.entity.transform, this.aside.clone().sub(this.entity.transform.position), TURN);
    if (!this.stoodBefore()) this.leap?.advance();
    return super.execute();
  }

  protected override begin(use: SkillUse): void {
    this.struck.clear();
    this.choosePrey();
    this.aside = this.isMainRole() && !this.prey ? this.placeAtHand() : undefined;
    // Who strikes knows it.
    this.playAttackSound(use, !this.isMainRole());
    this.entity.skillSystem.setSkillTime(this.coolDown(use.row), this.kind);
    this.leap = this.leapOf(use.row);
  }

  /** Who is at arm's length must not be gone before the player's blow lands. */
  protected override headStart({ operantTime, playerOperantTime = operantTime }: SkillRow): number {
    return this.isMainRole() ? operantTime - playerOperantTime : 0;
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
    this.sweep(use);
    const meetsWood = !this.struck.size && this.strikeWood();
    // It mustn't strike whom it drives out.
    if (meetsWood) {
      use.record.hasMet = true;
      if (this.isMainRole()) this.beReady();
    } else this.sweepOn();
    this.missed();
    this.report(ReportedAction.strike, this.struck.size ? 1 : 0);
    if (this.match.gameMgr.isPattern(PatternType.Guide)) return;
    const struck = this.match.gameMgr.CallRobotCampEntities.find((robot) => robot.inScene && this.reaches(use, robot));
    if (struck) strikeRobot(struck, this.entity);
  }

  /** For who bursts out of there. */
  private beReady(): void {
    this.entity.skillSystem.setSkillTime(DRIVEN_OUT, this.kind);
    this.match.gameViewMgr.restAttkBtn(DRIVEN_OUT);
  }

  /** Who dodges a computer catcher and stays beside it meets its next blow as soon as its arm is up again: it would seem to have lost interest. */
  private missed(): void {
    const isPatient = this.isMainRole() || this.match.gameMgr.isPattern(PatternType.Guide);
    if (!isPatient && !this.struck.size) this.entity.skillSystem.setSkillTime(AGAIN, this.kind);
  }

  /** Strikes everybody in reach, once. */
  protected override sweep(use: SkillUse): void {
    const hit = this.hidersInReach(use).filter((hider) => isOpenToBlade(this.entity, hider));
    for (const hider of hit) {
      playFrom(hider, use.row.hitSound);
      if (hider.stateSystem.isControlMachine) this.entity.gameInfo.breakNum++;
      hider.skillSystem.beAttack(use.record.clone());
    }
    if (hit.length && !this.struck.size) this.meet(use);
    for (const hider of hit) this.struck.add(hider);
  }

  /** Nobody who runs into a catcher slips past its arm while it raises that. Whom it has missed it follows with its eyes. */
  private turnToTarget({ age, row }: SkillUse): void {
    const { hatredSystem, transform } = this.entity;
    const way = hatredSystem.target?.transform.position.sub(transform.position);
    if (!way) return;
    if (way.length() < AT_HAND && age < this.timeOfEffect(row)) faceAlong(transform, way, TURN);
    else if (!this.struck.size && age > this.timeOfEffect(row) + SWUNG) faceAlong(transform, way, LOOK_ROUND);
  }

  /** A blow reaches farther than any arm: nobody may seem to be struck from there. */
  private throwItself(use: SkillUse): void {
    const left = this.timeOfEffect(use.row) - use.age;
    if (!this.pounces || left < 0 || left > THROW) return;
    const victim = this.hidersInReach(use).find((hider) => isOpenToBlade(this.entity, hider));
    if (!victim) return;
    const { transform } = this.entity;
    faceAlong(transform, victim.transform.position.sub(transform.position), TURN);
    pounce(this.entity, victim);
  }

  /** Wherever the player looks: thumbs are too slow to turn first. */
  private placeAtHand(): Vector3 | undefined {
    const { gameMgr } = this.match;
    const holder = this.entity.attrSystem.hasBuff(BuffId.Held) ? gameMgr.CallRobotCampEntities.find(({ inScene }) => inScene) : undefined;
    return holder?.transform.position ?? hidePointAhead(this.entity, ALL_ROUND, (point) => occupantOf(gameMgr, point) !== undefined)?.checkPos;
  }

  /** The leap ends there. */
  private meet({ record, row }: SkillUse): void {
    record.hasMet = true;
    this.feelHit();
    this.leap = undefined;
    this.tellHit();
    // It laughs on when it runs on.
    const laugh = () => playFrom(this.entity, row.latterSound, { isTelling: true });
    matchTimer.once(row.latterSoundDelayTime, this.entity.skillSystem, laugh);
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
    if (!this.struck.size) return MISSED;
    const { entity } = this;
    const { taunt, stand } = AnimationTable.monster;
    const name = entity.roleData.type === EntityType.Puppet ? row.complementaryAction : taunt.name;
    entity.restartAni({ ...taunt, name });
    matchTimer.once(taunt.time, use, () => entity.playAni(stand));
    return this.isMainRole() ? Math.min(row.attackbackTime, TRIUMPH) : row.attackbackTime;
  }

  /** ms; 0: none */
  protected coolDown({ cdTime }: SkillRow): number {
    return this.match.gameMgr.isPattern(PatternType.Guide) ? 1 : cdTime;
  }

  protected tellHit(): void {
    if (this.isMainRole()) this.match.gameMgr.showTipDialogWithAd(HIT_NOTICE);
  }

  /** None towards a wall that is close. */
  protected leapOf(row: SkillRow): Slide | undefined {
    if (this.prey || this.aside) return undefined;
    const { skillSlidingDistance, skillSlidingTime } = row;
    const { position, forward } = this.entity.transform;
    const way = forward.negate();
    position.addScaledVector(way, -BEHIND).y += KNEE;
    if (skillSlidingDistance <= LEAST_LEAP || wallAhead(position, way, skillSlidingDistance + KNEE)) return undefined;
    return new Slide(this.entity, way, skillSlidingDistance, skillSlidingDistance / skillSlidingTime, MOST_TICKS);
  }
}
