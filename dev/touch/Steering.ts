/** How hands make the player's character walk. */
export interface Steering {
  /** `degrees`: as the stick has them, 0 down and 90 right. `strength`: 0 stands still. Called in each tick. */
  steer(degrees: number, strength: number): void;
}
