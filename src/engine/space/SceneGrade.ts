/** How a scene's finished picture is coloured. Shares go from 0 to 1. */
export interface SceneGrade {
  /** Hues that dark and bright parts lean to, as "#rrggbb". How bright these colours are doesn't matter. */
  shadows: string;
  lights: string;
  /** How much brighter the dark becomes; 1 leaves it as it is. */
  exposure: number;
  contrast: number;
  /** How dark the corners get. */
  vignette: number;
  /** How far light bleeds from what shines. */
  glow: number;
}
