import { type Canvas, createCanvas, loadImage } from "@napi-rs/canvas";
import type { Studio } from "../../people/portraits/Studio.ts";
import type { Brush, Look } from "../kit/Brush.ts";

export interface Pose {
  clip?: string;
  /** Seconds into the clip. */
  time?: number;
  /** Degrees to the left. */
  turn?: number;
}

/** What part of a figure a portrait shows. */
export type Cut = "face" | "knees" | "whole";

const FINE = 3;

function frameOf(cut: Cut, { head, low, high, wide }: { head: readonly number[]; low: number; high: number; wide: number }, ratio: number, hider: boolean): { low: number; high: number } {
  if (cut === "face") {
    // High hats are cut off; the heads of monsters differ in size.
    const reach = Math.min(hider ? 0.29 : 0.44, Math.max(0.25, (high - head[1]) * 0.8));
    return { low: head[1] - reach, high: head[1] + reach * 0.94 };
  }
  const tall = cut === "whole" ? (high - low) * 1.05 : (high - low) * 0.78;
  const needed = Math.max(tall, wide * ratio * (cut === "whole" ? 1.04 : 0.86));
  const top = high + (high - low) * 0.025 + (needed - tall) * 0.4;
  return { low: top - needed, high: top };
}

/** A figure of the game on a clear ground, with light from the upper left and violet shadows. */
export async function portrait(studio: Studio, model: string, cut: Cut, width: number, height: number, { clip = "stand", time = 0.4, turn = 16 }: Pose = {}): Promise<Canvas> {
  const measures = await studio.measure(model, clip, time);
  const frame = { ...frameOf(cut, measures, height / width, model.startsWith("r_1")), depth: cut === "face" ? measures.head[2] : 0 };
  const photo = await loadImage(await studio.shoot({ width: width * FINE, height: height * FINE, models: [{ model, clip, time, turn }], frame, pitch: cut === "whole" ? 3 : 0, power: 1.12 }));
  const canvas = createCanvas(width * 2, height * 2);
  const context = canvas.getContext("2d");
  context.imageSmoothingQuality = "high";
  context.drawImage(photo, 0, 0, width * 2, height * 2);
  context.globalCompositeOperation = "source-atop";
  const light = context.createLinearGradient(0, 0, width * 2, height * 2);
  for (const [stop, colour] of [[0, "rgba(255, 226, 170, 0.2)"], [0.45, "rgba(255, 226, 170, 0)"], [0.6, "rgba(24, 10, 54, 0)"], [1, "rgba(24, 10, 54, 0.62)"]] as const) light.addColorStop(stop, colour);
  context.fillStyle = light;
  context.fillRect(0, 0, width * 2, height * 2);
  return canvas;
}

/** Lays a portrait onto a picture of its own size. */
export function hang(brush: Brush, canvas: Canvas, look: Look = { outline: ["#0a0712", 1.2] }): void {
  brush.lay(canvas, look);
}
