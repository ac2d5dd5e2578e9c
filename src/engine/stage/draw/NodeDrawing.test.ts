/*
 * Checks that drawing only what changed looks the same as drawing everything. Random trees get
 * random changes; after each round, the appearance from a normal update is compared with the one
 * from a full update of the same drawing. The last test covers a picture that arrives while its
 * screen is hidden. Both need no graphics, as they compare properties of the display objects
 * instead of pixels.
 */
import type { Container, MeshGeometry, Sprite, Text } from "pixi.js";
import { expect, test, vi } from "vitest";
import { Blur } from "../Blur.ts";
import { Label } from "../Label.ts";
import { Node2D } from "../Node2D.ts";
import { Panel } from "../Panel.ts";
import { pictures } from "../pictures.ts";
import { Picture } from "../Picture.ts";
import { random } from "../../time/random.ts";

// Required by the library on import.
vi.stubGlobal("navigator", { userAgent: "" });
// Text measures 5 per character, and contexts other than "2d" are unavailable.
vi.stubGlobal("document", {
  createElement: () => ({
    getContext: (kind: string) =>
      kind === "2d" ? { measureText: (text: string) => ({ width: text.length * 5 }) } : null,
  }),
});
/**
 * Static imports would run before the stubs above, so these modules are loaded here.
 */
const { Mesh } = await import("pixi.js");
const { NodeDrawing } = await import("./NodeDrawing.ts");
const { dirtyDrawings } = await import("./dirtyDrawings.ts");

const image = { width: 20, height: 10 } as ImageBitmap;
for (const path of ["a", "b"]) pictures.addImage(path, image);

const pick = <T>(list: readonly T[]): T => list[Math.floor(random.next() * list.length)];
/**
 * A whole number from 1 to 91, never 0.
 */
const randomNumber = () => Math.round(random.next() * 90) + 1;

/**
 * `Node2D` is listed twice to be picked twice as often.
 */
const kinds = [Node2D, Node2D, Panel, Picture, Label];
/**
 * Each entry makes one random change, or none if it doesn't suit the kind of node.
 */
const changes: ((node: Node2D, all: Node2D[]) => unknown)[] = [
  (node) =>
    (node[pick(["x", "y", "rotation", "skewX", "scaleX", "pivotY", "width", "height", "left", "centerY"] as const)] =
      randomNumber()),
  (node) => (node.visible = pick([true, true, false])),
  (node) => (node.alpha = random.next()),
  (node) => (node.filters = pick([[], [new Blur(2)]])),
  (node) => (node.bgColor = pick(["", "#ff0000"])),
  (node) => (node.blendMode = pick(["", "lighter"])),
  (node) => (node.renderType = pick(["", "", "mask", "hole"])),
  (node) => (node.zOrder = randomNumber()),
  (node) => node.graphics.fillSector(5, 5, 5, 0, randomNumber(), "#ffffff"),
  (node) => node.hasGraphics && node.graphics.clear(),
  (node) => node instanceof Panel && (node.scrollY = randomNumber()),
  (node) => node instanceof Picture && (node.skin = pick(["", "a", "b"])),
  (node) => node instanceof Picture && (node.sizeGrid = pick(["", "1,2,3,4"])),
  (node) => node instanceof Label && (node.text = pick(["", "some", "some more"])),
  (node) => node instanceof Label && (node.color = pick(["#000000", "#00ff00"])),
  (node) => node instanceof Label && (node.valign = pick(["top", "bottom"])),
  () => {
    // Replaces the picture under the same path, so nodes that show it must notice although their
    // `skin` is unchanged.
    pictures.release("b");
    pictures.addImage("b", image);
  },
  (node, all) => {
    const parent = pick(all);
    // The root has no parent and stays where it is, since the drawing starts from it. A node also
    // can't move below its own descendants, which would create a cycle.
    if (node.parent && !node.contains(parent)) parent.addChild(node);
  },
];

/** Everything visible of a drawing. */
function appearanceOf(view: Container): unknown {
  // What is below a hidden view doesn't count, so it may be outdated there.
  if (!view.visible) return "hidden";
  const { texture, text } = view as Sprite & Text;
  // Copied, because a later update may change the same positions in place.
  const corners = view instanceof Mesh && [...(view.geometry as MeshGeometry).positions];
  const shapes = "context" in view && (view.context as { instructions: unknown[] }).instructions.length;
  const { x, y, pivot, scale, rotation, skew, alpha, blendMode, tint, mask, filters, children } = view;
  const place = [x, y, pivot.x, pivot.y, scale.x, scale.y, rotation, skew.x];
  return {
    place,
    alpha,
    blendMode,
    tint,
    isMasked: mask !== null,
    filters: filters?.length,
    picture: texture?.uid,
    text,
    shapes,
    corners,
    children: children.map(appearanceOf),
  };
}

function makeTree(): Node2D[] {
  const root = new Node2D();
  const nodes = [root];
  // The parent is any node made so far, so depth and number of children vary.
  for (let i = 0; i < 20; i++) nodes.push(pick(nodes).addChild(new (pick(kinds))()));
  // A background cut to a sector by its mask, a combination that random changes would rarely
  // produce.
  const pie = root.addChild(Object.assign(new Node2D(), { width: 10, height: 10, bgColor: "#0000ff" }));
  const cut = pie.addChild(Object.assign(new Node2D(), { renderType: "mask" }));
  cut.graphics.fillSector(5, 5, 5, 0, 90, "#ffffff");
  // The picture is 200 high in a panel of 20, so there is something to clip and scroll.
  const panel = root.addChild(Object.assign(new Panel(), { width: 50, height: 20 }));
  const tall = panel.addChild(Object.assign(new Picture(), { skin: "b", height: 200 }));
  // The panel is listed twice to be changed more often.
  return [...nodes, pie, cut, panel, panel, tall];
}

test("updating only changes gives the same picture as drawing everything again", () => {
  // The fixed seed makes a failure repeatable.
  random.seed(1);
  for (let tree = 0; tree < 150; tree++) {
    const nodes = makeTree();
    const drawing = NodeDrawing.of(nodes[0]);
    for (let i = 0; i < 20; i++) {
      // Makes one to four changes: 7 % 4 = 3 counts down to 0, which is four.
      for (let count = randomNumber() % 4; count >= 0; count--) pick(changes)(pick(nodes), nodes);
      drawing.update(dirtyDrawings.all);
      // The request for a full update has been met and must not carry over into the next round.
      dirtyDrawings.all = false;
      // Must be recorded before the full update, which changes the same view.
      const drawn = appearanceOf(drawing.view);
      drawing.update(true);
      expect(drawn).toEqual(appearanceOf(drawing.view));
    }
  }
});

test("a picture that was loaded while its screen was hidden is drawn when the screen is shown", () => {
  const screen = new Node2D();
  const picture = screen.addChild(Object.assign(new Picture(), { skin: "late" }));
  const drawing = NodeDrawing.of(screen);
  drawing.update(true);
  screen.visible = false;
  pictures.addImage("late", image);
  // This full update happens while the screen is hidden, so it can't be relied on to draw the
  // picture.
  drawing.update(true);
  screen.visible = true;
  // Not a full update: showing the screen must be enough to bring the picture up to date.
  drawing.update(false);
  expect(NodeDrawing.of(picture).view.children[0].visible).toBe(true);
});
