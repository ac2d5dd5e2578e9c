/** Paints the two pictures that the whole castle wears: its surfaces, and the marks on them. Run with `npx tsx content/castle/surfaces/build.ts` after a change to the surfaces. */
import { pngQuantize } from "@napi-rs/image";
import { writeFile } from "node:fs/promises";
import { paintAtlas } from "./paintAtlas.ts";
import { paintMarks } from "./paintMarks.ts";

await writeFile(new URL("atlas.jpg", import.meta.url), paintAtlas());
await writeFile(new URL("marks.png", import.meta.url), await pngQuantize(paintMarks(), { minQuality: 50, maxQuality: 85, speed: 2 }));
