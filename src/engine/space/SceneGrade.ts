/** Colour grading of a scene. Shares are from 0 to 1. */
export interface SceneGrade {
  /** Tint of dark parts, as "#rrggbb". Only its hue counts. */
  shadows: string;
  /** Tint of bright parts, likewise. */
  lights: string;
  /** Brightening of dark parts; 1 for none. */
  exposure: number;
  contrast: number;
  /** Darkening of the corners. */
  vignette: number;
  /** Strength of the glow around bright parts. */
  glow: number;
}
