/** WebGL 2 isn't available. */
export class NoGraphics extends Error {}
