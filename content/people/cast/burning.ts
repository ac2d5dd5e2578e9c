import type { Brush, Paint } from "../body/Skin.ts";

export type EyeColours = readonly [core: string, glow: string, rim: string];

/** A glowing eye deep in its socket, as hunters have it. */
export function burningEye(brush: Brush, x: number, y: number, radius: number, colours: EyeColours): void {
  const area = [x - radius * 2.6, y - radius * 2.6, radius * 5.2, radius * 5.2] as const;
  const hollow = brush.createRadialGradient(x, y, radius * 0.5, x, y, radius * 2.1);
  hollow.addColorStop(0, "rgba(8,2,6,0.95)");
  hollow.addColorStop(1, "rgba(8,2,6,0)");
  brush.fillStyle = hollow;
  brush.fillRect(...area);
  const glimmer = brush.createRadialGradient(x, y, radius * 0.8, x, y, radius * 2.5);
  glimmer.addColorStop(0, colours[2]);
  glimmer.addColorStop(1, "rgba(0,0,0,0)");
  brush.save();
  brush.globalCompositeOperation = "lighter";
  brush.fillStyle = glimmer;
  brush.fillRect(...area);
  brush.restore();
  const glow = brush.createRadialGradient(x, y, 0, x, y, radius);
  glow.addColorStop(0, colours[0]);
  glow.addColorStop(0.5, colours[1]);
  glow.addColorStop(1, colours[2]);
  brush.fillStyle = glow;
  brush.beginPath();
  brush.arc(x, y, radius, 0, Math.PI * 2);
  brush.fill();
}

export interface Glare {
  /** Distance of each eye from the middle of the face, as a share of the picture's width. */
  apart: number;
  /** Half width of an eye, as a share of the picture's width. */
  wide: number;
  /** Distance of the eyes from the crown, as a share of the picture's height. */
  at: number;
  /** Angle by which the outer corners are raised, in degrees. */
  tilt?: number;
  colours: EyeColours;
}

/** Glowing, narrowed eyes in dark sockets, with black pupils. */
export const glare =
  ({ apart, wide, at, tilt = 18, colours: [core, glow, rim] }: Glare): Paint =>
  (brush, width, height) => {
    const half = width * wide;
    for (const side of [-1, 1]) {
      brush.save();
      brush.translate(width * (0.5 + side * apart), height * at);
      brush.rotate((-side * tilt * Math.PI) / 180);
      const slit = (grow: number, colour: string | CanvasGradient): void => {
        brush.fillStyle = colour;
        brush.beginPath();
        brush.moveTo(-half * grow, 0);
        brush.quadraticCurveTo(0, -half * 0.72 * grow, half * grow, 0);
        brush.quadraticCurveTo(0, half * 0.95 * grow, -half * grow, 0);
        brush.fill();
      };
      slit(1.5, "#0a0206");
      const fire = brush.createRadialGradient(0, 0, half * 0.1, 0, 0, half);
      for (const [stop, colour] of [[0, core], [0.3, core], [0.6, glow], [1, rim]] as const) fire.addColorStop(stop, colour);
      slit(1, fire);
      brush.fillStyle = "#0a0206";
      brush.beginPath();
      brush.ellipse(0, half * 0.05, half * 0.12, half * 0.3, 0, 0, Math.PI * 2);
      brush.fill();
      brush.restore();
    }
  };

/** A dark, wet eyeball with a glowing iris. */
export const burningIris =
  (colours: EyeColours, { radius = 0.25, slit = false } = {}): Paint =>
  (brush, width, height) => {
    brush.fillStyle = "#10040a";
    brush.fillRect(0, 0, width, height);
    const [x, y, size] = [width / 2, height / 2, width * radius];
    const fire = brush.createRadialGradient(x, y, size * 0.2, x, y, size);
    const [core, glow, rim] = colours;
    for (const [at, colour] of [[0, core], [0.3, core], [0.55, glow], [0.85, glow], [1, rim]] as const) fire.addColorStop(at, colour);
    brush.fillStyle = fire;
    brush.beginPath();
    brush.arc(x, y, size, 0, Math.PI * 2);
    brush.fill();
    brush.fillStyle = "#080204";
    brush.beginPath();
    brush.ellipse(x, y, size * (slit ? 0.17 : 0.34), size * (slit ? 0.86 : 0.34), 0, 0, Math.PI * 2);
    brush.fill();
  };

export interface BurningEyes {
  /** Distance of each eye from the middle of the face, as a share of its width. */
  apart: number;
  /** Distance from the crown, as a share of the height. */
  at: number;
  /** Radius as a share of the width. */
  radius: number;
  colours: EyeColours;
  /** With a vertical slit as pupil. */
  slit?: boolean;
}

export const burningEyes =
  ({ apart, at, radius, colours, slit = false }: BurningEyes): Paint =>
  (brush, width, height) => {
    for (const side of [-1, 1]) {
      const [x, y, size] = [width * (0.5 + side * apart), height * at, width * radius];
      burningEye(brush, x, y, size, colours);
      if (!slit) continue;
      brush.fillStyle = "#14060a";
      brush.beginPath();
      brush.ellipse(x, y, size * 0.16, size * 0.8, 0, 0, Math.PI * 2);
      brush.fill();
    }
  };

/** Darkens the edges of a mask. */
export function sunken(brush: Brush, width: number, height: number, strength = 0.7): void {
  const shade = brush.createRadialGradient(width / 2, height * 0.45, width * 0.15, width / 2, height * 0.5, width * 0.75);
  shade.addColorStop(0, "rgba(16,6,14,0)");
  shade.addColorStop(1, `rgba(16,6,14,${strength})`);
  brush.fillStyle = shade;
  brush.fillRect(-4, -4, width + 8, height + 8);
}

/** A mouth from ear to ear with long teeth. Heights are shares. */
export function grin(
  brush: Brush,
  width: number,
  height: number,
  look: { at: number; deep: number; wide?: number; teeth?: number; colour?: string; inside?: string },
): void {
  const { at, deep, wide = 0.4, teeth = 9, colour = "#efe4c4", inside = "#1c0408" } = look;
  const upper = (t: number): number => height * (at + deep * 0.55 * 4 * t * (1 - t));
  const lower = (t: number): number => height * (at + deep * 1.35 * 4 * t * (1 - t));
  const x = (t: number): number => width * (0.5 - wide + 2 * wide * t);
  brush.fillStyle = inside;
  brush.beginPath();
  brush.moveTo(x(0), upper(0));
  for (let i = 1; i <= 20; i += 1) brush.lineTo(x(i / 20), upper(i / 20));
  for (let i = 20; i >= 0; i -= 1) brush.lineTo(x(i / 20), lower(i / 20));
  brush.fill();
  brush.fillStyle = colour;
  for (let i = 0; i < teeth; i += 1) {
    const [a, b] = [(i + 0.06) / teeth, (i + 0.94) / teeth];
    const middle = (a + b) / 2;
    const gap = lower(middle) - upper(middle);
    brush.beginPath();
    brush.moveTo(x(a), upper(a));
    brush.lineTo(x(b), upper(b));
    brush.lineTo(x(middle), upper(middle) + gap * 0.62);
    brush.fill();
    brush.beginPath();
    brush.moveTo(x(a), lower(a));
    brush.lineTo(x(b), lower(b));
    brush.lineTo(x(middle + 0.3 / teeth), lower(middle) - gap * 0.5);
    brush.fill();
  }
}
