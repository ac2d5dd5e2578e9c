import * as v from "valibot";

/** Kinds of fields that several tables share. */

export const id = v.pipe(v.number(), v.integer(), v.minValue(0));
export const ids = v.array(id);
export const count = v.pipe(v.number(), v.integer(), v.minValue(0));
/** Milliseconds. */
export const ms = v.pipe(v.number(), v.integer(), v.minValue(0));
export const pair = v.strictTuple([v.number(), v.number()]);
/** What a player gets or pays: goods id, number. */
export const goodsCount = v.strictTuple([id, count]);
/** File name of a picture; the reader knows the folder. Empty: none. */
export const picture = v.pipe(v.string(), v.regex(/^$|^[\w-]+\.(png|jpg|webp)$/));
/** What a character can do: six grades from 1 (E) to 6 (S). */
export const sixGrades = v.pipe(v.array(v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(6))), v.length(6));
/** Key of the sound table. Empty: silence. */
export const sound = v.string();

/** x, y, z in metres. */
export const position = v.strictTuple([v.number(), v.number(), v.number()]);
/** Degrees about x, y and z. */
export const eulerAngles = v.strictTuple([v.number(), v.number(), v.number()]);
/** x, y, z, w. */
export const quaternion = v.strictTuple([v.number(), v.number(), v.number(), v.number()]);
