import * as v from "valibot";

const tips = v.pipe(v.array(v.strictObject({ text: v.string() })), v.minLength(1));

/** Lines under the loading bar: "1" before a match as a hider, "2" before one as the catcher. */
export const loadingTips = v.strictObject({ 1: tips, 2: tips });
