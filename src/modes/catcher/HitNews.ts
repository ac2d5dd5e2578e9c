import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import { blowsToFell } from "../../systems/blowsToFell.ts";
import type { Match } from "../../world/Match.ts";
import { whereabouts } from "../../framework/geometry/whereabouts.ts";

/** ms after which a blow that took no health takes none any more. */
const WORKS = 700;

/** ms for which a line about a blow stands: the next one changes it. */
const STANDS = 4500;
/** ms after which one reads again that helpers strike somebody. */
const AGAIN = 12_000;

/** Tells the player's catcher whom it has hit, where its helpers strike, and who falls soon: with the next blow, but a skill may take less. Who falls is told otherwise. */
export class HitNews {
  /** The last that each hider has got. */
  private readonly blows = new Map<GameEntity, BuffRecord>();
  /** What each of them had a moment ago. */
  private readonly health = new Map<GameEntity, number>();
  /** Who was said to fall with the next blow. */
  private readonly weak = new Set<GameEntity>();
  /** When one read last that he has hit each of them. */
  private readonly toldAt = new Map<GameEntity, number>();
  /** When one read that helpers strike. */
  private helpedAt = -Infinity;
  /** How many blows of the player had hit somebody a moment ago. */
  private hits = 0;
  /** Blows of the player that haven't been told yet: when they came, and what their victim had before. */
  private readonly fresh = new Map<GameEntity, { at: number; health: number }>();

  constructor(private readonly match: Match) {}

  /** Whoever struck that one last. */
  strikerOf(hider: GameEntity): GameEntity | undefined {
    return this.blows.get(hider)?.originEntity ?? undefined;
  }

  /** Called in each tick. */
  look(): void {
    const { hitCount } = this.match.roleEntity.gameInfo;
    for (const hider of this.match.playerCampEntities) {
      const { skillSystem: { lastBeAttkSkill: blow }, attrSystem: { healthPoint } } = hider;
      const before = this.health.get(hider) ?? healthPoint;
      if (blow && blow !== this.blows.get(hider)) {
        this.blows.set(hider, blow);
        if (blow.originEntity === this.match.roleEntity) this.fresh.set(hider, { at: matchTimer.now, health: before });
        else if (blow.originEntity) this.tellOfHelp(hider);
      }
      // Who already reels feels the second stroke of a skill, but isn't thrown by it.
      if (healthPoint < before && hitCount > this.hits && !this.fresh.has(hider)) this.fresh.set(hider, { at: matchTimer.now, health: before });
      this.health.set(hider, healthPoint);
      this.tell(hider);
      this.takeBack(hider);
    }
    this.hits = hitCount;
  }

  private isWeak(hider: GameEntity): boolean {
    return blowsToFell(hider, this.match.roleEntity) <= 1;
  }

  /** It has drunk a potion, or the first puppet has made the others tougher. */
  private takeBack(hider: GameEntity): void {
    if (!this.weak.has(hider) || this.isWeak(hider)) return;
    this.weak.delete(hider);
    announce(this.match, { name1: hider.roleData.getName(), desc1: "又站稳了，要多打一下", headType: 1 });
  }

  private tellOfHelp(hider: GameEntity): void {
    if (matchTimer.now - this.helpedAt < AGAIN) return;
    this.helpedAt = matchTimer.now;
    const place = whereabouts(this.match.roleEntity, hider.transform.position);
    announce(this.match, { desc: `帮手在${place}找到了`, name1: hider.roleData.getName(), headType: 1 });
  }

  private tell(hider: GameEntity): void {
    const blow = this.fresh.get(hider);
    if (!blow) return;
    const { healthPoint } = hider.attrSystem;
    if (healthPoint >= blow.health && matchTimer.now - blow.at < WORKS) return;
    this.fresh.delete(hider);
    // Who is helped up later begins anew.
    if (healthPoint <= 0) return void this.weak.delete(hider);
    // Skills take more or less than a blow: a number would be wrong as often as not.
    const last = this.weak.has(hider) ? "，就差一点！" : "，快撑不住了";
    const isNext = matchTimer.now - (this.toldAt.get(hider) ?? -Infinity) < STANDS;
    this.toldAt.set(hider, matchTimer.now);
    const desc1 = this.isWeak(hider) ? last : isNext ? "，又中了一下" : "";
    if (this.isWeak(hider)) this.weak.add(hider);
    announce(this.match, { desc: "你击中了", name1: hider.roleData.getName(), desc1, headType: 1 });
  }
}
