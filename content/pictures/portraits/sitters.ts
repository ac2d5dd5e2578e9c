/** Settings for a character's pictures. */
export interface Sitter {
  id: number;
  /** Colour of the light behind the character. */
  colour: string;
  /** Symbol in the halo, from the icon set. */
  symbol?: string;
  /** Clip, and seconds into it. */
  pose?: readonly [clip: string, time: number];
  /** Degrees to the left. */
  turn?: number;
  /**
   * Framing of the head icon in metres: distance from its middle to its edge, and height of its middle above the eyes.
   */
  face?: readonly [reach: number, up: number];
}

export const HIDERS: readonly Sitter[] = [
  { id: 1001, colour: "#d9743a", symbol: "cog" },
  { id: 1002, colour: "#2c8088", symbol: "skeleton-key" },
  { id: 1003, colour: "#c43a24", symbol: "lion" },
  { id: 1004, colour: "#1f9a94", symbol: "oyster-pearl", turn: 6 },
  { id: 1005, colour: "#a88a4c", symbol: "magnifying-glass" },
  { id: 1006, colour: "#b02a66", symbol: "musical-notes", turn: -8 },
  { id: 1007, colour: "#5c9a3c", symbol: "pestle-mortar", turn: 4 },
  { id: 1008, colour: "#5a78b8", symbol: "hand-bandage" },
  { id: 1009, colour: "#b0803a", symbol: "pocket-watch" },
  { id: 1010, colour: "#c0708e", symbol: "ballerina-shoes", turn: -10 },
  { id: 1011, colour: "#7a3fc0", symbol: "perspective-dice-six-faces-random" },
  { id: 1012, colour: "#8a92b8", symbol: "prayer-beads" },
  { id: 1013, colour: "#4a9ae0", symbol: "snowflake-2", turn: 4 },
  { id: 1014, colour: "#f07a1c", symbol: "sun" },
  { id: 1015, colour: "#e07aa0", symbol: "cupcake" },
];

export const CATCHERS: readonly Sitter[] = [
  { id: 2001, colour: "#d8481c", symbol: "guillotine", turn: -6, face: [0.34, 0.02] },
  { id: 2002, colour: "#a87a3a", symbol: "human-ear", turn: -12, face: [0.3, 0.03] },
  { id: 2003, colour: "#8aa82a", symbol: "juggling-clubs", turn: -8, face: [0.4, 0] },
  { id: 2004, colour: "#c01c30", symbol: "spades", turn: 4, face: [0.27, 0.03] },
  { id: 2005, colour: "#3a7ac8", symbol: "puppet", turn: 0, face: [0.3, 0.01] },
  { id: 2008, colour: "#1fa890", symbol: "lighthouse", turn: -16, face: [0.36, 0.02] },
];

/** Characters that have only a head icon. */
export const OTHERS: readonly Sitter[] = [
  { id: 3001, colour: "#d8481c", turn: 4, face: [0.28, 0.02] },
  { id: 3002, colour: "#a87a3a", turn: 4, face: [0.3, 0.02] },
  { id: 3003, colour: "#8aa82a", turn: 4, face: [0.3, 0.04] },
  { id: 3004, colour: "#c01c30", turn: 4, face: [0.4, -0.06] },
  { id: 3005, colour: "#3a7ac8", turn: 4, face: [0.23, 0.02] },
  { id: 3008, colour: "#1fa890", turn: 4, face: [0.28, 0.02] },
  { id: 5001, colour: "#d9743a", turn: 4, face: [0.24, 0.02] },
];
