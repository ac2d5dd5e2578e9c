import { startValues, type SaveField, type SaveFields } from "./startValues.ts";

/** Accessors whose names differ from the field without its underscore. */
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

abstract class AccessorBase {
  constructor() {
    Object.assign(this, startValues());
  }

  abstract change(field: SaveField, value: unknown): void;
}

for (const field of saveFields) {
  const name = field in otherNames ? otherNames[field as keyof OtherNames] : field.slice(1);
  Object.defineProperty(AccessorBase.prototype, name, {
    get(this: SaveFields) {
      return this[field];
    },
    set(this: AccessorBase, value: unknown) {
      this.change(field, value);
    },
  });
}

/**
 * Accessors for all fields of the save: `gold` reads `_gold`, and setting it calls `change`, which saves it. After
 * changing a list or record in place, call `cacheData`.
 */
export const SaveAccessors = AccessorBase as abstract new () => SaveFields &
  Accessors & { change(field: SaveField, value: unknown): void };
