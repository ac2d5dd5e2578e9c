import type { BTDatabase } from "./BTDatabase.ts";
import { BTPrecondition } from "./BTPrecondition.ts";

export type BTLogicType = "And" | "Or";

/** Combines preconditions with "And" or "Or". */
export class BTPreconditionGroup extends BTPrecondition {
  readonly preconditions: readonly BTPrecondition[];

  constructor(
    private readonly type: BTLogicType,
    ...preconditions: BTPrecondition[]
  ) {
    super();
    this.preconditions = preconditions;
  }

  override check(): boolean {
    const holds = (precondition: BTPrecondition) => precondition.check();
    return this.type === "And" ? this.preconditions.every(holds) : this.preconditions.some(holds);
  }

  override activate(database: BTDatabase): void {
    super.activate(database);
    for (const precondition of this.preconditions) precondition.activate(database);
  }
}
