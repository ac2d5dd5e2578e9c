/** Something that a skill has left in the castle: it flies, or lies in wait. */
export interface SkillItem {
  /** Once a tick; answers whether it goes on. */
  update(): boolean;
  /** Called once, whatever ends it. */
  end(): void;
}

/** All that skills have left lying or flying about. It ends with the match. */
export interface ItemService {
  add(item: SkillItem): void;
}
