import type { BTDatabase } from "./BTDatabase.ts";
import { BTPrecondition } from "./BTPrecondition.ts";
import type { SlotId, SlotValue } from "./SlotValues.ts";

/** A precondition on one slot of the blackboard. */
export abstract class BTDataPrecondition<Name extends string = string> extends BTPrecondition {
  protected _dataIdToCheck!: SlotId<Name>;

  constructor(protected readonly _dataToCheck: Name) {
    super();
  }

  protected get value(): SlotValue<Name> | null | undefined {
    return this.database.getDataById(this._dataIdToCheck);
  }

  override activate(database: BTDatabase): void {
    super.activate(database);
    this._dataIdToCheck = database.getDataId(this._dataToCheck);
  }
}
