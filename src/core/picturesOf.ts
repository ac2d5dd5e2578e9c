import { classRegistry } from "../engine/base/classRegistry.ts";
import type { LayoutNode } from "../engine/stage/LayoutRecord.ts";

export interface Layout {
  readonly uiView?: LayoutNode;
}

/** Layout of a node with `runtime`, if it has one. */
const nestedIn = ({ props }: LayoutNode) =>
  props?.runtime ? (classRegistry.get(props.runtime) as Layout | undefined) : undefined;

function picturesIn(node: LayoutNode): string[] {
  const { props, child = [] } = node;
  const own = [props?.skin, props?.url].filter((path) => typeof path === "string");
  return [...own, ...child.flatMap(picturesIn), ...child.flatMap((each) => picturesOf(nestedIn(each)))];
}

/** Addresses of all pictures in a layout and in nested layouts. */
export const picturesOf = (layout: Layout | undefined): string[] => (layout?.uiView ? picturesIn(layout.uiView) : []);
