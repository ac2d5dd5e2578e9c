/*
 * Offers two layers of drawing helpers. The lower one makes shapes: functions that draw nothing
 * until `Brush.fill` runs them on an empty layer, which then gets its material, outline and shadow
 * as one piece. The upper one takes a brush and paints finished parts by stacking such fills, with
 * some details drawn straight onto the picture's context. Later calls cover earlier ones, so the
 * order within each part matters.
 */
import type { Brush, Look, Shape } from "./Brush.ts";
import type { MaterialName } from "./materials.ts";

/** Shapes and decorations that many pictures share. */

/** Colour of outlines and shadows. */
export const DARK = "#07060b";
/**
 * Fixed pixel sizes, which don't grow with the part they surround. `wax` uses this look by
 * default.
 */
export const OUTLINE: Look = { outline: [DARK, 1.6], shadow: 2.5 };

export const box =
  (x: number, y: number, width: number, height: number, radius = 4): Shape =>
  (context) => {
    context.beginPath();
    context.roundRect(x, y, width, height, radius);
    context.fill();
  };

export const disc =
  (x: number, y: number, radius: number, hole = 0): Shape =>
  (context) => {
    context.beginPath();
    context.arc(x, y, radius, 0, Math.PI * 2);
    // The inner circle runs the opposite way, so the nonzero winding rule leaves it empty. In the
    // same direction it would be filled too.
    if (hole) context.arc(x, y, hole, 0, Math.PI * 2, true);
    context.fill();
  };

/** A polygon from its corners: x, y, x, y … */
export const polygon =
  (...places: readonly number[]): Shape =>
  (context) => {
    context.beginPath();
    // On an empty path the first `lineTo` only sets the starting point, so no `moveTo` is needed.
    for (let i = 0; i < places.length; i += 2) context.lineTo(places[i], places[i + 1]);
    context.closePath();
    context.fill();
  };

/** A line through points: x, y, x, y … */
export const stroke =
  (width: number, ...places: readonly number[]): Shape =>
  (context) => {
    context.lineWidth = width;
    context.lineCap = context.lineJoin = "round";
    context.strokeStyle = "white";
    context.beginPath();
    for (let i = 0; i < places.length; i += 2) context.lineTo(places[i], places[i + 1]);
    context.stroke();
  };

/**
 * Joins shapes into one that draws them in turn on the same context. Filled together they share a
 * layer, so an outline runs round their union and not round each of them.
 */
export const all =
  (...shapes: readonly Shape[]): Shape =>
  (context) => {
    for (const shape of shapes) shape(context);
  };

export function rivet(brush: Brush, x: number, y: number, radius: number, material: MaterialName = "iron"): void {
  brush.fill(material, disc(x, y, radius), { outline: [DARK, 0.8] });
}

/** A plate as large as the picture, with iron ends. */
export function plate(brush: Brush, material: MaterialName): void {
  const { width, height } = brush;
  const m = 3;
  // The ends grow with the plate up to 22 pixels: a height of 50 gives 18, and from about 61 the
  // limit applies.
  const end = Math.min(height * 0.36, 22);
  brush.fill(material, box(m + 4, m + 2, width - m * 2 - 8, height - m * 2 - 5, 5), { outline: [DARK, 1.5], shadow: 2 });
  brush.context.strokeStyle = "rgba(20, 8, 4, 0.35)";
  brush.context.lineWidth = 1.2;
  brush.context.strokeRect(m + end + 3, m + 7, width - (m + end + 3) * 2, height - m * 2 - 15);
  const top = m;
  const bottom = height - m - 1;
  const middle = (top + bottom) / 2;
  // One end piece, with its straight side at x and its point at half height. `side` is 1 to point
  // right and -1 to point left, which mirrors it.
  const cap = (x: number, side: number): Shape =>
    polygon(
      x,
      top,
      x + side * end * 0.75,
      top,
      x + side * end * 0.5,
      top + height * 0.2,
      x + side * end,
      middle,
      x + side * end * 0.5,
      bottom - height * 0.2,
      x + side * end * 0.75,
      bottom,
      x,
      bottom,
    );
  brush.fill("iron", all(cap(m, 1), cap(width - m, -1)), { outline: [DARK, 1.2] });
  for (const x of [m + end * 0.42, width - m - end * 0.42]) rivet(brush, x, middle, Math.max(1.6, height * 0.05), "paleGold");
}

/** Text on a plate, dark on bright metals and bright on other materials. */
export function caption(brush: Brush, text: string, material: MaterialName, x = brush.width / 2, size = brush.height * 0.46): void {
  const bright = material === "gold";
  // Text is centred on x, so moving it aside costs room twice. With a width of 300 and x at 170,
  // 210 pixels remain: the text ends at 275 at most, 25 from the edge.
  const room = brush.width - 50 - Math.abs(x - brush.width / 2) * 2;
  const look = { x, y: brush.height / 2 - 1, size, width: room };
  if (bright) {
    // The pale copy one pixel lower must come first: the dark text then covers all but a bright
    // lower rim, as if engraved.
    brush.text(text, "paleGold", { ...look, y: look.y + 1, opacity: 0.55 });
    brush.text(text, "ink", look);
  } else
    brush.text(text, material === "ash" ? "moon" : "paleGold", {
      ...look,
      outline: [DARK, 1.4],
      ...(material === "ash" && { opacity: 0.75 }),
    });
}

