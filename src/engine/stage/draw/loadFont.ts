import { fonts } from "../fonts.ts";

const FAMILY = "Castle";
const weights = { "400": "res/castle-regular.woff2", "700": "res/castle-bold.woff2" };

/** Fetches the game's font. Without it texts show in the device's own. */
export async function loadFont(): Promise<void> {
  const faces = Object.entries(weights).map(([weight, url]) => new FontFace(FAMILY, `url(/${url})`, { weight }));
  for (const face of await Promise.all(faces.map((face) => face.load()))) document.fonts.add(face);
  fonts.family = FAMILY;
}
