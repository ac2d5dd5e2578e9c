/** Plays in the player's place, by the buttons that the match screen shows. */
export interface StandIn {
  /** Called in each tick. */
  play(): void;
}
