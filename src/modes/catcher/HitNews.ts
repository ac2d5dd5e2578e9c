import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import type { Match } from "../../world/Match.ts";
import { whereabouts } from "../../world/objects/whereabouts.ts";

/** ms after which a blow that took no health takes none any more. */
const WORKS = 700;

/** ms after which one reads again that helpers strike somebody. */
const AGAIN = 12_000;

/** Tells the player's catcher whom it has hit, where its helpers strike, and who falls with the next blow. Who falls is told otherwise. */
export class HitNews {
  /** The last that each hider has got. */
  private readonly blows = new Map<GameEntity, BuffRecord>();
  /** What each of them had a moment ago. */
  private readonly health = new Map<GameEntity, number>();
  /** When one read that helpers strike. */
  private helpedAt = -Infinity;
  /** Blows of the player that haven't been told yet: when they came, and what their victim had before. */
  private readonly fresh = new Map<GameEntity, { at: number; health: number }>();

  constructor(private readonly match: Match) {}

  /** Whoever struck that one last. */
  strikerOf(hider: GameEntity): GameEntity | undefined {
    return this.blows.get(hider)?.originEntity ?? undefined;
  }

  /** Called in each tick. */
  look(): void {
    for (const hider of this.match.playerCampEntities) {
      const { skillSystem: { lastBeAttkSkill: blow }, attrSystem: { healthPoint } } = hider;
      if (blow && blow !== this.blows.get(hider)) {
        this.blows.set(hider, blow);
        const health = this.health.get(hider) ?? healthPoint;
        if (blow.originEntity === this.match.roleEntity) this.fresh.set(hider, { at: matchTimer.now, health });
        else if (blow.originEntity) this.tellOfHelp(hider);
      }
      this.health.set(hider, healthPoint);
      this.tell(hider);
    }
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
    const { healthPoint, defensePoint } = hider.attrSystem;
    if (healthPoint >= blow.health && matchTimer.now - blow.at < WORKS) return;
    this.fresh.delete(hider);
    if (healthPoint <= 0) return;
    const next = this.match.roleEntity.attrSystem.attackPoint - defensePoint;
    const desc1 = healthPoint <= next ? "，再打一下就倒" : "";
    announce(this.match, { desc: "你击中了", name1: hider.roleData.getName(), desc1, headType: 1 });
  }
}
