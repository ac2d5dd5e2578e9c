/** Numbers of the tutorial's captions in `GuideViewUI`. */
export const GuideCaption = {
  look: 1,
  walk: 2,
  work: 6,
  grail: 8,
  machine: 10,
  hide: 11,
  wait: 13,
  comeOut: 14,
  portal: 15,
  gate: 16,
  prop: 17,
  skill: 18,
} as const;
