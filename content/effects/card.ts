import type { MeshBuilder, Point } from "../gltf/MeshBuilder.ts";
import { placed } from "../gltf/placed.ts";
import { shape } from "./EffectFile.ts";

export type Suit = "heart" | "spade";

const SUIT_COLOURS: Record<Suit, string> = { heart: "#a01224", spade: "#1c161c" };
const PAPER_COLOUR = "#e2d3b0";
/** Colour of the worn edges. */
const RIM_COLOUR = "#a98d62";

/** Outline of the right half of a heart of height 1, from its tip to its notch. */
const HEART = [
  [0, -0.5],
  [0.27, -0.2],
  [0.44, 0.06],
  [0.47, 0.28],
  [0.36, 0.46],
  [0.17, 0.47],
  [0, 0.3],
] as const;

/** Outline of the right half of a card with rounded corners, from below. */
const CARD_EDGE = [
  [0.17, -0.36],
  [0.23, -0.34],
  [0.25, -0.28],
  [0.25, 0.28],
  [0.23, 0.34],
  [0.17, 0.36],
] as const;

type Half = readonly (readonly [x: number, y: number])[];

/** Fills a half outline and its reflection, facing +z. */
function fillOutline(mesh: MeshBuilder, half: Half, centre: string, rim: string): void {
  const outline = [...half, ...half.filter(([x]) => x > 0).map(([x, y]) => [-x, y] as const).toReversed()];
  const towards: Point = [0, 0, 1];
  const middle = mesh.colour(centre).vertex([0, 0, 0], towards);
  mesh.colour(rim);
  const corners = outline.map(([x, y]) => mesh.vertex([x, y, 0], towards));
  corners.forEach((corner, i) => mesh.triangle(middle, corner, corners[(i + 1) % corners.length]));
}

/** The symbol of a suit, of height 1, facing +z. */
function pip(mesh: MeshBuilder, suit: Suit): void {
  const ink = SUIT_COLOURS[suit];
  if (suit === "heart") return fillOutline(mesh, HEART, ink, ink);
  mesh.within(placed([0, 0.06, 0], [0, 0, 180], 0.88), (it) => fillOutline(it, HEART, ink, ink));
  mesh.face([-0.2, -0.5, 0], [0.2, -0.5, 0], [0, 0, 0]);
}

function onBothSides(mesh: MeshBuilder, add: (side: MeshBuilder) => void): MeshBuilder {
  for (const turn of [0, 180]) mesh.within(placed([0, 0, 0], [0, turn, 0]), add);
  return mesh;
}

/** A playing card of 0.72 m height with two equal sides. */
export const card = (suit: Suit): MeshBuilder => addCard(shape(), suit);

export const addCard = (mesh: MeshBuilder, suit: Suit): MeshBuilder =>
  onBothSides(mesh, (side) => {
    side.within(placed([0, 0, 0.004]), (it) => fillOutline(it, CARD_EDGE, PAPER_COLOUR, RIM_COLOUR));
    side.within(placed([0, 0, 0.008], [0, 0, 0], 0.34), (it) => pip(it, suit));
    for (const end of [0, 180])
      side.within(placed([0, 0, 0.008], [0, 0, end]), (it) => it.within(placed([-0.175, 0.27, 0], [0, 0, 0], 0.1), (corner) => pip(corner, suit)));
  });
