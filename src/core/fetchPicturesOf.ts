import { classRegistry } from "../engine/base/classRegistry.ts";
import type { LayoutNode } from "../engine/stage/LayoutRecord.ts";
import { fetchPicture } from "./fetchPicture.ts";

interface Layout {
  readonly uiView?: LayoutNode;
}

/** The layout that stands for this node, if it has one of its own. */
const nestedIn = ({ props }: LayoutNode) => (props?.runtime ? (classRegistry.get(props.runtime) as Layout | undefined)?.uiView : undefined);

function picturesIn(layout: LayoutNode | undefined): string[] {
  if (!layout) return [];
  const { props, child = [] } = layout;
  const own = [props?.skin, props?.url].filter((path) => typeof path === "string");
  return [...own, ...child.flatMap(picturesIn), ...child.flatMap((node) => picturesIn(nestedIn(node)))];
}

/** Fetches ahead what these layouts show, so that they open whole. Ends with the last picture, come or not. */
export async function fetchPicturesOf(...layouts: Layout[]): Promise<void> {
  await Promise.all(layouts.flatMap(({ uiView }) => picturesIn(uiView)).map(fetchPicture));
}
