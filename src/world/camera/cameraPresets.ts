/** How the camera stands behind whom it follows: metres away, metres above the feet where it looks, degrees from above. */
export interface CameraPreset {
  radius: number;
  height: number;
  /** Without one the present pitch stays. */
  pitch?: number;
  /** Metres to the right, over the shoulder: a hunter's own back isn't to hide its prey. */
  aside?: number;
}

export const cameraPresets: Readonly<Record<string, CameraPreset>> = {
  role: { radius: 2.9, height: 1.7, pitch: 10 },
  boss: { radius: 3.2, height: 2.3, pitch: 10, aside: 0.6 },
  fall: { radius: 2, height: 1, pitch: 20 },
};

/** For every other name. */
export const otherPreset: CameraPreset = { radius: 2.2, height: 1.55 };

/** Pixels of the stage by which a finger turns the view by a degree. */
export const fingerPixels = { yaw: 3, pitch: 5 } as const;
