import { createCanvas } from "@napi-rs/canvas";
import { Ray } from "three";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { Match } from "../../src/world/Match.ts";
import { DrawnCastle, type Seen } from "./DrawnCastle.ts";
import { limbsOf } from "./limbsOf.ts";

const [WIDTH, HEIGHT] = [230, 106];
/** Greatest visible distance, in metres. */
const FAR = 40;
/** Radius of a body above and below the hips, in metres. */
const OUTLINE = [0.2, 0.13];
const COLOURS = { player: [0.2, 1, 0.3], hunter: [1, 0.2, 0.2], hider: [0.3, 0.5, 1] } as const;

const near = new Vector3();

/** Draws the player's picture in flat colours, without a browser. Each room has its colour; frames are yellow, furniture is brown, and characters are rods. */
export class SketchBook {
  private readonly castle: DrawnCastle;

  constructor(private readonly match: Match) {
    this.castle = new DrawnCastle(match);
  }

  /** The present picture, as a PNG file. */
  draw(): Buffer {
    const { camera } = this.match.mapMgr;
    const { forward, right, up, position } = camera.transform;
    const half = Math.tan((camera.fieldOfView * Math.PI) / 360);
    const canvas = createCanvas(WIDTH, HEIGHT);
    const pen = canvas.getContext("2d");
    const pixels = pen.createImageData(WIDTH, HEIGHT);
    const rods = this.rods();
    const look = this.castle.lookFrom(position, FAR);
    const ray = new Ray(position);
    for (let i = 0; i < WIDTH * HEIGHT; i++) {
      const x = (((i % WIDTH) + 0.5) * 2 - WIDTH) / HEIGHT;
      const y = 1 - ((Math.floor(i / WIDTH) + 0.5) * 2) / HEIGHT;
      ray.direction
        .copy(forward)
        .addScaledVector(right, x * half)
        .addScaledVector(up, y * half)
        .normalize();
      const people = rods.flatMap(({ from, to, radius, colour }): Seen[] => {
        const isMet = ray.distanceSqToSegment(from, to, near) < radius ** 2;
        return isMet ? [{ distance: near.distanceTo(position), colour, opacity: 1 }] : [];
      });
      pixels.data.set(mix([...look(ray), ...people]), i * 4);
    }
    pen.putImageData(pixels, 0, 0);
    return canvas.toBuffer("image/png");
  }

  private rods(): { from: Vector3; to: Vector3; radius: number; colour: readonly number[] }[] {
    const { allEntities, roleEntity, monsterCampEntities } = this.match;
    const present = allEntities.filter(({ sp, stateSystem }) => sp?.active && !stateSystem.isOut);
    return present.flatMap((entity) => {
      const { spine } = limbsOf(entity);
      const colour =
        COLOURS[entity === roleEntity ? "player" : monsterCampEntities.includes(entity) ? "hunter" : "hider"];
      return OUTLINE.map((radius, i) => ({ from: spine[i], to: spine[i + 1], radius, colour }));
    });
  }
}

/** Mixes the colours along a ray. Answers red, green, blue and opacity, up to 255. */
function mix(seen: Seen[]): number[] {
  const sum = [0, 0, 0];
  let left = 255;
  for (const { colour, opacity } of seen.sort((a, b) => a.distance - b.distance)) {
    colour.forEach((part, i) => (sum[i] += left * opacity * part));
    left *= 1 - opacity;
  }
  return [...sum, 255];
}
