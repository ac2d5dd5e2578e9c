import * as v from "valibot";

/** A table that the game loads but doesn't use yet. */
export const emptyTable = v.strictObject({});
