/** `npm run build`: builds the game for players in `dist/`. */
import { buildSite } from "./buildSite.ts";

await buildSite();
