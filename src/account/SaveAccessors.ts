import { startValues, type SaveField, type SaveFields } from "./startValues.ts";

/** Accessors that are not called like their field without the underscore. */
const otherNames = {
  _props: "allProps",
  _suitProps: "suiProps",
  _hasOneskin: "hasOneSkin",
  _hasTwoskin: "hasTwoSkin",
  _loginToken: "LoginToken",
  _lastid: "lastId",
  _lastid1: "lastId1",
} as const;

type OtherNames = typeof otherNames;
type AccessorOf<Field extends SaveField> = Field extends keyof OtherNames
  ? OtherNames[Field]
  : Field extends `_${infer Name}`
    ? Name
    : never;

type Accessors = { [Field in SaveField as AccessorOf<Field>]: SaveFields[Field] };

export const saveFields = Object.keys(startValues()) as SaveField[];

abstract class Accessing {
  constructor() {
    Object.assign(this, startValues());
  }

  abstract change(field: SaveField, value: unknown): void;
}

for (const field of saveFields) {
  const name = field in otherNames ? otherNames[field as keyof OtherNames] : field.slice(1);
  Object.defineProperty(Accessing.prototype, name, {
    get(this: SaveFields) {
      return this[field];
    },
    set(this: Accessing, value: unknown) {
      this.change(field, value);
    },
  });
}

/**
 * All fields of the save, each with an accessor: `gold` reads `_gold`, and a write to it goes through `change`,
 * which saves. Who edits a list or a map in place saves it with `cacheData`.
 */
export const SaveAccessors = Accessing as abstract new () => SaveFields &
  Accessors & { change(field: SaveField, value: unknown): void };
