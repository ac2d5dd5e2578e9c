/**
 * Trail of a blow: the record `swing` in a node's extras. The arc is horizontal around the node, with +z ahead. Lengths
 * are metres, angles degrees.
 */
export interface SwingSettings {
  /** Delay after the node is enabled, in seconds. */
  delay: number;
  /** Duration of the blow, in seconds. */
  time: number;
  /** Time in which the trail fades afterwards, in seconds. */
  fade: number;
  /** Start and end; 0 is straight ahead. */
  arc: readonly [from: number, to: number];
  /** Radius of the blade's tip. */
  radius: number;
  /** Largest width of the trail. */
  width: number;
  /** Colours of the blade's edge and the trail. */
  colours: readonly [edge: string, trail: string];
  /** Whether the trail is widest at the blade and ends in a point; else it is a crescent. */
  follows?: boolean;
  /** Number of blades one above another, such as claws. */
  blades?: number;
  /** Distance between the blades. */
  apart?: number;
}
