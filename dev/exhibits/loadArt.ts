import { AtlasPath } from "../../src/core/AtlasPath.ts";
import { loader } from "../../src/engine/device/loader.ts";
import { loadFont } from "../../src/engine/stage/draw/loadFont.ts";
import { pictures } from "../../src/engine/stage/pictures.ts";
import { readPictures } from "../../src/engine/stage/readPictures.ts";

export type PictureSizes = Record<string, [width: number, height: number]>;

/** Loads the font, the atlases and the sizes of all pictures, for pages that show parts of the game. */
export async function loadArt(): Promise<PictureSizes> {
  // Such pages aren't served from the site's root.
  loader.formatUrl = (url) => `/${url}`;
  readPictures();
  const atlases = Object.values(AtlasPath).map((url) => ({ url, type: "atlas" as const }));
  await Promise.all([loadFont(), loader.load([{ url: "res/pictures.json", type: "json" }, ...atlases])]);
  const sizes = loader.get<PictureSizes>("res/pictures.json") ?? {};
  pictures.setManifest(sizes);
  return sizes;
}
