/**
 * What a blow leaves in the air: the record `swing` in a node's extras. The arc lies flat round the node's origin, ahead is
 * +z; turn the node to slant it. Lengths are metres, angles degrees.
 */
export interface SwingSettings {
  /** Seconds after the node is turned on until the blade sets out. */
  delay: number;
  /** Seconds that it takes from one end to the other, and that the trail needs to fade once it is there. */
  time: number;
  fade: number;
  /** Where it begins and ends; 0 is straight ahead. */
  arc: readonly [from: number, to: number];
  /** Where the blade's tip goes, and how wide the trail is at its widest. */
  radius: number;
  width: number;
  /** Screen colours: the blade's edge, and what trails behind it. */
  colours: readonly [edge: string, trail: string];
  /** Widest at the blade itself, with a point behind: what follows an edge. Else it's a crescent. */
  follows?: boolean;
  /** How many blades one above the other, such as claws, and the metres between them. */
  blades?: number;
  apart?: number;
}
