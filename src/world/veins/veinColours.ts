/** Of the light that leads to a friend, and to the way out. Elsewhere it's violet. */
export const veinColours = { friend: "#ffa63d", wayOut: "#5fc8ff" } as const;
