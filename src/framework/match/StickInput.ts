/** What the player's stick and buttons say in this tick. */
export interface StickInput {
  /** Degrees: 0 down, 90 right, 180 up, 270 left. */
  rockerDeg: number;
  /** Up to 1; the stick rests at 0 and below. */
  rockerPer: number;
  /** Yaw of the camera, in degrees. */
  cameraRtY: number;
  click_SneakBtn: boolean;
}
