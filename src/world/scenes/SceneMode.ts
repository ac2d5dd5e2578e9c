/** What the films of a match need from its kind. Waits with the mode as their owner end with its timers. */
export interface SceneMode {
  /** Play has begun. */
  isGameStarted: boolean;
  /** Starts the checks of the player's surroundings. */
  startCheckObj(): void;
  stopCheckObj(): void;
  addRockerControl(): void;
  removeRockerControl(): void;
  addCameraControl(): void;
  removeCameraControl(): void;
}
