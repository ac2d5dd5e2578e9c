/*
 * A layout's data: a tree of nodes and its animations. Each layout has a file of its own:
 *
 *   const record = {
 *     type: "View",
 *     compId: 2,
 *     props: { width: 128, height: 128 },
 *     child: [
 *       { type: "Image", props: { var: "icon", skin: "gameiii/game_attack.png", centerX: 0, y: 12 } },
 *       { type: "Image", compId: 7, props: { skin: "game/game_redPoint.png", anchorX: 0.5, anchorY: 0.5 } },
 *       { type: "DcBtn_ef", props: { var: "shine_ani", runtime: "ui.ani.DcBtn_efUI", visible: false } },
 *     ],
 *     animations: [
 *       {
 *         name: "ani1",
 *         frameRate: 30,
 *         action: 0,
 *         nodes: [
 *           {
 *             target: 7,
 *             keyframes: {
 *               alpha: [[0, 0], [10, 1, "linearNone"], [20, 0]],
 *               skin: [[0, "game/game_redPoint.png"], [12, "game/game_prohibit.png"]],
 *             },
 *           },
 *         ],
 *       },
 *     ],
 *   } as const satisfies LayoutRecord;
 *
 *   export const AttkBtnUI = defineLayout("ui.item.AttkBtnUI", View, record);
 *   export type AttkBtnUI = InstanceType<typeof AttkBtnUI>;
 *
 * - `compId` is needed by the root (always 2) and by animated nodes only.
 * - A key frame is [frame, value] or [frame, value, easing]. The easing applies until the next key frame: numbers ease
 *   out by default, "linearNone" is linear, "hold" jumps at the next key frame. Strings and booleans always jump. Every
 *   list starts at frame 0.
 * - `action`: 0 waits for a script, 1 plays once after building, 2 loops after building.
 * - A list's template is its child with `renderType: "render"`; the nodes in it have `name` instead of `var`.
 * - A layout imports the files of nested layouts, which registers them.
 *
 * `var` creates a typed member. The type of a node with `runtime` comes from `RuntimeClasses`, which the files of these
 * classes extend:
 *
 *   declare module "./LayoutRecord.ts" {
 *     interface RuntimeClasses {
 *       "ui.ani.DcBtn_efUI": DcBtn_efUI;
 *     }
 *   }
 */
import type { Circle } from "./Circle.ts";
import type { ContentNode } from "./ContentNode.ts";
import type { DigitStrip } from "./DigitStrip.ts";
import type { Label } from "./Label.ts";
import type { List } from "./List.ts";
import type { Node2D } from "./Node2D.ts";
import type { Panel } from "./Panel.ts";
import type { Picture } from "./Picture.ts";
import type { Polygon } from "./Polygon.ts";
import type { TabStack } from "./TabStack.ts";
import type { TextField } from "./TextField.ts";
import type { Timeline } from "./Timeline.ts";
import type { View } from "./View.ts";

/** Types of nodes in a record. */
export interface WidgetKinds {
  Box: Node2D;
  Sprite: Node2D;
  Image: Picture;
  Label: Label;
  Text: Label;
  TextInput: TextField;
  Panel: Panel;
  List: List;
  TabStack: TabStack;
  DigitStrip: DigitStrip;
  Polygon: Polygon;
  Circle: Circle;
  ContentNode: ContentNode;
  View: View;
}

/** Classes for `runtime`, by their registered names without ".ts". @public */
// oxlint-disable-next-line no-empty-interface, no-empty-object-type
export interface RuntimeClasses {}

type Colour = `#${string}`;

/** Lengths are in pixels. */
export interface NodeProps {
  /** Name of the layout's member for this node. */
  readonly var?: string;
  /** Name for `getChildByName`. */
  readonly name?: string;
  /** Registered name of the class to create instead of the widget. */
  readonly runtime?: string;

  readonly x?: number;
  readonly y?: number;
  readonly width?: number;
  readonly height?: number;
  readonly anchorX?: number;
  readonly anchorY?: number;
  readonly pivotX?: number;
  readonly pivotY?: number;
  readonly scaleX?: number;
  readonly scaleY?: number;
  readonly rotation?: number;
  readonly skewX?: number;
  readonly skewY?: number;
  readonly left?: number;
  readonly right?: number;
  readonly top?: number;
  readonly bottom?: number;
  readonly centerX?: number;
  readonly centerY?: number;
  readonly zOrder?: number;

