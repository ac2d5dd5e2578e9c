import { fetchPicture } from "./fetchPicture.ts";
import { type Layout, picturesOf } from "./picturesOf.ts";

/** Preloads all pictures of layouts. Resolves in any case. */
export async function fetchPicturesOf(...layouts: Layout[]): Promise<void> {
  await Promise.all(layouts.flatMap(picturesOf).map(fetchPicture));
}
