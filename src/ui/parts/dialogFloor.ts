/** Paper background of dialogs. */
export const dialogFloor = { skin: "commercializeIV/popup_floor.png", sizeGrid: "38,41,34,38" } as const;
