import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BehaviourTree } from "../../framework/tree/BehaviourTree.ts";

/** Hiders with one kind of trouble that a catcher has seen, the newest first, and the chosen one. */
export class SeenVictims {
  list: readonly GameEntity[] = [];

  constructor(
    /** Whether a hider is in this kind of trouble. */
    private readonly counts: (hider: GameEntity) => boolean,
    private readonly chosen: { value: GameEntity | undefined },
  ) {}

  /**
   * Adds hiders that the catcher sees, and chooses one. The choice stays while its trouble lasts, even out of sight.
   */
  update(hiders: readonly GameEntity[], sees: (hider: GameEntity) => boolean, tree: BehaviourTree): void {
    this.list = this.list.filter(this.counts);
    for (const hider of hiders) {
      if (this.counts(hider) && !this.list.includes(hider) && sees(hider)) this.list = [hider, ...this.list];
    }
    const present = this.chosen.value;
    const next = present && this.counts(present) ? present : this.list[0];
    if (next === present) return;
    tree.reset();
    this.chosen.value = next;
  }

  /** Forgets the hider that it has known for longest, unless it sees it. */
  forgetOldest(sees: (hider: GameEntity) => boolean): void {
    const oldest = this.list.at(-1);
    if (oldest && !sees(oldest)) this.list = this.list.slice(0, -1);
  }
}
