import type { GameEntity } from "../framework/entity/GameEntity.ts";
import { EntitySystem } from "./EntitySystem.ts";
import { HatredSource } from "./HatredSource.ts";

/** Whom a catcher notices, and whom it hunts. Lists are in the order of `targets`. */
export class HatredSystem extends EntitySystem {
  targets: readonly GameEntity[] = [];
  target: GameEntity | undefined;
  totalHatreds: number[] = [];
  /** Metres; the height also without its sign. */
  disToTargets: number[] = [];
  heightDiffToTarget: number[] = [];
  heightDiffAbs: number[] = [];
  /** By ear, and by eye. */
  audiHatreds = new HatredSource();
  visionHatreds = new HatredSource();

  setTagets(targets: readonly GameEntity[]): void {
    this.targets = targets;
    this.target = undefined;
    this.totalHatreds = targets.map(() => 0);
    this.disToTargets = targets.map(() => Number.MAX_VALUE);
    this.heightDiffToTarget = targets.map(() => 0);
    this.heightDiffAbs = targets.map(() => 0);
  }

  /** Close enough, and ahead, to be struck: the tutorial's catcher asks. */
  canStrike(_index: number): boolean {
    return false;
  }

  clearAllHatred(): void {}
}
