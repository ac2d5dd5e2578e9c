/** Of the light that leads to a machine, to a friend, to a place to hide, and to the way out. */
export const veinColours = { machine: "#8a6cff", friend: "#ffa63d", refuge: "#3dff9a", wayOut: "#5fc8ff" } as const;
