import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { waitsForLight } from "../../framework/match/waitsForLight.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { Match } from "../../world/Match.ts";

/** ms between two looks. */
const INTERVAL = 200;
/** ms for which friends leave a crystal to a player who comes no nearer to it, and to one who has begun to fill it. */
const PATIENCE = { approached: 8000, begun: 60_000 };

/** Friends leave two kinds of crystals to the player: the nearest free one while he is on the way there, and what he has begun. */
export class OwnCrystal {
  private nearest: MachineObject | undefined;
  /** Least distance between the player and the nearest crystal so far, in metres. */
  private distance = Infinity;
  /** Until when each crystal is left to the player, in ms. */
  private readonly reserved = new Map<MachineObject, number>();

  constructor(private readonly match: Match) {
    matchTimer.loop(INTERVAL, this, this.look);
  }

  private look(): void {
    const {
      roleEntity: { transform, _index, stateSystem },
      machineMStates,
    } = this.match;
    const metres = ({ checkPos }: MachineObject) => roughWay(transform.position, checkPos);
    const free = machineMStates
      .filter((state) => waitsForLight(state.entity) && !state.isTakenFrom(_index))
      .map(({ entity }) => entity);
    const [nearest] = free.sort((a, b) => metres(a) - metres(b));
    if (nearest !== this.nearest) [this.nearest, this.distance] = [nearest, Infinity];
    if (nearest && metres(nearest) < this.distance) {
      this.distance = metres(nearest);
      this.reserve(nearest, PATIENCE.approached);
    }
    for (const state of machineMStates) {
      const { entity } = state;
      if (state.isUsedBy(_index) && entity.waterPro > 0) this.reserve(entity, PATIENCE.begun);
      if (!stateSystem.isOut && matchTimer.now < (this.reserved.get(entity) ?? 0)) state.addAimedBy(_index);
      else if (!state.isUsedBy(_index)) state.removeAimedBy(_index);
    }
  }

  private reserve(crystal: MachineObject, ms: number): void {
    this.reserved.set(crystal, Math.max(matchTimer.now + ms, this.reserved.get(crystal) ?? 0));
  }
}
