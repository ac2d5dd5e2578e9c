import { figuresOf } from "../dev/camera/figuresOf.ts";
import { watchPictures } from "../dev/camera/watchPictures.ts";
import type { Figure } from "../scripts/bench.ts";

/** Nobody may have tuned the camera with these matches. */
const FIRST = 61001;
const MATCHES = 6;
const THREADS = 2;

/** What players see of themselves and of each other. `dev/watchCamera.ts` lists the worst moments. */
export async function run(): Promise<Figure[]> {
  const hiders = await watchPictures("hider", FIRST, MATCHES, THREADS);
  const catchers = await watchPictures("catcher", FIRST, MATCHES, THREADS);
  return [...figuresOf("hider", hiders), ...figuresOf("catcher", catchers)];
}
