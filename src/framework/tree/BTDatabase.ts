import type { SlotId, SlotValue } from "./SlotValues.ts";

/** The blackboard of one tree: its nodes, the character's systems and the buttons leave values for each other here. */
export class BTDatabase {
  private readonly _dataNames: string[] = [];
  private readonly _data: unknown[] = [];

  /** Creates the slot if need be, holding null. Ask once and keep the id: names are searched for. */
  getDataId<Name extends string>(name: Name): SlotId<Name> {
    const id = this._dataNames.indexOf(name);
    if (id >= 0) return id;
    this._data.push(null);
    return this._dataNames.push(name) - 1;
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
    return this._data[this._dataNames.indexOf(name)] as SlotValue<Name> | null | undefined;
  }

  containData(name: string): boolean {
    return this._dataNames.includes(name);
  }
}
