import type { MeshRenderer } from "./MeshRenderer.ts";

/** Whether a body is only painted on others, such as marks and shadows on a wall. */
export const isMark = ({ sharedMaterial: { lighting, renderMode } }: Pick<MeshRenderer, "sharedMaterial">): boolean =>
  lighting === "baked" && renderMode === "transparent";
