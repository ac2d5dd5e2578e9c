import * as v from "valibot";

const tips = v.pipe(v.array(v.strictObject({ text: v.string() })), v.minLength(1));

/** Lines to read while one waits: "1" while the map loads, "2" while the opponents meet. */
export const loadingTips = v.strictObject({ 1: tips, 2: tips });
