/** Whether the id of a character, skin or item belongs to the hiders. */
export const isHider = (id: number): boolean => String(id).startsWith("1");
