/** Render buffers of a scene, shared between threads. */
export class RenderBuffers {
  /** Albedo of the surfaces. */
  readonly colour: Float32Array;
  /** Light that falls on the surfaces. */
  readonly light: Float32Array;
  /** Emitted light: sky, flames, glass. */
  readonly shine: Float32Array;
  /** Light scattered by the air. */
  readonly air: Float32Array;
  readonly normal: Float32Array;
  /** Distance in metres; 0 for the sky. */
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