/** An iron ring, round a face if a material is given for one. */
export function ring(brush: Brush, x: number, y: number, radius: number, metal: MaterialName = "iron", face?: MaterialName): void {
  const thick = Math.max(3, radius * 0.12);
  if (face) {
    // The face reaches under the ring, so no gap shows between them. At radius 50 the ring is 6
    // thick and starts at 44, while the face ends at 46.4.
    brush.fill(face, disc(x, y, radius - thick * 0.6), { opacity: 0.94 });
    brush.context.save();
    brush.context.beginPath();
    brush.context.arc(x, y, radius - thick * 0.6, 0, Math.PI * 2);
    // Keeps the square fill below within the round face. The `restore` afterwards lifts the clip,
    // which would otherwise cut off the ring and later drawings.
    brush.context.clip();
    const shade = brush.context.createRadialGradient(x - radius * 0.2, y - radius * 0.3, radius * 0.2, x, y, radius);
    shade.addColorStop(0, "rgba(120, 120, 200, 0.16)");
    shade.addColorStop(0.55, "rgba(0, 0, 0, 0)");
    shade.addColorStop(1, "rgba(0, 0, 0, 0.7)");
    brush.context.fillStyle = shade;
    brush.context.fillRect(x - radius, y - radius, radius * 2, radius * 2);
    brush.context.restore();
  }
  brush.fill(metal, disc(x, y, radius - 1, radius - thick), { outline: [DARK, 1.2] });
  // Smaller rings get no rivets.
  if (radius < 36) return;
  for (let i = 0; i < 4; i += 1) {
    // The half step puts the rivets on the diagonals, at 45, 135, 225 and 315 degrees.
    const angle = ((i + 0.5) / 4) * Math.PI * 2;
    const reach = radius - 1 - thick / 2;
    rivet(brush, x + Math.cos(angle) * reach, y + Math.sin(angle) * reach, thick * 0.42, metal);
  }
}

/** A film strip, the symbol for short videos. */
export function film(brush: Brush, x: number, y: number, width: number, edge: MaterialName = "moon"): void {
  const height = width * 0.74;
  const [left, top] = [x - width / 2, y - height / 2];
  brush.fill(edge, box(left, top, width, height, width * 0.1), { outline: [DARK, 1] });
  // The dark screen and the four holes on each side are painted over the pale strip, not cut out
  // of it. They share one fill because they have the same material.
  const inner: Shape[] = [box(left + width * 0.2, top + height * 0.12, width * 0.6, height * 0.76, 1)];
  for (let i = 0; i < 4; i += 1) {
    for (const side of [0.06, 0.84]) inner.push(box(left + width * side, top + height * (0.1 + i * 0.22), width * 0.1, height * 0.13, 0.5));
  }
  brush.fill("darkIron", all(...inner));
  brush.fill("paleGold", polygon(x - width * 0.11, y - height * 0.22, x + width * 0.17, y, x - width * 0.11, y + height * 0.22));
}

/** A wax seal with an uneven rim. */
export function wax(brush: Brush, x: number, y: number, radius: number, material: MaterialName, look: Look = OUTLINE): void {
  brush.fill(
    material,
    (context) => {
      context.beginPath();
      for (let i = 0; i < 48; i += 1) {
        const angle = (i / 48) * Math.PI * 2;
        // Two waves keep the rim between 0.86 and 1 times the radius. x shifts one of them, so
        // seals side by side differ, yet a seal looks the same each time it is drawn.
        const reach = radius * (0.93 + Math.sin(angle * 3 + 1) * 0.035 + Math.sin(angle * 7 + x) * 0.035);
        context.lineTo(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach);
      }
      context.fill();
    },
    look,
  );
  brush.context.strokeStyle = "rgba(0, 0, 0, 0.28)";
  brush.context.lineWidth = Math.max(1, radius * 0.06);
  brush.context.beginPath();
  // At 0.72 of the radius, the pressed circle stays inside even the deepest dent of the rim.
  brush.context.arc(x, y, radius * 0.72, 0, Math.PI * 2);
  brush.context.stroke();
}

/** A line of light that fades out to both sides of (x, y). */
export function fadingLine(brush: Brush, x: number, y: number, width: number, height: number, colour: string): void {
  const shade = brush.context.createLinearGradient(x - width / 2, 0, x + width / 2, 0);
  // Appends an alpha of zero, so `colour` must have the form "#rrggbb". Keeping the same hue at
  // the ends lets the line fade without darkening.
  shade.addColorStop(0, `${colour}00`);
  shade.addColorStop(0.5, colour);
  shade.addColorStop(1, `${colour}00`);
  brush.context.fillStyle = shade;
  brush.context.fillRect(x - width / 2, y - height / 2, width, height);
}
