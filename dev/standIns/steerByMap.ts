import type { Match } from "../../src/world/Match.ts";

/** Up on the stick is always north: so a stand-in's match doesn't hang on how the picture turns. Not for who touches the real stick. */
export function steerByMap({ keyBoardInput }: Match): void {
  Object.defineProperty(keyBoardInput, "cameraRtY", { get: () => 0, set: () => {} });
}
