import { BuffDataBase } from "./BuffDataBase.ts";

/** Is seen on its carrier, some metres above or below the feet. What else it means, others ask for. */
export function followEffect(lift = 0): typeof BuffDataBase {
  return class extends BuffDataBase {
    override enter(): void {
      super.enter();
      this.showSpecialEffect(lift);
    }
  };
}
