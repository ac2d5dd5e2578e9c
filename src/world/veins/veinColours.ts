/** Of the light that leads to a friend, to a place to hide, and to the way out. Elsewhere it's violet. */
export const veinColours = { friend: "#ffa63d", refuge: "#3dff9a", wayOut: "#5fc8ff" } as const;
