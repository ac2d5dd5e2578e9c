/**
 * Paints the castle's textures: colours and relief of its surfaces, and the marks on them. Run with `npm run content --
 * surfaces`.
 */
import { pngQuantize } from "@napi-rs/image";
import { writeFile } from "node:fs/promises";
import { paintAtlas } from "./paintAtlas.ts";
import { paintMarks } from "./paintMarks.ts";

const { colours, relief } = paintAtlas();
await writeFile(new URL("atlas.webp", import.meta.url), colours);
await writeFile(new URL("relief.webp", import.meta.url), relief);
await writeFile(new URL("marks.png", import.meta.url), await pngQuantize(paintMarks(), { minQuality: 50, maxQuality: 85, speed: 2 }));
