import { fetchBytes } from "../../device/fetchBytes.ts";
import { gameFont } from "../gameFont.ts";
import { forgetTextWidths } from "../measureText.ts";

/** Loads the game's font. Without it the browser uses another one. */
export async function loadFont(): Promise<void> {
  const faces = Object.values(gameFont).map(async ({ family, file, weight }) => {
    return new FontFace(family, await fetchBytes(`/${file}`), { weight }).load();
  });
  for (const face of await Promise.all(faces)) document.fonts.add(face);
  forgetTextWidths();
}
