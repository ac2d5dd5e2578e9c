import { EntitySystem } from "./EntitySystem.ts";

/** Lets a computer hider drink when it is hurt and left in peace. */
export class DrinkMedicineSystem extends EntitySystem {
  /** After the tree is bound. `isCommon`: catchers near keep it from drinking. */
  override init(_isCommon = true): void {}
}
