import * as v from "valibot";

/** Schema for a table of rows by their `id`. */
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
