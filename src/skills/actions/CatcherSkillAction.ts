import { ReportedAction } from "../../core/ReportedAction.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { faceAlong } from "../../framework/geometry/faceAlong.ts";
import type { BTStatus } from "../../framework/tree/BTStatus.ts";
import { hidePointAhead } from "../../systems/hidePointAhead.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import { playFrom } from "../../systems/playFrom.ts";
import { SkillKind } from "../../systems/SkillKind.ts";
import { isInSector } from "../isInSector.ts";
import { pounce } from "../pounce.ts";
import { preyAtHand } from "../preyAtHand.ts";
import { touches } from "../touches.ts";
import { SkillAction } from "./SkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Metres up or down from which a blow misses; the player's blade is seen to reach down the stairs. */
const MOST_HEIGHT = { player: 1.9, other: 1.3 };
/** Degrees over which the player's blade sweeps at the least, and metres by which it reaches farther: who is hunted shall see what strikes, who hunts shall hit. */
const SWEPT = 75;
const LONGER = 0.6;
/** ms after its effect for which the player's catcher stands still at the least. */
const FOLLOW_THROUGH = 400;
/** ms for which the player's blade is seen to sweep, and strikes who runs into it. */
const SWEEPS = 200;
/** Share of the turn to its prey that the player's catcher makes in a tick. */
const TURN = 0.2;
/** ms for which an arm stops short, and how much of it its owner feels. */
const STOP = 100;
const RECOIL = 0.5;

/** What only this catcher can do. */
export abstract class CatcherSkillAction extends SkillAction {
  /** The one that cools down. */
  protected readonly kind: SkillKind = SkillKind.Gift;
  /** Metres from which the player strikes or throws at somebody; 0: it is aimed at nobody. */
  protected readonly aim: number = 0;
  /** Whether a catcher runs on at its prey meanwhile. */
  protected readonly pounces: boolean = false;
  /** Whom the player strikes at. */
  protected prey: GameEntity | undefined;
  /** Whom this sweep of the blade has met. */
  protected readonly struck = new Set<GameEntity>();
  /** ms of the match's clock */
  private sweepsUntil = 0;

  /** Who pushes the stick goes on: prey is away before a laugh is over. */
  override execute(): BTStatus {
    const { use, prey } = this;
    if (prey && use && !use.record.isEffect) this.pursue(prey);
    if (use && matchTimer.now < this.sweepsUntil) this.sweep(use);
    const hasWorked = use?.record.isEffect && use.age > this.timeOfEffect(use.row) + FOLLOW_THROUGH;
    if (hasWorked && this.isMainRole() && this.match.gameMgr.keyBoardInput.rockerPer > 0) this.chosen.value = undefined;
    return super.execute();
  }

  override exit(): void {
    super.exit();
    this.entity.skillSystem.isAutoSelSkill = !this.isMainRole();
  }

  protected override begin(use: SkillUse): void {
    this.choosePrey();
    this.report(ReportedAction.skill);
    this.playAttackSound(use);
    this.entity.skillSystem.setSkillTime(use.row.cdTime, this.kind);
  }

  protected override swing(use: SkillUse): void {
    super.swing(use);
    if (this.isMainRole()) this.match.mapMgr.cameraScript.showBlow(use.row.skillActionTime + use.row.attackbackTime);
  }

  protected override recover({ row }: SkillUse): number {
    return row.attackbackTime;
  }

  protected choosePrey(): void {
    this.prey = this.isMainRole() && this.aim ? preyAtHand(this.entity, this.aim) : undefined;
  }

  private pursue(prey: GameEntity): void {
    const { transform } = this.entity;
    faceAlong(transform, prey.transform.position.sub(transform.position), TURN);
    if (this.pounces) pounce(this.entity, prey);
  }

  /** Who strikes at a hide point hears that it is one, and the player's blow drives out who sits there. Answers whether there is one. */
  protected strikeWood(): boolean {
    const hidePoint = hidePointAhead(this.entity);
    if (!hidePoint) return false;
    playFrom(hidePoint, "wardrobeStruck", { isTelling: true });
    const occupant = this.isMainRole() ? occupantOf(this.match.gameMgr, hidePoint) : undefined;
    if (occupant) occupant.stateSystem.isDrivenOut = true;
    return true;
  }

  /** Arm or weapon has met somebody. */
  protected feelHit(): void {
    this.entity.animator?.hold(STOP);
    if (this.isMainRole()) this.match.mapMgr.cameraScript.jolt(RECOIL);
  }

  /** Strikes who is in reach, and hasn't been struck by this sweep. */
  protected sweep(_use: SkillUse): void {}

  /** The player's blade goes on to strike for as long as it's seen. */
  protected sweepOn(): void {
    if (this.isMainRole()) this.sweepsUntil = matchTimer.now + SWEEPS;
  }

  /** Hiders who can be struck, in the sector of the row, and whom this sweep hasn't met yet. */
  protected hidersInReach(use: SkillUse): GameEntity[] {
    const hiders = this.match.gameMgr.playerCampEntities.filter((hider) => hider.stateSystem.canBeAttack() && !this.struck.has(hider));
    return hiders.filter((hider) => this.reaches(use, hider));
  }

  protected reaches({ row }: SkillUse, { sp }: GameEntity): boolean {
    const { transform } = this.entity;
    const place = sp?.transform.position;
    const height = MOST_HEIGHT[this.isMainRole() ? "player" : "other"];
    if (!place || Math.abs(place.y - transform.position.y) >= height) return false;
    if (!this.isMainRole()) return isInSector(place, transform, row);
    // Prey that runs into the player's catcher doesn't slip past its arm, and whom the blade is seen to sweep is struck.
    const swept = { ...row, tiggerAngle: Math.max(row.tiggerAngle, SWEPT), tiggerDistance: row.tiggerDistance + LONGER };
    return touches(this.entity, place) || isInSector(place, transform, swept);
  }
}
