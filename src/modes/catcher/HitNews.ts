import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import type { Match } from "../../world/Match.ts";

/** ms after which a blow that took no health takes none any more. */
const WORKS = 700;

/** Tells the player's catcher whom it has hit, and who falls with the next blow. Who falls is told otherwise. */
export class HitNews {
  /** The last that each hider has got. */
  private readonly blows = new Map<GameEntity, BuffRecord>();
  /** What each of them had a moment ago. */
  private readonly health = new Map<GameEntity, number>();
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
      }
      this.health.set(hider, healthPoint);
      this.tell(hider);
    }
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
