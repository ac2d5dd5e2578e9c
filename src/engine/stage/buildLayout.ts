/*
 * Turns a layout record into nodes, depth first: a node is created, gets its properties, then its
 * children. The same `members` and `byId` go down the whole recursion, so a node with a `var`
 * lands on the view however deep it sits, and the animations, created last, find their targets by
 * `compId`. Nested layouts build themselves inside `createNode`, with their own members and ids.
 */
import { classRegistry } from "../base/classRegistry.ts";
import { reportError } from "../base/reportError.ts";
import type { LayoutNode, LayoutRecord, NodeProps } from "./LayoutRecord.ts";
import { List } from "./List.ts";
import { Node2D } from "./Node2D.ts";
import { Timeline } from "./Timeline.ts";
import { View } from "./View.ts";
import { widgets } from "./widgets.ts";

type Members = Record<string, unknown>;

const reported = new Set<string>();

/** Builds the nodes, members and animations of a layout. */
export function buildLayout(view: View, record: LayoutRecord): void {
  const members = view as unknown as Members;
  const byId = new Map<number, Node2D>([[record.compId ?? 2, view]]);
  applyProps(view, record.props);
  buildChildren(view, record, members, byId);
  for (const animation of record.animations ?? []) {
    const timeline = new Timeline(animation, byId);
    members[animation.name] = timeline;
    view.timelines.push(timeline);
    if (animation.action) timeline.play(0, animation.action === 2);
  }
}

function buildChildren(parent: Node2D, record: LayoutNode, members: Members, byId: Map<number, Node2D>): void {
  for (const child of record.child ?? []) {
    if (child.props?.renderType === "render" && parent instanceof List) {
      // The template becomes neither a child nor a member. Each call builds it anew, so cells
      // share no nodes.
      parent.makeCell = () => buildCell(child);
      continue;
    }
    const node = buildNode(child, members, byId);
    parent.addChild(node);
    if (child.props?.var) members[child.props.var] = node;
  }
}

function buildNode(record: LayoutNode, members: Members, byId: Map<number, Node2D>): Node2D {
  const node = createNode(record);
  applyProps(node, record.props);
  if (record.compId !== undefined) byId.set(record.compId, node);
  buildChildren(node, record, members, byId);
  // Children with margins need the size, which depends on all children.
  if (record.child && !(node.hasOwnWidth && node.hasOwnHeight)) node.sizeChanged();
  return node;
}

/** Creates a cell of a list from its template. */
function buildCell(template: LayoutNode): Node2D {
  // With its own members and ids, a cell can't overwrite those of the view.
  return buildNode(template, {}, new Map());
}

function createNode({ type, props }: LayoutNode): Node2D {
  // Looked up while building, so a class registered after the layout was defined is still found.
  const Type = props?.runtime ? classRegistry.get(props.runtime) : widgets[type as keyof typeof widgets];
  if (!Type) {
    const name = props?.runtime ?? type;
    if (!reported.has(name)) reportError("layout", `unknown class ${name}`);
    reported.add(name);
    return new Node2D();
  }
  const node = new Type() as Node2D;
  // Its own record is applied here, before the outer properties, which therefore win.
  if (node instanceof View) node.create();
  return node;
}

function applyProps(node: Node2D, props: NodeProps = {}): void {
  for (const key in props) {
    if (key !== "var" && key !== "runtime") (node as unknown as Members)[key] = props[key as keyof NodeProps];
  }
}
