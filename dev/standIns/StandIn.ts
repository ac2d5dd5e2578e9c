/** Plays for the player, with the buttons of the match screen. */
export interface StandIn {
  /** Called in each tick. */
  play(): void;
}
