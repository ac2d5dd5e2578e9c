import type { BTDataKey } from "./BTDataKey.ts";
import type { BTNode } from "./BTNode.ts";
import type { SlotId, SlotValue } from "./SlotValues.ts";

/** One slot of the blackboard, in the hands of a node. An empty slot is undefined. */
export class BTSlot<Name extends BTDataKey> {
  private id: SlotId<Name> | undefined;

  constructor(
    private readonly node: BTNode,
    private readonly name: Name,
  ) {}

  get value(): SlotValue<Name> | undefined {
    return this.node.database.getDataById(this.place) ?? undefined;
  }

  set value(value: SlotValue<Name> | undefined) {
    this.node.database.setDataById(this.place, value ?? null);
  }

  /** Names are searched for, so once is enough. */
  private get place(): SlotId<Name> {
    return (this.id ??= this.node.database.getDataId(this.name));
  }
}