  readonly alpha?: number;
  readonly visible?: boolean;
  readonly blendMode?: "lighter";
  readonly gray?: boolean;
  readonly disabled?: boolean;
  readonly bgColor?: Colour;
  readonly texture?: string;
  readonly renderType?: "mask" | "hole" | "render";
  readonly mouseEnabled?: boolean;
  readonly mouseThrough?: boolean;

  readonly skin?: string;
  readonly sizeGrid?: string;
  readonly stateNum?: number;

  readonly text?: string;
  readonly font?: string;
  readonly fontSize?: number;
  readonly color?: Colour;
  readonly bold?: boolean;
  readonly italic?: boolean;
  readonly underline?: boolean;
  readonly align?: "left" | "center" | "right";
  readonly valign?: "top" | "middle" | "bottom";
  readonly wordWrap?: boolean;
  readonly leading?: number;
  readonly stroke?: number;
  readonly strokeColor?: Colour;
  readonly overflow?: "visible" | "hidden" | "scroll";
  readonly padding?: string;
  readonly prompt?: string;
  readonly promptColor?: Colour;
  readonly maxChars?: number;
  readonly multiline?: boolean;

  readonly repeatX?: number;
  readonly repeatY?: number;
  readonly spaceX?: number;
  readonly spaceY?: number;
  readonly elasticEnabled?: boolean;
  readonly clipMarginX?: number;
  readonly vScrollBarSkin?: string;
  readonly hScrollBarSkin?: string;

  readonly selectedIndex?: number;
  readonly sheet?: string;
  readonly value?: string;
  readonly direction?: "horizontal" | "vertical";
  readonly points?: string;
  readonly lineWidth?: number;
  readonly lineColor?: Colour;
  readonly fillColor?: Colour;
  readonly radius?: number;
  readonly url?: string;
}

export interface LayoutNode {
  /** One of `WidgetKinds`, or the name of a nested layout. */
  readonly type: string;
  readonly compId?: number;
  readonly props?: NodeProps;
  readonly child?: readonly LayoutNode[];
}

type Easing = "linearNone" | "hold";
export type KeyFrame =
  | readonly [frame: number, value: number | string | boolean]
  | readonly [frame: number, value: number, easing: Easing];

/** Properties that key frames can change. */
type Animated = Exclude<keyof NodeProps, "var" | "runtime" | "renderType">;

export interface LayoutTrack {
  /** `compId` of the node */
  readonly target: number;
  readonly keyframes: { readonly [Key in Animated]?: readonly KeyFrame[] };
}

export interface LayoutAnimation {
  /** Name of the layout's member for this animation. */
  readonly name: string;
  /** Frames per second. */
  readonly frameRate: number;
  readonly action: 0 | 1 | 2;
  readonly nodes: readonly LayoutTrack[];
}

export interface LayoutRecord extends LayoutNode {
  readonly animations?: readonly LayoutAnimation[];
}

/** A node and all its descendants. */
type WithChildren<Node> =
  | Node
  | (Node extends { readonly child: readonly (infer Child)[] } ? WithChildren<Child> : never);

type Member = { readonly type: string; readonly props: { readonly var: string } };

type Widget<Node> = Node extends { readonly props: { readonly runtime: infer Name } }
  ? Name extends keyof RuntimeClasses
    ? RuntimeClasses[Name]
    : Name extends `${infer Path}.ts`
      ? Path extends keyof RuntimeClasses
        ? RuntimeClasses[Path]
        : View
      : View
  : Node extends { readonly type: keyof WidgetKinds }
    ? WidgetKinds[Node["type"]]
    : never;

type NodeMembers<Node> = Node extends { readonly child: readonly (infer Child)[] }
  ? { [Each in Extract<WithChildren<Child>, Member> as Each["props"]["var"]]: Widget<Each> }
  : unknown;

type TimelineMembers<Layout> = Layout extends { readonly animations: readonly (infer Each)[] }
  ? { [Name in (Each & LayoutAnimation)["name"]]: Timeline }
  : unknown;

/** Members that a layout adds to its base class: one for each `var` and animation. */
export type LayoutMembers<Layout> = NodeMembers<Layout> & TimelineMembers<Layout>;
