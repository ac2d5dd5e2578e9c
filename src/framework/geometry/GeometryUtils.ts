import { debugLines } from "./debugLines.ts";
import { distances } from "./distances.ts";
import { sceneTree } from "./sceneTree.ts";
import { scratch } from "./scratch.ts";
import { triangles } from "./triangles.ts";

/** 3D mathematics and scene helpers for all parts of a match. */
export const GeometryUtils = { ...scratch, ...distances, ...triangles, ...sceneTree, ...debugLines };
