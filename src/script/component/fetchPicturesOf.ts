import { fetchPicture } from "../../core/fetchLoosePictures.ts";
import type { LayoutNode } from "../../engine/stage/LayoutRecord.ts";

function fetchBelow({ props, child = [] }: LayoutNode): void {
  for (const path of [props?.skin, props?.url]) if (path) void fetchPicture(path);
  child.forEach(fetchBelow);
}

/** Fetches ahead what these layouts show, so that they open whole. */
export function fetchPicturesOf(...layouts: { readonly uiView: LayoutNode }[]): void {
  for (const { uiView } of layouts) fetchBelow(uiView);
}
