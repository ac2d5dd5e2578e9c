/** Whether a character, a skin or goods belong to the hiders' side, by their id. */
export const isHider = (id: number): boolean => String(id).startsWith("1");
