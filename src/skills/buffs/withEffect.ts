import { BuffDataBase } from "./BuffDataBase.ts";

/** Adds the effect of the buff's row to a class. `lift`: its height above the carrier's feet, in metres. */
export function withEffect(type: typeof BuffDataBase = BuffDataBase, lift = 0): typeof BuffDataBase {
  return class extends type {
    override enter(): void {
      super.enter();
      this.showSpecialEffect(lift);
    }
  };
}
