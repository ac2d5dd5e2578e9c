import type { Match } from "../../world/Match.ts";
import type { Advice } from "./Advice.ts";
import { learnsToHunt } from "./learnsToHunt.ts";

const TEXT = "他倒下了！靠近他，点“变木偶”";

/** Shows beginners what to do with a fallen hider: without the circle its friends help it up again and again. */
export class CircleHint {
  private isShown: boolean | undefined;

  constructor(private readonly match: Match, private readonly advice: Advice) {}

  /** Called in each tick. */
  look(): void {
    const { playerCampEntities, gameViewMgr: hud } = this.match;
    const isFree = () => playerCampEntities.some(({ stateSystem: { isDown, isAbsorb } }) => isDown && !isAbsorb);
    const liesFree = isFree();
    if (liesFree === this.isShown || !learnsToHunt(this.match)) return;
    hud.shakeTransferBtn(liesFree);
    if (liesFree) this.advice.say(TEXT, isFree);
    this.isShown = liesFree;
  }
}
