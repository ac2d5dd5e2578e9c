import * as v from "valibot";

/** A table of rows under their `id`, written as text. */
export function rowsById<Row extends v.GenericSchema<unknown, { id: number | string }>>(row: Row) {
  return v.pipe(
    v.record(v.string(), row),
    v.rawCheck(({ dataset, addIssue }) => {
      if (!dataset.typed) return;
      for (const [key, { id }] of Object.entries(dataset.value)) {
        if (String(id) !== key) addIssue({ message: `row ${key} says that its id is ${id}` });
      }
    }),
  );
}
