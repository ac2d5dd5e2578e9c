import type { Node3D } from "../../engine/space/Node3D.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { clipSpeed } from "../../framework/entity/clipSpeed.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import { BTStatus } from "../../framework/tree/BTStatus.ts";
import { isNearPlayersCatcher } from "../../systems/isNearPlayersCatcher.ts";
import { helperOf } from "../../systems/memory/helperOf.ts";
import { WalkAction } from "../walking/WalkAction.ts";
import type { WalkStyle } from "../walking/walkPathStep.ts";
import { lieDown } from "./lieDown.ts";
import { nearestTeamMate } from "./nearestTeamMate.ts";

/** Metres from which a team-mate sees who lies there, and from which somebody who has been seen needs it again. */
const CLOSE = 3;
const FAR = 8;
/** ms between two moments in which it resists the circle. Metres from which the hunter takes its heart, and how much faster its soul goes then. */
const TAP = 800;
const GUARDED = 6;
/** The same with a friend on the way, no more than so many metres off. */
const HOPE = { drain: 1.7, metres: 18 };
const DESPAIR = 3.2;

/** Lies on the floor, and crawls towards help. */
export abstract class CrawlAction extends WalkAction {
  /** A second. */
  protected override readonly renewal = 60;
  protected override readonly restClip = AnimationTable.role.fall;
  private isSeen = false;
  /** ms of the match's clock */
  private nextTap = 0;

  override enter(): void {
    this.isSeen = false;
    lieDown(this.entity);
  }

  override execute(): BTStatus {
    if (!this.entity.stateSystem.isBeTreat && !this.isCaught) return this.walk();
    if (this.isCaught) this.suffer();
    this.entity.stateSystem.isMove = false;
    this.entity.playAni(AnimationTable.role.fall);
    return BTStatus.Running;
  }

  override exit(): void {
    this.entity.stateSystem.isFall = false;
  }

  /** Out of the player's circle nobody crawls: only friends can help. */
  private get isCaught(): boolean {
    return this.entity.stateSystem.isAbsorb && this.match.gameMgr.isPattern(PatternType.CatcherIII);
  }

  /** Resists while its hunter is away. With that one beside it, it soon gives up, but later if a friend comes. */
  private suffer(): void {
    const { stateSystem } = this.entity;
    const isGuarded = isNearPlayersCatcher(this.entity, GUARDED);
    if (isGuarded) stateSystem.toPuppetScale = helperOf(this.entity, HOPE.metres) ? HOPE.drain : DESPAIR;
    if (isGuarded || matchTimer.now < this.nextTap) return;
    this.nextTap = matchTimer.now + TAP;
    this.entity.stateSystem.onStruggleTap();
  }

  /** Somebody who could help and isn't here yet. */
  protected helper(): Node3D | undefined {
    const mate = nearestTeamMate(this.entity);
    const distance = mate?.transform.position.distanceTo(this.entity.transform.position) ?? Infinity;
    this.isSeen = distance < (this.isSeen ? FAR : CLOSE);
    return this.isSeen ? undefined : mate?.sp;
  }

  protected override style(): WalkStyle {
    return { clip: AnimationTable.role.walk_crawl, aniSpeed: clipSpeed(this.entity.getSpeed(), "roleCrawl") };
  }
}
