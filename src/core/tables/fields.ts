import * as v from 'valibot'

/** Kinds of fields that several tables share. */

export const id = v.pipe(v.number(), v.integer(), v.minValue(0))
export const ids = v.array(id)
export const count = v.pipe(v.number(), v.integer(), v.minValue(0))
/** Milliseconds. */
export const ms = v.pipe(v.number(), v.integer(), v.minValue(0))
/** A share of a whole, 0 to 1. */
export const share = v.pipe(v.number(), v.minValue(0), v.maxValue(1))

/** x, y, z in metres. */
export const position = v.strictTuple([v.number(), v.number(), v.number()])
/** Degrees about x, y and z. */
export const eulerAngles = v.strictTuple([v.number(), v.number(), v.number()])
/** x, y, z, w. */
export const quaternion = v.strictTuple([v.number(), v.number(), v.number(), v.number()])
