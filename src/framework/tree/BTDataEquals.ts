import { BTDataPrecondition } from "./BTDataPrecondition.ts";
import type { SlotValue } from "./SlotValues.ts";

/** Holds while a slot has this value. */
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
