import { HasBuffCondition } from "./HasBuffCondition.ts";

/** Whether a catcher controls it by this buff. */
export class DatabaseCondition extends HasBuffCondition {
  private readonly master = this.slot("BeControlByTarget");

  override check(): boolean {
    return this.master.value !== undefined && super.check();
  }
}
