/** The browser is too old to draw in 3D, or the device's graphics are switched off. */
export class NoGraphics extends Error {}
