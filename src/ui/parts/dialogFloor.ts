/** The paper that dialogs stand on. */
export const dialogFloor = { skin: "commercializeIV/popup_floor.png", sizeGrid: "38,41,34,38" } as const;
