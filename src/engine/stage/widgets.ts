import { Circle } from "./Circle.ts";
import { ContentNode } from "./ContentNode.ts";
import { DigitStrip } from "./DigitStrip.ts";
import { Label } from "./Label.ts";
import type { WidgetKinds } from "./LayoutRecord.ts";
import { List } from "./List.ts";
import { Node2D } from "./Node2D.ts";
import { Panel } from "./Panel.ts";
import { Picture } from "./Picture.ts";
import { Polygon } from "./Polygon.ts";
import { TabStack } from "./TabStack.ts";
import { TextField } from "./TextField.ts";
import { View } from "./View.ts";

/** Classes of the widgets in layouts. */
export const widgets: { readonly [Kind in keyof WidgetKinds]: new () => WidgetKinds[Kind] } = {
  Box: Node2D,
  Sprite: Node2D,
  Image: Picture,
  Label,
  Text: Label,
  TextInput: TextField,
  Panel,
  List,
  TabStack,
  DigitStrip,
  Polygon,
  Circle,
  ContentNode,
  View,
};
