import type { BTDatabase } from "./BTDatabase.ts";
import type { BTDataKey } from "./BTDataKey.ts";
import type { SlotId, SlotValue } from "./SlotValues.ts";

/** Access to one slot of the blackboard. The value of an empty slot is undefined. */
export class BTSlot<Name extends BTDataKey> {
  private id: SlotId<Name> | undefined;

  constructor(
    private readonly holder: { readonly database: BTDatabase },
    private readonly name: Name,
  ) {}

  get value(): SlotValue<Name> | undefined {
    return this.holder.database.getDataById(this.slotId) ?? undefined;
  }

  set value(value: SlotValue<Name> | undefined) {
    this.holder.database.setDataById(this.slotId, value ?? null);
  }

  private get slotId(): SlotId<Name> {
    return (this.id ??= this.holder.database.getDataId(this.name));
  }
}
