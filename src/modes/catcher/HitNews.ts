import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { announce } from "../../framework/match/announce.ts";
import type { BuffRecord } from "../../framework/records/BuffRecord.ts";
import type { Match } from "../../world/Match.ts";

/** Tells the player's catcher whom it has hit. Who falls is told otherwise. */
export class HitNews {
  /** The last that each hider has got. */
  private readonly blows = new Map<GameEntity, BuffRecord>();

  constructor(private readonly match: Match) {}

  /** Whoever struck that one last. */
  strikerOf(hider: GameEntity): GameEntity | undefined {
    return this.blows.get(hider)?.originEntity ?? undefined;
  }

  /** Called in each tick. */
  look(): void {
    const { playerCampEntities, roleEntity } = this.match;
    for (const hider of playerCampEntities) {
      const blow = hider.skillSystem.lastBeAttkSkill;
      if (!blow || blow === this.blows.get(hider)) continue;
      this.blows.set(hider, blow);
      if (blow.originEntity !== roleEntity || hider.attrSystem.healthPoint <= 0) continue;
      announce(this.match, { desc: "你击中了", name1: hider.roleData.getName(), headType: 1 });
    }
  }
}
