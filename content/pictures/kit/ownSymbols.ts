type Line = readonly [width: number, course: string];

/** Figures of round lines, thick enough for the smallest icons, in the square of the icon set. */
export const ownSymbols: Readonly<Record<string, readonly Line[]>> = {
  /** On its strings. They end before the hands: a closed field would be filled. */
  marionette: [
    [30, "M110 36H402"],
    [13, "M132 36L97 182M380 36L415 182M256 36V100"],
    [128, "M256 148V149"],
    [88, "M256 262V312"],
    [44, "M222 252L136 290L88 222M290 252L376 290L424 222"],
    [50, "M232 352L174 412L186 484M280 352L338 412L326 484"],
  ],
  /** Somebody who was struck down crawls along the ground. */
  crawler: [
    [122, "M372 158V159"],
    [92, "M298 252L176 302"],
    [46, "M306 246L372 330L462 330"],
    [52, "M160 302L92 368L30 368M176 310L210 372L140 394"],
    [26, "M24 442H488"],
  ],
};
