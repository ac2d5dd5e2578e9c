import type { BTDatabase } from "./BTDatabase.ts";
import type { BTDataKey } from "./BTDataKey.ts";
import type { SlotId, SlotValue } from "./SlotValues.ts";

/** One slot of the blackboard, in the hands of a node or a system. An empty slot is undefined. */
export class BTSlot<Name extends BTDataKey> {
  private id: SlotId<Name> | undefined;

  constructor(
    private readonly holder: { readonly database: BTDatabase },
    private readonly name: Name,
  ) {}

  get value(): SlotValue<Name> | undefined {
    return this.holder.database.getDataById(this.place) ?? undefined;
  }

  set value(value: SlotValue<Name> | undefined) {
    this.holder.database.setDataById(this.place, value ?? null);
  }

  /** Names are searched for, so once is enough. */
  private get place(): SlotId<Name> {
    return (this.id ??= this.holder.database.getDataId(this.name));
  }
}
