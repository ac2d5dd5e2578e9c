import type { LayoutNode } from "../engine/stage/LayoutRecord.ts";
import { fetchPicture } from "./fetchLoosePictures.ts";

const picturesIn = ({ props, child = [] }: LayoutNode): string[] =>
  [props?.skin, props?.url].filter(Boolean).concat(child.flatMap(picturesIn)) as string[];

/** Fetches ahead what these layouts show, so that they open whole. Ends with the last picture, come or not. */
export async function fetchPicturesOf(...layouts: { readonly uiView?: LayoutNode }[]): Promise<void> {
  await Promise.all(layouts.flatMap(({ uiView }) => (uiView ? picturesIn(uiView) : [])).map(fetchPicture));
}
