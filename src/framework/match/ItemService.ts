import type { Vector3 } from "../../engine/space/Vector3.ts";

/** Something that a skill has left in the castle: it flies, or lies in wait. */
export interface SkillItem {
  /** Once a tick; answers whether it goes on. */
  update(): boolean;
  /** Called once, whatever ends it. */
  end(): void;
}

/** It lies in everybody's view, and catches who comes nearer than `reach` metres. */
export interface Trap {
  readonly place: Vector3;
  readonly reach: number;
}

/** All that skills have left lying or flying about. It ends with the match. */
export interface ItemService {
  readonly traps: readonly Trap[];
  add(item: SkillItem): void;
}
