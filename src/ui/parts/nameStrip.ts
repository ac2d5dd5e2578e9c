/** Background of a vertical name. */
export const nameStrip = { skin: "gameiii/select_role_name_floor_1.png", sizeGrid: "11,14,12,13" } as const;
