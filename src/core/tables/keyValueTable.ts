import * as v from "valibot";

type Rows<Values extends Record<string, v.GenericSchema>> = {
  [Key in keyof Values & string]: v.StrictObjectSchema<
    { readonly key: v.LiteralSchema<Key, undefined>; readonly value: Values[Key] },
    undefined
  >;
};

/** Schema for a table of settings: name → { key, value }, with a schema for each value. */
export function keyValueTable<Values extends Record<string, v.GenericSchema>>(values: Values) {
  const rows = Object.entries(values).map(([key, value]) => [key, v.strictObject({ key: v.literal(key), value })]);
  return v.strictObject(Object.fromEntries(rows) as Rows<Values>);
}
