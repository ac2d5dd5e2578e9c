import type { Vector3 } from "../../engine/space/Vector3.ts";

/** A projectile, trap or circle of a skill. */
export interface SkillItem {
  /** Called in each tick. Returns false when the item ends. */
  update(): boolean;
  /** Called once at the end. */
  end(): void;
}

/** A visible trap that catches hiders nearer than `reach` metres. */
export interface Trap {
  readonly place: Vector3;
  readonly reach: number;
}

/** The items of a match. */
export interface ItemService {
  readonly traps: readonly Trap[];
  add(item: SkillItem): void;
}
