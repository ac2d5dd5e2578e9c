import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { MemoryState } from "../../src/framework/records/TargetSlotState.ts";
import type { StartedMatch } from "../startMatch.ts";
import type { StandIn } from "./StandIn.ts";
import { Walker } from "./Walker.ts";

/** Metres from which it strikes, and lays the circle before somebody's feet. */
const BLOW = 3;
const CIRCLE = 3.5;

/** Hunts well: it strikes whoever is nearest, turns the fallen into puppets, and calls its creature. */
export class Catcher implements StandIn {
  private readonly walker: Walker;

  constructor(private readonly started: StartedMatch) {
    this.walker = new Walker(started.match, started.hud);
  }

  play(): void {
    const { hud } = this.started;
    if (!hud.isShown("showAttkBtn")) return;
    const fallen = this.nearest(({ isFall, isAbsorb, isDead }) => isFall && !isAbsorb && !isDead);
    const prey = this.nearest(({ isFall, isHide, isDead, isClear }) => !isFall && !isHide && !isDead && !isClear);
    if (fallen && hud.isReady("setTransferBtnClick")) this.approach(fallen, CIRCLE, "setTransferBtnClick");
    else if (prey) this.hunt(prey);
    else this.walker.walkTo(fallen?.transform.position ?? this.machineInUse());
  }

  private hunt(prey: GameEntity): void {
    const { hud } = this.started;
    if (hud.isReady("setCallBtnClick")) hud.press("setCallBtnClick");
    this.approach(prey, BLOW, hud.isReady("setSkillBtnClick") ? "setSkillBtnClick" : "setAttkBtnClick");
  }

  private approach({ transform }: GameEntity, distance: number, button: "setTransferBtnClick" | "setSkillBtnClick" | "setAttkBtnClick"): void {
    this.walker.walkTo(transform.position);
    if (this.distanceTo(transform.position) <= distance) this.started.hud.press(button);
  }

  private nearest(fits: (state: GameEntity["stateSystem"]) => boolean): GameEntity | undefined {
    const hiders = this.started.match.hiderEntities.filter(({ stateSystem }) => fits(stateSystem));
    return hiders.toSorted((a, b) => this.distanceTo(a.transform.position) - this.distanceTo(b.transform.position))[0];
  }

  /** Hiders come back to it. */
  private machineInUse(): Vector3 {
    const { machines } = this.started.match;
    const open = machines.filter(({ ismachine, state }) => ismachine && state !== MemoryState.triggered);
    return (open.toSorted((a, b) => b.waterPro - a.waterPro)[0] ?? machines[0]).checkPos;
  }

  private distanceTo(place: Vector3): number {
    return this.started.match.roleEntity!.transform.position.distanceTo(place);
  }
}
