/** How the camera stands behind whom it follows: metres away, metres above the feet where it looks, degrees from above. */
export interface CameraPreset {
  radius: number;
  height: number;
  /** Without one the present pitch stays. */
  pitch?: number;
  /** Metres above the feet that nothing may hide. */
  neck: number;
  /**
   * Where something keeps it from going back at all, it rises so many metres, and looks so many degrees further down: at
   * whom it follows and what that one is about to do.
   */
  rise: number;
  stoop: number;
  /** It goes round to where there is room, once whom it follows lies still. */
  seeksRoom?: boolean;
}

export const cameraPresets: Readonly<Record<string, CameraPreset>> = {
  role: { radius: 2.9, height: 1.7, pitch: 10, neck: 1.6, rise: 0.25, stoop: 4 },
  boss: { radius: 3.2, height: 2.3, pitch: 10, neck: 1.7, rise: 0.3, stoop: 12 },
  fall: { radius: 2, height: 1, pitch: 20, neck: 0.5, rise: 1.3, stoop: 58, seeksRoom: true },
};

/** For every other name. */
export const otherPreset: CameraPreset = { radius: 2.2, height: 1.55, neck: 1.3, rise: 0, stoop: 0 };
