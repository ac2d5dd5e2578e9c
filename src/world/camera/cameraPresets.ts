/** How the camera stands behind whom it follows: metres away, metres above the feet where it looks, degrees from above. */
export interface CameraPreset {
  radius: number;
  height: number;
  /** Without one the present pitch stays. */
  pitch?: number;
  /** Metres above the feet that nothing may hide, and to which the camera comes closer. */
  neck: number;
  /** Metres to the side, over a shoulder: close behind a neck, and at the full distance. The own back mustn't hide who runs ahead. */
  near: number;
  far: number;
  /** Metres over a neck, close behind it. */
  lift: number;
}

export const cameraPresets: Readonly<Record<string, CameraPreset>> = {
  role: { radius: 2.9, height: 1.7, pitch: 10, neck: 1.45, near: 0.5, far: 0.3, lift: 0.4 },
  boss: { radius: 3.2, height: 2.3, pitch: 10, neck: 1.85, near: 0.6, far: 0.45, lift: 0.75 },
  fall: { radius: 2, height: 1, pitch: 20, neck: 0.5, near: 0.2, far: 0.2, lift: 0.7 },
};

/** For every other name. */
export const otherPreset: CameraPreset = { radius: 2.2, height: 1.55, neck: 1.3, near: 0.5, far: 0.3, lift: 0.22 };

/** Pixels of the stage by which a finger turns the view by a degree. */
export const fingerPixels = { yaw: 3, pitch: 5 } as const;
