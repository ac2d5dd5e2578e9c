/** What is seen of a place of the lobby until its picture has come. */
export const PLACE_GROUND = "#0d0a12";
