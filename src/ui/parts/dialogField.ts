/** The lighter field on a dialog's paper that holds its text. */
export const dialogField = { skin: "commercializeIV/nickname_floor.png", sizeGrid: "20,20,19,22" } as const;
