import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import { dreadOf } from "../../systems/dreadOf.ts";
import type { Match } from "../../world/Match.ts";

/** Lets the player hear how near the hunters are, and when one is after him. */
export class DreadSystem extends GlobalSystem {
  constructor(private readonly match: Match) {
    super();
  }

  override update(): void {
    const { roleEntity, monsterCampEntities, gameViewMgr } = this.match;
    const isHunted = monsterCampEntities.some(({ isPause, hatredSystem }) => !isPause && hatredSystem.target === roleEntity);
    const { isUp, isHide } = roleEntity.stateSystem;
    // In a hide point the music breaks off, and only the heart is left.
    gameViewMgr.showDread(dreadOf(this.match), isHunted && isUp && !isHide);
  }
}
