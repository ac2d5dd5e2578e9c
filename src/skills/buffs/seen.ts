import { BuffDataBase } from "./BuffDataBase.ts";

/** Does what its class does, and is seen on its carrier, some metres above or below the feet. */
export function seen(type: typeof BuffDataBase = BuffDataBase, lift = 0): typeof BuffDataBase {
  return class extends type {
    override enter(): void {
      super.enter();
      this.showSpecialEffect(lift);
    }
  };
}
