import { figuresOf } from "../dev/camera/figuresOf.ts";
import { watchPictures } from "../dev/camera/watchPictures.ts";
import type { Figure } from "../scripts/bench.ts";

/** Seeds that were never used to tune the camera. */
const FIRST_SEED = 61_001;
const MATCHES = 6;
const THREADS = 2;

/** Visibility of the characters in the camera. `dev/watchCamera.ts` lists the worst moments. */
export async function run(): Promise<Figure[]> {
  const hiders = await watchPictures("hider", FIRST_SEED, MATCHES, THREADS);
  const catchers = await watchPictures("catcher", FIRST_SEED, MATCHES, THREADS);
  return [...figuresOf("hider", hiders), ...figuresOf("catcher", catchers)];
}
