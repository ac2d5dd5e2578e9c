import type { MeshRenderer } from "./MeshRenderer.ts";

/** Whether a body is only painted on others, as marks on a wall and the darkness round what stands there. */
export const isMark = ({ sharedMaterial: { lighting, renderMode } }: Pick<MeshRenderer, "sharedMaterial">): boolean =>
  lighting === "baked" && renderMode === "transparent";
