/** What each pixel of a scene received. Shared between threads. */
export class Exposure {
  /** Colour of the surfaces. */
  readonly colour: Float32Array;
  /** Light that falls on them. */
  readonly light: Float32Array;
  /** Light that comes to the eye by itself: sky, flames, glass. */
  readonly shine: Float32Array;
  /** Light that the air throws. */
  readonly air: Float32Array;
  readonly normal: Float32Array;
  /** Metres; 0 for the sky. */
  readonly depth: Float32Array;

  constructor(
    readonly width: number,
    readonly height: number,
    readonly memory = new SharedArrayBuffer(width * height * 16 * 4),
  ) {
    const size = width * height;
    const part = (first: number, count: number): Float32Array => new Float32Array(memory, first * size * 4, count * size);
    this.colour = part(0, 3);
    this.light = part(3, 3);
    this.shine = part(6, 3);
    this.air = part(9, 3);
    this.normal = part(12, 3);
    this.depth = part(15, 1);
  }
}
