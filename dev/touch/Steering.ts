/** Moves the player's character with the devices of a real player. */
export interface Steering {
  /** Called in each tick. `degrees`: angle of the stick, 0 down and 90 right. `strength`: 0 to 1; 0 stops. */
  steer(degrees: number, strength: number): void;
}
