import { captions } from "./drawings/captions.ts";
import { family } from "./drawings/family.ts";
import type { Drawings } from "./kit/Drawings.ts";

export const drawings: Drawings = { ...family, ...captions };
