import type { Display } from "./engine/stage/draw/openDisplay.ts";
import { fetchBytes } from "./engine/device/fetchBytes.ts";
import type { WayIn } from "./script/wayIn/wayIn.ts";

let coming: Promise<WayIn> | undefined;

/** Names of the built files that hold the castle's script. While developing there are none. */
const files = JSON.parse(document.getElementById("castle-files")?.textContent ?? "[]") as string[];

async function open(display: Display): Promise<WayIn> {
  try {
    // A request that is never answered can be given up only here: every later import would wait for the same one.
    await Promise.all(files.map((file) => fetchBytes(`/${file}`)));
    return (await import("./openCastle.ts")).openCastle(display);
  } catch (error) {
    coming = undefined;
    throw error;
  }
}

/** Brings the castle's script, and opens it once. When that fails, the next call tries again. */
export const fetchCastle = (display: Display): Promise<WayIn> => (coming ??= open(display));
