import type { Match } from "../../world/Match.ts";
import type { Advice } from "./Advice.ts";
import { learnsToHunt } from "./learnsToHunt.ts";

const TEXT = "他躲进柜子了！守在旁边，他很快就憋不住气";
/** Metres from which a beginner has seen where its prey went. */
const NEAR = 10;
/** In a match. */
const MOST = 2;

/** Tells beginners what to do when their prey has slipped into a hide point: it can't be struck there, but comes out again. */
export class LurkHint {
  private readonly isHidden: boolean[] = [];
  private told = 0;

  constructor(private readonly match: Match, private readonly advice: Advice) {}

  /** Called in each tick. */
  look(): void {
    const { playerCampEntities, roleEntity } = this.match;
    playerCampEntities.forEach(({ stateSystem, willEscape, transform }, i) => {
      const { isHide } = stateSystem;
      const slipsIn = isHide && !this.isHidden[i];
      this.isHidden[i] = isHide;
      const isWatched = slipsIn && willEscape && transform.position.distanceTo(roleEntity.transform.position) < NEAR;
      if (!isWatched || this.told === MOST || !learnsToHunt(this.match)) return;
      this.told++;
      this.advice.say(TEXT, () => stateSystem.isHide);
    });
  }
}
