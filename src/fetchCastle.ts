import type { Display } from "./engine/stage/draw/openDisplay.ts";
import type { WayIn } from "./script/wayIn/wayIn.ts";

let coming: Promise<WayIn> | undefined;

async function open(display: Display): Promise<WayIn> {
  try {
    return (await import("./openCastle.ts")).openCastle(display);
  } catch (error) {
    coming = undefined;
    throw error;
  }
}

/** Brings the castle's script, and opens it once. When that fails, the next call tries again. */
export const fetchCastle = (display: Display): Promise<WayIn> => (coming ??= open(display));
