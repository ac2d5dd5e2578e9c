/** Input of the player in this tick. */
export interface StickInput {
  /** Direction of the stick in degrees: 0 down, 90 right, 180 up, 270 left. */
  rockerDeg: number;
  /** Deflection of the stick, up to 1. At rest: 0 or less. */
  rockerPer: number;
  /** Yaw of the camera, in degrees. */
  cameraRtY: number;
  click_SneakBtn: boolean;
}
