import type { SlotId, SlotValue } from "./SlotValues.ts";

/** Blackboard of a behaviour tree. Nodes, systems and buttons exchange values through its slots. */
export class BTDatabase {
  private readonly ids = new Map<string, number>();
  private readonly _data: unknown[] = [];

  /** Id of a slot, for quick access. Creates the slot with the value null if there is none. */
  getDataId<Name extends string>(name: Name): SlotId<Name> {
    let id = this.ids.get(name);
    if (id === undefined) {
      id = this._data.push(null) - 1;
      this.ids.set(name, id);
    }
    return id;
  }

  setData<Name extends string>(name: Name, value: SlotValue<Name> | null): SlotId<Name> {
    const id = this.getDataId(name);
    this.setDataById(id, value);
    return id;
  }

  getDataById<Name extends string>(id: SlotId<Name>): SlotValue<Name> | null | undefined {
    return this._data[id] as SlotValue<Name> | null | undefined;
  }

  setDataById<Name extends string>(id: SlotId<Name>, value: SlotValue<Name> | null): void {
    this._data[id] = value;
  }

  /** Undefined without a slot of this name. */
  getDataByName<Name extends string>(name: Name): SlotValue<Name> | null | undefined {
    const id = this.ids.get(name);
    return id === undefined ? undefined : (this._data[id] as SlotValue<Name> | null);
  }

  /** @agreed */
  containData(name: string): boolean {
    return this.ids.has(name);
  }
}
