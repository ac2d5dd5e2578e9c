import type { Lamp, Shot } from "../../people/portraits/Studio.ts";
import type { PhotographCache } from "./PhotographCache.ts";
import type { Sitter } from "./sitters.ts";

/** Lighting of the hiders: a candle at the upper left, the moon behind, and faint fill light. */
const CANDLELIGHT: readonly Lamp[] = [
  { colour: "#ffb672", power: 7, from: [-0.8, 0.7, 0.9], size: 0.25 },
  { colour: "#8a78ff", power: 16, from: [1, 0.35, -0.55], size: 0.25 },
  { colour: "#9aa0d8", power: 2, from: [0, 0.6, 0.8], size: 1 },
];
/** Lighting of the hunters: the same candlelight with embers at the feet. */
const EMBERS: readonly Lamp[] = [...CANDLELIGHT, { colour: "#ff5a2a", power: 2.6, from: [0.5, -0.8, 0.7], size: 0.3 }];

/** Light from the front for small pictures, which shows faces below brims of hats. */
const FRONT_LIGHT: Lamp = { colour: "#ffe0c0", power: 2.6, from: [-0.2, -0.1, 1], size: 0.4 };

/** Pose of the hunters at the meeting before a match: clip and seconds into it. */
const SCREAM_POSE = ["scare", 1.6] as const;

export type Cut = "face" | "knees" | "whole" | "menace" | "prize";

/** Size of each photograph: twice its size in the picture. */
const PHOTO_SIZES: Record<Cut, readonly [number, number]> = {
  face: [256, 256],
  knees: [600, 872],
  whole: [528, 936],
  menace: [642, 872],
  prize: [600, 1360],
};

export async function photograph(
  album: PhotographCache,
  { id, pose = ["stand", 0], turn = 16, face = [0.235, 0.02] }: Sitter,
  cut: Cut,
): Promise<Buffer> {
  const [clip, time] = cut === "menace" ? SCREAM_POSE : pose;
  const catches = id >= 2000 && id < 5000;
  const model = `r_${id}_1`;
  const [width, height] = PHOTO_SIZES[cut];
  const { head, low, high, wide } = await album.measure(model, clip, time);
  const eyes = head[1];
  const [sin, cos] = [Math.sin((turn * Math.PI) / 180), Math.cos((turn * Math.PI) / 180)];
  const [middle, depth] = [head[0] * cos + head[2] * sin, head[2] * cos - head[0] * sin];
  const tall = high - low;
  /** Least height of the photograph in metres at which the arms fit in. */
  const room = (wide * height) / width;
  const frames: Record<Cut, Shot["frame"]> = {
    face: { low: eyes + face[1] - face[0], high: eyes + face[1] + face[0], middle, depth },
    knees: { low: high + tall * 0.06 - Math.max(tall * 0.8, room * 0.96), high: high + tall * 0.06, middle: middle / 2 },
    whole: { low: (low + high - Math.max(tall * 1.14, room)) / 2, high: (low + high + Math.max(tall * 1.14, room)) / 2 },
    prize: { low: low + tall * 0.06, high: high + tall * 0.04, middle: middle / 2 },
    menace: { low: eyes - tall * 0.34, high: eyes + tall * 0.26, middle, depth },
  };
  return album.shoot({
    width,
    height,
    frame: frames[cut],
    models: [{ model, clip, time, turn }],
    pitch: catches ? -8 : 2,
    lamps: [...(catches ? EMBERS : CANDLELIGHT), ...(cut === "face" ? [FRONT_LIGHT] : [])],
  });
}
