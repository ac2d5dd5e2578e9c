/*
 * Turns each view class found by the glob into an exhibit named after its path. Showing one
 * creates the view, puts it on the stage, fills its lists, sizes or places it, and adds three
 * buttons for each of its timelines.
 */
import { createView } from "../../src/engine/stage/createView.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import type { View } from "../../src/engine/stage/View.ts";
import type { Controls, Exhibit } from "./Exhibit.ts";
import { fillLists } from "./fillLists.ts";

const files = import.meta.glob<Record<string, new () => View>>("../../src/ui/{ani,item,view}/*UI.ts", { eager: true });

async function show(type: new () => View, controls: Controls): Promise<void> {
  const view = createView(type);
  view.visible = true;
  stage.addChild(view);
  fillLists(view);
  // On a stage 1600 wide, a view of 1334 is stretched to 1600, while one of 1700 keeps its width.
  // Narrower views keep their size and get the stage's middle as their position.
  if (view.width >= 1334) view.width = Math.max(view.width, stage.width);
  else [view.x, view.y] = [stage.width / 2, stage.height / 2];
  for (const [index, timeline] of view.timelines.entries()) {
    controls.button(`play ${index + 1}`, () => timeline.play(0, false));
    controls.button("loop", () => timeline.play());
    controls.button("back", () => timeline.gotoAndStop(0));
  }
}

export const layouts: Exhibit[] = Object.entries(files).map(([path, exports]) => ({
  name: path.replace(/.*\/ui\//, "layout/").replace(".ts", ""),
  show: (controls) => show(Object.values(exports)[0], controls),
}));
