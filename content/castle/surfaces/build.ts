/** Paints the picture that the whole castle wears. Run with `npx tsx content/castle/surfaces/build.ts` after a change to the surfaces. */
import { writeFile } from "node:fs/promises";
import { paintAtlas } from "./paintAtlas.ts";

await writeFile(new URL("atlas.jpg", import.meta.url), paintAtlas());
