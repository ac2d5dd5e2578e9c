import { gameFont } from "../gameFont.ts";
import { forgetTextWidths } from "../measureText.ts";

/** Fetches the game's font. Without it texts show in the device's own. */
export async function loadFont(): Promise<void> {
  const faces = Object.values(gameFont).map(({ family, file, weight }) => new FontFace(family, `url(/${file})`, { weight }));
  for (const face of await Promise.all(faces.map((face) => face.load()))) document.fonts.add(face);
  forgetTextWidths();
}
