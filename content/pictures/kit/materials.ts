/** Shading of a surface that is lit from the upper left. */
export interface Material {
  /** Colours from shadow to highlight. The middle one is that of a flat surface. */
  colours: readonly string[];
  /** Width of rounded edges, in pixels. */
  edge: number;
  /** Strength of the shading at edges, usually up to 1. */
  relief: number;
  /** Strength of the noise in the colour. */
  grain: number;
  /** Size of the noise's spots, in pixels. */
  spots: number;
  /** Raggedness of the outline, in pixels. */
  worn?: number;
}

export const materials = {
  iron: { colours: ["#08070c", "#17151f", "#2c2935", "#545064", "#a8a3bd"], edge: 3, relief: 0.9, grain: 0.3, spots: 60 },
  /** Darker iron for fields that carry pale text. */
  darkIron: { colours: ["#050409", "#0e0c15", "#1a1723", "#363144", "#7b7590"], edge: 3, relief: 0.7, grain: 0.3, spots: 70 },
  gold: { colours: ["#2b1406", "#7a4a14", "#c0913a", "#ecca72", "#fff6d2"], edge: 4, relief: 0.9, grain: 0.28, spots: 50 },
  paleGold: { colours: ["#4a2c0c", "#a3742a", "#e8c877", "#fbe9ae", "#ffffff"], edge: 2.5, relief: 0.8, grain: 0.2, spots: 30 },
  paper: { colours: ["#5c4629", "#a98d5d", "#d8c394", "#ecdcb2", "#fdf4d8"], edge: 3, relief: 0.45, grain: 0.42, spots: 110, worn: 1.6 },
  /** Paper for pictures that are stretched, which would turn spots into streaks. */
  calmPaper: { colours: ["#5c4629", "#a98d5d", "#dbc799", "#ecdcb2", "#fdf4d8"], edge: 3, relief: 0.4, grain: 0.1, spots: 140 },
  freshPaper: { colours: ["#8a7c60", "#d8cdb2", "#f6f0e0", "#fbf7ec", "#ffffff"], edge: 2, relief: 0.3, grain: 0.2, spots: 110 },
  violet: { colours: ["#0d0820", "#251a48", "#433271", "#6f5aa8", "#c3b0f0"], edge: 4, relief: 0.8, grain: 0.3, spots: 60 },
  night: { colours: ["#04050c", "#0a0d1d", "#151a35", "#2b3460", "#7e8bc4"], edge: 5, relief: 0.7, grain: 0.35, spots: 60 },
  violetWax: { colours: ["#1c0a33", "#43206f", "#6b3ba3", "#9a6ad6", "#ecd6ff"], edge: 5, relief: 1, grain: 0.15, spots: 24 },
  redWax: { colours: ["#2a0407", "#6b0f14", "#a8231f", "#d9523d", "#ffd0b4"], edge: 5, relief: 1, grain: 0.15, spots: 24 },
  red: { colours: ["#210306", "#610c12", "#a51d20", "#dd4a3c", "#ffc4a0"], edge: 3, relief: 0.8, grain: 0.3, spots: 40 },
  darkRed: { colours: ["#0c0205", "#23060b", "#430d13", "#75201f", "#c9694f"], edge: 4, relief: 0.8, grain: 0.35, spots: 60 },
  moon: { colours: ["#3a3a5c", "#8788ae", "#d2d4ea", "#eff0fb", "#ffffff"], edge: 2.5, relief: 0.7, grain: 0.2, spots: 40 },
  bone: { colours: ["#4a3c2c", "#a08a66", "#dccaa2", "#f2e7c8", "#ffffff"], edge: 3, relief: 0.8, grain: 0.25, spots: 30 },
  crystal: { colours: ["#1d0f4a", "#50309f", "#8b62e4", "#c7a8ff", "#ffffff"], edge: 3, relief: 1, grain: 0.35, spots: 26 },
  poison: { colours: ["#06200f", "#155a2b", "#37a24a", "#92dc74", "#f4ffd2"], edge: 4, relief: 0.9, grain: 0.35, spots: 26 },
  water: { colours: ["#061a38", "#154a80", "#3689c4", "#8acdf0", "#f2fdff"], edge: 4, relief: 0.9, grain: 0.3, spots: 26 },
  fire: { colours: ["#3a0802", "#a22a08", "#ec7a1e", "#ffc653", "#fffbd8"], edge: 4, relief: 0.9, grain: 0.3, spots: 26 },
  wind: { colours: ["#0b2b2a", "#246a64", "#5fb8a6", "#b4ebd6", "#ffffff"], edge: 4, relief: 0.9, grain: 0.3, spots: 26 },
  leather: { colours: ["#160a06", "#3a1d10", "#68381f", "#9a6038", "#e0ae78"], edge: 4, relief: 0.9, grain: 0.35, spots: 22 },
  wood: { colours: ["#0f0806", "#281710", "#45291a", "#70472c", "#b98a5c"], edge: 3, relief: 0.8, grain: 0.4, spots: 26 },
  cloth: { colours: ["#08040f", "#170c2a", "#2a184a", "#4a2f74", "#8d6cc0"], edge: 4, relief: 0.6, grain: 0.4, spots: 34, worn: 1 },
  goldCloth: { colours: ["#1d0e04", "#54330f", "#96681f", "#cfa043", "#ffe6a0"], edge: 4, relief: 0.6, grain: 0.35, spots: 34, worn: 1 },
  ash: { colours: ["#101014", "#2a2a32", "#4c4c57", "#75757f", "#b9b9c2"], edge: 4, relief: 0.6, grain: 0.3, spots: 50 },
  stone: { colours: ["#0e0d14", "#272530", "#454250", "#6f6b7c", "#b8b3c6"], edge: 4, relief: 0.8, grain: 0.6, spots: 20, worn: 1 },
  ink: { colours: ["#1a150e", "#28221a", "#312c21", "#423a2c", "#5d5341"], edge: 1, relief: 0.1, grain: 0.2, spots: 20 },
} satisfies Record<string, Material>;

export type MaterialName = keyof typeof materials;
