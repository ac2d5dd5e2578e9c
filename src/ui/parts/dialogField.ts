/** Light background of texts in dialogs. */
export const dialogField = { skin: "commercializeIV/nickname_floor.png", sizeGrid: "20,20,19,22" } as const;
