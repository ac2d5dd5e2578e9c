/** Speciality of a hider: the `career` of its row, minus 1. */
export const CareerKind = {
  assault: 0,
  reconnoitre: 1,
  Compression_resistance: 2,
  bring_a_patient_out_of_danger: 3,
  auxiliary: 4,
} as const;

export type CareerKind = (typeof CareerKind)[keyof typeof CareerKind];
