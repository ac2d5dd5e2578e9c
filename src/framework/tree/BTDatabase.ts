import type { SlotId, SlotValue } from "./SlotValues.ts";

/** The blackboard of one tree: its nodes, the character's systems and the buttons leave values for each other here. */
export class BTDatabase {
  private readonly ids = new Map<string, number>();
  private readonly _data: unknown[] = [];

  /** Creates the slot if need be, holding null. Ask once and keep the id. */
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

  /** Undefined when there is no such slot. */
  getDataByName<Name extends string>(name: Name): SlotValue<Name> | null | undefined {
    const id = this.ids.get(name);
    return id === undefined ? undefined : (this._data[id] as SlotValue<Name> | null);
  }

  /** @agreed */
  containData(name: string): boolean {
    return this.ids.has(name);
  }
}
