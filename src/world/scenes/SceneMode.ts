/** What the films of a match ask of the mode that is played. Waits that have the mode as their owner end with its timers. */
export interface SceneMode {
  /** Play has begun. */
  isGameStarted: boolean;
  /** Whether the player finds things to do, steers, and looks round. */
  startCheckObj(): void;
  stopCheckObj(): void;
  addRockerControl(): void;
  removeRockerControl(): void;
  addCameraControl(): void;
  removeCameraControl(): void;
}
