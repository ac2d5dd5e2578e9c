import { floorUnder } from "../ai/walking/floorUnder.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { wallAhead } from "./wallAhead.ts";

/** Metres above the floor at which walls are looked for, and kept away from. */
const KNEE = 0.2;

/** Carries a character in a straight line over the floor, some way in each tick, and never into a wall or a gap. */
export class Slide {
  private readonly way: Vector3;
  private covered = 0;
  private ticks = 0;

  /** `length` is in metres, `step` in metres a tick. Ticks in which somebody stands in the way count, too. */
  constructor(
    private readonly entity: GameEntity,
    way: Vector3,
    private readonly length: number,
    private readonly step: number,
    private readonly mostTicks: number,
  ) {
    this.way = way.clone().setY(0).normalize();
  }

  /** One tick. False when it didn't get anywhere. */
  advance(): boolean {
    const { sp } = this.entity;
    const step = Math.min(this.step, this.length - this.covered);
    if (!sp || step <= 0 || this.ticks >= this.mostTicks) return false;
    this.ticks++;
    const place = sp.transform.position;
    if (this.isBlocked(place)) return false;
    this.covered += step;
    const next = place.clone().addScaledVector(this.way, step);
    const floor = floorUnder(next);
    if (floor === undefined) return false;
    next.y = floor;
    const knee = place.clone().setY(place.y + KNEE);
    if (wallAhead(knee, next.clone().sub(place), step + KNEE)) return false;
    sp.transform.position = next;
    return true;
  }

  /** Does one of those who stand here stand in the way? */
  private isBlocked(place: Vector3): boolean {
    const { overlapGroup, match } = this.entity;
    return overlapGroup.some((index) => {
      const other = match.gameMgr.allEntities[index]?.sp;
      return other !== undefined && new Vector3().subVectors(other.transform.position, place).setY(0).dot(this.way) > 0;
    });
  }
}
