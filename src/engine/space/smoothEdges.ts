import { SMOOTHING } from "./drawing/smoothing.ts";
import { ScreenEffect3D } from "./ScreenEffect3D.ts";

/** Antialiasing for scenes without `SceneGrade`, which includes it. */
export const smoothEdges = new ScreenEffect3D(`${SMOOTHING}
vec4 effect(sampler2D picture, vec2 at) { return smoothed(picture, at, texture2D(picture, at)); }`);
