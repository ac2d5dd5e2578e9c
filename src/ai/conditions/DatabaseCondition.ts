import { HasBuffCondition } from "./HasBuffCondition.ts";

/** Obeys a catcher, by the power of this buff. */
export class DatabaseCondition extends HasBuffCondition {
  private readonly master = this.slot("BeControlByTarget");

  override check(): boolean {
    return this.master.value !== undefined && super.check();
  }
}
