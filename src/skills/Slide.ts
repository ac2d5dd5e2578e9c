import { floorUnder } from "../ai/walking/floorUnder.ts";
import { Vector3 } from "../engine/space/Vector3.ts";
import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { wallAhead } from "./wallAhead.ts";

/** Height of the ray that looks for walls, and the distance kept from them. In metres. */
const WALL_GAP = 0.2;

/** Moves a character in a straight line over the floor. Walls and edges stop it. */
export class Slide {
  private readonly direction: Vector3;
  private covered = 0;
  private ticks = 0;

  /** `length`: in metres. `step`: in metres per tick. `maxTicks` includes ticks in which another character is in the way. */
  constructor(
    private readonly entity: GameEntity,
    direction: Vector3,
    private readonly length: number,
    private readonly step: number,
    private readonly maxTicks: number,
  ) {
    this.direction = direction.clone().setY(0).normalize();
  }

  /** Moves one tick. Returns false when the character didn't move. */
  advance(): boolean {
    const { sp } = this.entity;
    const step = Math.min(this.step, this.length - this.covered);
    if (!sp || step <= 0 || this.ticks >= this.maxTicks) return false;
    this.ticks++;
    const place = sp.transform.position;
    if (this.isBlocked(place)) return false;
    this.covered += step;
    const next = place.clone().addScaledVector(this.direction, step);
    const floor = floorUnder(next);
    if (floor === undefined) return false;
    next.y = floor;
    const rayStart = place.clone().setY(place.y + WALL_GAP);
    if (wallAhead(rayStart, next.clone().sub(place), step + WALL_GAP)) return false;
    sp.transform.position = next;
    return true;
  }

  /** Whether an overlapping character stands ahead. */
  private isBlocked(place: Vector3): boolean {
    const { overlapGroup, match } = this.entity;
    return overlapGroup.some((index) => {
      const other = match.gameMgr.allEntities[index]?.sp;
      if (!other) return false;
      return new Vector3().subVectors(other.transform.position, place).setY(0).dot(this.direction) > 0;
    });
  }
}
