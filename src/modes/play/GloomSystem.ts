import { matchTimer } from "../../engine/time/matchTimer.ts";
import { GlobalSystem } from "../../systems/GlobalSystem.ts";
import type { Match } from "../../world/Match.ts";

/** Share of the castle's light that goes where the catcher stands, and by which that wavers. */
const DARK = 0.92;
const WAVER = 0.05;
/** Metres from the player to a catcher at hand, and to one from which on it is as dark as it gets: who flees has to see the way. */
const AT_HAND = 2;
const AWAY = 9;
/** What is left of the dark round a catcher at hand. */
const FAINT = 0.5;

/** Lamps burn low round the catcher: who hides sees a room grow dark before anybody comes in. */
export class GloomSystem extends GlobalSystem {
  constructor(private readonly match: Match) {
    super();
  }

  override update(): void {
    const { bossMonsterEntities: [catcher], mapMgr: { curMap }, roleEntity } = this.match;
    const { gloom } = curMap.scene3d;
    if (!curMap.bossIsShow || !catcher?.model?.active) return void (gloom.w = 0);
    const place = catcher.transform.position;
    const far = Math.min(1, Math.max(0, (place.distanceTo(roleEntity.transform.position) - AT_HAND) / (AWAY - AT_HAND)));
    // Two waves that never meet in the same way: flames in a draught.
    const draught = Math.sin(matchTimer.now / 90) * Math.sin(matchTimer.now / 370);
    gloom.set(place.x, place.y, place.z, (DARK + WAVER * draught) * (FAINT + (1 - FAINT) * far));
  }
}
