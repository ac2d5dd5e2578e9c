/** Makes all effects, things to pick up and machines. Run with `npx tsx content/effects/build.ts`. */
import { EFFECTS } from "./effects.ts";

for (const make of Object.values(EFFECTS)) await make().write();
console.log(`${Object.keys(EFFECTS).length} effects`);
