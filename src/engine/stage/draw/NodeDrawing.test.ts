import type { Container, MeshGeometry, Sprite, Text } from "pixi.js";
import { expect, test, vi } from "vitest";
import { Blur } from "../Blur.ts";
import { Label } from "../Label.ts";
import { Node2D } from "../Node2D.ts";
import { Panel } from "../Panel.ts";
import { pictures } from "../pictures.ts";
import { Picture } from "../Picture.ts";
import { random } from "../../time/random.ts";

// The library asks for it while it is imported.
vi.stubGlobal("navigator", { userAgent: "" });
// Whether the graphics card is fit for blurs isn't asked here.
vi.stubGlobal("document", {
  createElement: () => ({
    getContext: (kind: string) =>
      kind === "2d" ? { measureText: (text: string) => ({ width: text.length * 5 }) } : null,
  }),
});
const { Mesh } = await import("pixi.js");
const { NodeDrawing } = await import("./NodeDrawing.ts");
const { staleDrawings } = await import("./staleDrawings.ts");

const image = { width: 20, height: 10 } as ImageBitmap;
for (const path of ["a", "b"]) pictures.addImage(path, image);

const pick = <T>(list: readonly T[]): T => list[Math.floor(random.next() * list.length)];
const number = () => Math.round(random.next() * 90) + 1;

const kinds = [Node2D, Node2D, Panel, Picture, Label];
const changes: ((node: Node2D, all: Node2D[]) => unknown)[] = [
  (node) =>
    (node[pick(["x", "y", "rotation", "skewX", "scaleX", "pivotY", "width", "height", "left", "centerY"] as const)] =
      number()),
  (node) => (node.visible = pick([true, true, false])),
  (node) => (node.alpha = random.next()),
  (node) => (node.filters = pick([[], [new Blur(2)]])),
  (node) => (node.bgColor = pick(["", "#ff0000"])),
  (node) => (node.blendMode = pick(["", "lighter"])),
  (node) => (node.renderType = pick(["", "", "mask", "hole"])),
  (node) => (node.zOrder = number()),
  (node) => node.graphics.fillSector(5, 5, 5, 0, number(), "#ffffff"),
  (node) => node.hasGraphics && node.graphics.clear(),
  (node) => node instanceof Panel && (node.scrollY = number()),
  (node) => node instanceof Picture && (node.skin = pick(["", "a", "b"])),
  (node) => node instanceof Picture && (node.sizeGrid = pick(["", "1,2,3,4"])),
  (node) => node instanceof Label && (node.text = pick(["", "some", "some more"])),
  (node) => node instanceof Label && (node.color = pick(["#000000", "#00ff00"])),
  (node) => node instanceof Label && (node.valign = pick(["top", "bottom"])),
  () => {
    pictures.release("b");
    pictures.addImage("b", image);
  },
  (node, all) => {
    const parent = pick(all);
    if (node.parent && !node.contains(parent)) parent.addChild(node);
  },
];

/** All that can be seen of it. */
function look(view: Container): unknown {
  if (!view.visible) return "hidden";
  const { texture, text } = view as Sprite & Text;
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
    children: children.map(look),
  };
}

function makeTree(): Node2D[] {
  const root = new Node2D();
  const nodes = [root];
  for (let i = 0; i < 20; i++) nodes.push(pick(nodes).addChild(new (pick(kinds))()));
  const pie = root.addChild(Object.assign(new Node2D(), { width: 10, height: 10, bgColor: "#0000ff" }));
  const cut = pie.addChild(Object.assign(new Node2D(), { renderType: "mask" }));
  cut.graphics.fillSector(5, 5, 5, 0, 90, "#ffffff");
  const panel = root.addChild(Object.assign(new Panel(), { width: 50, height: 20 }));
  const tall = panel.addChild(Object.assign(new Picture(), { skin: "b", height: 200 }));
  return [...nodes, pie, cut, panel, panel, tall];
}

test("what is drawn of the changes alone looks as if everything had been drawn anew", () => {
  random.seed(1);
  for (let tree = 0; tree < 150; tree++) {
    const nodes = makeTree();
    const drawing = NodeDrawing.of(nodes[0]);
    for (let i = 0; i < 20; i++) {
      for (let count = number() % 4; count >= 0; count--) pick(changes)(pick(nodes), nodes);
      drawing.update(staleDrawings.all);
      staleDrawings.all = false;
      const drawn = look(drawing.view);
      drawing.update(true);
      expect(drawn).toEqual(look(drawing.view));
    }
  }
});

test("a picture that came while its screen was hidden is seen once that shows", () => {
  const screen = new Node2D();
  const picture = screen.addChild(Object.assign(new Picture(), { skin: "late" }));
  const drawing = NodeDrawing.of(screen);
  drawing.update(true);
  screen.visible = false;
  pictures.addImage("late", image);
  drawing.update(true);
  screen.visible = true;
  drawing.update(false);
  expect(NodeDrawing.of(picture).view.children[0].visible).toBe(true);
});
