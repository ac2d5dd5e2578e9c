import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { BehaviourTree } from "../../framework/tree/BehaviourTree.ts";

/** Hiders in one kind of trouble that a catcher has seen, the newest first, and the one that it deals with. */
export class SeenVictims {
  list: readonly GameEntity[] = [];

  constructor(
    /** Whether a hider is in this kind of trouble. */
    private readonly counts: (hider: GameEntity) => boolean,
    private readonly chosen: { value: GameEntity | undefined },
  ) {}

  /** Who lies out of sight stays in mind, and the chosen one is sought wherever it crawls. Another choice makes the catcher think anew. */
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

  /** The one that it has known of for longest, unless it sees it. */
  forgetOldest(sees: (hider: GameEntity) => boolean): void {
    const oldest = this.list.at(-1);
    if (oldest && !sees(oldest)) this.list = this.list.slice(0, -1);
  }
}
