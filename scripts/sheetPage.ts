import { fillLists } from "../dev/exhibits/fillLists.ts";
import { loadArt } from "../dev/exhibits/loadArt.ts";
import { loader } from "../src/engine/device/loader.ts";
import { createView } from "../src/engine/stage/createView.ts";
import { openDisplay } from "../src/engine/stage/draw/openDisplay.ts";
import type { LayoutRecord } from "../src/engine/stage/LayoutRecord.ts";
import type { Node2D } from "../src/engine/stage/Node2D.ts";
import { pictures } from "../src/engine/stage/pictures.ts";
import { stage } from "../src/engine/stage/stage.ts";
import { View } from "../src/engine/stage/View.ts";
import { ticks } from "../src/engine/time/ticks.ts";

/** Reduction of the layouts, and number of columns. */
let reduction = 3;
let columns = 4;
const CAPTION_HEIGHT = 20;
/** Largest magnification of small layouts. */
const MAX_ZOOM = 3;
/** Frames of an animation to show, as shares of its length. */
const MOMENTS = [0, 0.15, 0.3, 0.45, 0.6, 0.75, 0.9, 1];

type LayoutClass = (new () => View) & { readonly uiView: LayoutRecord };
const files = import.meta.glob<Record<string, LayoutClass>>("../src/ui/{ani,item,view}/*UI.ts", { eager: true });
const layouts = new Map(
  Object.entries(files).map(([path, exports]) => [path.replace(/.*\/ui\/|\.ts$/g, ""), Object.values(exports)[0]]),
);

const parent = document.querySelector<HTMLElement>("#stage")!;
const nextFrame = () => new Promise(requestAnimationFrame);

/** Loads all pictures, including those without an atlas. */
async function loadPictures(): Promise<void> {
  const loose = Object.keys(await loadArt()).filter((path) => !pictures.frame(path));
  await loader.load(loose.map((url) => ({ url, type: "image" })));
}

/** Members that a screen's script would show. */
const SHOWN_MEMBERS: Readonly<Record<string, readonly string[]>> = {
  "view/GameViewUI": [
    "rocker",
    "headIconContainer",
    "jewelBox",
    "bossHeadIcon",
    "btnBox",
    "install_btn",
    "sneak_box",
    "propBox",
    "imgTips",
  ],
  "view/GuideSelectRoleViewUI": ["contentBox"],
  "view/GuidePropViewUI": ["stepBoxA"],
};

/** Shows hidden nodes if all are hidden, except effects. */
function reveal(node: Node2D): void {
  const nodes = node.children.filter((child) => !(child instanceof View && child.timelines.length));
  if (!nodes.some((child) => child.visible)) for (const child of nodes) child.visible = true;
  for (const child of nodes) if (child.visible) reveal(child);
}

const DESIGN_WIDTH = 1334;
const MAX_WIDTH = 1800;

/** Effects positioned relative to the stage's corner; others are relative to its centre. */
const CORNER_ORIGIN = /CutTo|cg00|main_bg/;

/** Scales the content on narrow stages, as screens do. */
function shrinkBody(view: View): void {
  const { contentRoot, contentBox, contentView } = view as unknown as Partial<Record<string, Node2D>>;
  const body = contentRoot ?? contentBox ?? contentView;
  if (!body) return;
  const scale = Math.min(1, stage.width / DESIGN_WIDTH);
  body.scaleX = body.scaleY = scale;
  // The script of such a screen fits the width to the stage.
  if (body.width === MAX_WIDTH) Object.assign(body, { width: stage.width / scale, centerX: 0 });
}

function show(name: string): View {
  stage.removeChildren();
  const Layout = layouts.get(name)!;
  const view = createView(Layout);
  view.visible = true;
  stage.addChild(view);
  fillLists(view);
  for (const member of SHOWN_MEMBERS[name] ?? []) (view as unknown as Record<string, Node2D>)[member].visible = true;
  if (!view.timelines.some((timeline) => timeline.isPlaying)) reveal(view);
  const fills = (Layout.uiView.props?.width ?? 0) >= DESIGN_WIDTH;
  if (name.startsWith("ani/")) {
    if (!CORNER_ORIGIN.test(name)) [view.x, view.y] = [stage.width / 2, stage.height / 2];
  } else if (fills) {
    view.width = stage.width;
    shrinkBody(view);
  } else {
    const scale = Math.min(MAX_ZOOM, stage.width / view.width, (stage.height / view.height) * 0.8);
    view.scaleX = view.scaleY = Math.max(1, scale);
    [view.centerX, view.centerY] = [0, 0];
  }
  return view;
}

function snapshot(to: CanvasRenderingContext2D, index: number, caption: string): void {
  ticks.draw();
  const width = stage.width / reduction;
  const height = stage.height / reduction;
  const x = (index % columns) * (width + 4);
  const y = Math.floor(index / columns) * (height + CAPTION_HEIGHT + 4);
  to.fillStyle = "white";
  to.font = "14px sans-serif";
  to.fillText(caption, x + 2, y + 15);
  to.drawImage(parent.querySelector("canvas")!, x, y + CAPTION_HEIGHT, width, height);
}

function newSheet(count: number): CanvasRenderingContext2D {
  const canvas = document.createElement("canvas");
  canvas.width = Math.min(count, columns) * (stage.width / reduction + 4);
  canvas.height = Math.ceil(count / columns) * (stage.height / reduction + CAPTION_HEIGHT + 4);
  const context = canvas.getContext("2d")!;
  context.fillStyle = "#222";
  context.fillRect(0, 0, canvas.width, canvas.height);
  return context;
}

const sheetPage = {
  names: [...layouts.keys()],

  /** `large`: two columns instead of four. */
  async resize(width: number, height: number, large: boolean): Promise<void> {
    [reduction, columns] = large ? [1.5, 2] : [3, 4];
    parent.style.cssText = `width:${width}px;height:${height}px`;
    await nextFrame();
    await nextFrame();
  },

  /** Contact sheet of layouts as a data URL. */
  sheet(names: string[]): string {
    const context = newSheet(names.length);
    for (const [index, name] of names.entries()) {
      show(name);
      snapshot(context, index, name);
    }
    return context.canvas.toDataURL();
  },

  /** Contact sheet with a row for each animation as a data URL; empty without animations. */
  animations(name: string): string {
    const { timelines } = show(name);
    if (!timelines.length) return "";
    const context = newSheet(timelines.length * MOMENTS.length);
    for (const [row, timeline] of timelines.entries()) {
      for (const [index, moment] of MOMENTS.entries()) {
        const frame = Math.round(timeline.lastFrame * moment);
        timeline.gotoAndStop(frame);
        snapshot(context, row * MOMENTS.length + index, `${name} ${row + 1}: ${frame}`);
      }
    }
    return context.canvas.toDataURL();
  },
};
export type SheetPage = typeof sheetPage;

await Promise.all([loadPictures(), openDisplay({ parent })]);
stage.bgColor = "#3a3f4a";
window.sheetPage = sheetPage;
