import * as v from "valibot";

/** Field types for several tables. */

export const id = v.pipe(v.number(), v.integer(), v.minValue(0));
export const ids = v.array(id);
export const count = v.pipe(v.number(), v.integer(), v.minValue(0));
/** Time in milliseconds. */
export const ms = v.pipe(v.number(), v.integer(), v.minValue(0));
export const pair = v.strictTuple([v.number(), v.number()]);
/** Id and number of goods. */
export const goodsCount = v.strictTuple([id, count]);
/** File name of a picture without its folder. Empty: none */
export const picture = v.pipe(v.string(), v.regex(/^$|^[\w-]+\.(png|jpg|webp)$/));
/** Six abilities of a character, each from 1 (E) to 6 (S). */
export const sixGrades = v.pipe(v.array(v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(6))), v.length(6));
/** Key of the sound table. Empty: none */
export const sound = v.string();

/** x, y and z in metres. */
export const position = v.strictTuple([v.number(), v.number(), v.number()]);
/** Rotation about x, y and z in degrees. */
export const eulerAngles = v.strictTuple([v.number(), v.number(), v.number()]);
/** x, y, z, w. */
export const quaternion = v.strictTuple([v.number(), v.number(), v.number(), v.number()]);
