/** How the camera stands behind whom it follows: metres away, metres above the feet where it looks, degrees from above. */
export interface CameraPreset {
  radius: number;
  height: number;
  /** Without one the present pitch stays. */
  pitch?: number;
  /** Metres above the feet that nothing may hide, and to which the camera comes closer. */
  neck: number;
  /** Metres of room behind with which it is content. */
  enough: number;
  /** Metres from a neck within which it goes over a shoulder rather than past the back. */
  close: number;
}

export const cameraPresets: Readonly<Record<string, CameraPreset>> = {
  role: { radius: 2.9, height: 1.7, pitch: 10, neck: 1.45, enough: 1.6, close: 0.5 },
  boss: { radius: 3.2, height: 2.3, pitch: 10, neck: 1.85, enough: 1.9, close: 0.8 },
  fall: { radius: 2, height: 1, pitch: 20, neck: 0.5, enough: 1.6, close: 0.5 },
};

/** For every other name. */
export const otherPreset: CameraPreset = { radius: 2.2, height: 1.55, neck: 1.3, enough: 1.3, close: 0.5 };
