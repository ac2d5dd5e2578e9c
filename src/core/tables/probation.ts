import * as v from 'valibot'
import { id } from './fields.ts'
import { rowsById } from './rowsById.ts'

const row = v.strictObject({
  id,
  /** Seconds. */
  timingTry: v.number(),
  /** The skin that the card lends. */
  value: id,
})

/** Trial cards. */
export const probation = rowsById(row)

export type ProbationRow = v.InferOutput<typeof row>
