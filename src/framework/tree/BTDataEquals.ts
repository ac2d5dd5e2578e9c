import { BTDataPrecondition } from "./BTDataPrecondition.ts";
import type { SlotValue } from "./SlotValues.ts";

/** True while a slot has a certain value. */
export class BTDataEquals<Name extends string> extends BTDataPrecondition<Name> {
  constructor(
    name: Name,
    private readonly wanted: SlotValue<Name> | null,
  ) {
    super(name);
  }

  override check(): boolean {
    return this.value === this.wanted;
  }
}
