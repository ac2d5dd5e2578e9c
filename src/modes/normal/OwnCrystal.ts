import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { waitsForLight } from "../../framework/match/waitsForLight.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { Match } from "../../world/Match.ts";

/** Interval between two checks, in ms. */
const CHECK_INTERVAL = 200;
/** Times for which friends leave a crystal to the player: after an approach, and after work at it. In ms. */
const RESERVATION_TIME = { approached: 8000, begun: 60_000 };

/** Reserves crystals for the player: the nearest free one during an approach, and those that the player has begun. */
export class OwnCrystal {
  private nearest: MachineObject | undefined;
  /** Smallest distance between the player and the nearest crystal so far, in metres. */
  private distance = Infinity;
  /** ms of the match's clock until which each crystal is reserved. */
  private readonly reserved = new Map<MachineObject, number>();

  constructor(private readonly match: Match) {
    matchTimer.loop(CHECK_INTERVAL, this, this.look);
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
      this.reserve(nearest, RESERVATION_TIME.approached);
    }
    for (const state of machineMStates) {
      const { entity } = state;
      if (state.isUsedBy(_index) && entity.waterPro > 0) this.reserve(entity, RESERVATION_TIME.begun);
      if (!stateSystem.isOut && matchTimer.now < (this.reserved.get(entity) ?? 0)) state.addAimedBy(_index);
      else if (!state.isUsedBy(_index)) state.removeAimedBy(_index);
    }
  }

  private reserve(crystal: MachineObject, ms: number): void {
    this.reserved.set(crystal, Math.max(matchTimer.now + ms, this.reserved.get(crystal) ?? 0));
  }
}
