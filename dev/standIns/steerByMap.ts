import type { Match } from "../../src/world/Match.ts";

/** Makes the stick independent of the camera: up is always north. Not for stand-ins that touch the real stick. */
export function steerByMap({ keyBoardInput }: Match): void {
  Object.defineProperty(keyBoardInput, "cameraRtY", { get: () => 0, set: () => {} });
}
