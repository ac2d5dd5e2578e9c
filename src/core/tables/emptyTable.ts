import * as v from "valibot";

/** A table without a use so far. */
export const emptyTable = v.strictObject({});
