/** Background colour of a screen until its picture is loaded. */
export const PLACE_GROUND = "#0d0a12";
