import { fetchPicture } from "./fetchPicture.ts";
import { type Layout, picturesOf } from "./picturesOf.ts";

/** Fetches ahead what these layouts show, so that they open whole. Ends with the last picture, come or not. */
export async function fetchPicturesOf(...layouts: Layout[]): Promise<void> {
  await Promise.all(layouts.flatMap(picturesOf).map(fetchPicture));
}
