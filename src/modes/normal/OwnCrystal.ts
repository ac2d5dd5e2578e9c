import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { waitsForLight } from "../../framework/match/waitsForLight.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { Match } from "../../world/Match.ts";

/** ms between two looks, and for which friends leave a crystal to a player who comes no nearer to it. */
const LOOK = 200;
const PATIENCE = 8000;

/** Friends leave the nearest crystal that waits to the player, as long as he is on the way there. */
export class OwnCrystal {
  private crystal: MachineObject | undefined;
  /** How near the player has come, and when. */
  private least = Infinity;
  private leastAt = 0;

  constructor(private readonly match: Match) {
    matchTimer.loop(LOOK, this, this.look);
  }

  private look(): void {
    const { roleEntity: { transform, _index }, machines, machineMStates } = this.match;
    const metres = ({ checkPos }: MachineObject) => roughWay(transform.position, checkPos);
    const [nearest] = machines.filter(waitsForLight).sort((a, b) => metres(a) - metres(b));
    if (nearest !== this.crystal) [this.crystal, this.least] = [nearest, Infinity];
    if (nearest && metres(nearest) < this.least) [this.least, this.leastAt] = [metres(nearest), matchTimer.now];
    const isOnWay = matchTimer.now - this.leastAt < PATIENCE;
    for (const state of machineMStates) {
      if (state.entity === nearest && isOnWay) state.addAimedBy(_index);
      else if (!state.isUsedBy(_index)) state.removeAimedBy(_index);
    }
  }
}
