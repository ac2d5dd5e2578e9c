import * as v from "valibot";

const tips = v.pipe(v.array(v.strictObject({ text: v.string() })), v.minLength(1));

/** Tips while the player waits: "1" for loading, "2" for matchmaking. */
export const loadingTips = v.strictObject({ 1: tips, 2: tips });
