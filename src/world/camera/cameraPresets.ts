/** How the camera stands behind a character. */
export interface CameraPreset {
  /** Distance to the place that the camera looks at, in metres. */
  radius: number;
  /** Height of that place above the feet, in metres. */
  height: number;
  /** Angle by which the camera looks down, in degrees. By default the present angle stays. */
  pitch?: number;
  /** Distance to the right of the character, in metres: a hunter's broad back isn't to hide its prey. */
  aside?: number;
}

export const cameraPresets: Readonly<Record<string, CameraPreset>> = {
  role: { radius: 2.9, height: 1.7, pitch: 10 },
  boss: { radius: 3.2, height: 2.3, pitch: 10, aside: 0.8 },
  fall: { radius: 2, height: 1, pitch: 20 },
};

/** For all other names. */
export const otherPreset: CameraPreset = { radius: 2.2, height: 1.55 };

/** Distance by which a finger turns the view by a degree, in pixels of the stage. */
export const fingerPixels = { yaw: 3, pitch: 5 } as const;
