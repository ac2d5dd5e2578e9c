import { captions } from "./drawings/captions.ts";
import { things } from "./drawings/things.ts";
import { light } from "./drawings/light.ts";
import { plates } from "./drawings/plates.ts";
import { wayIn } from "./drawings/wayIn.ts";
import { cards } from "./drawings/cards.ts";
import { posters } from "./drawings/posters.ts";
import { story } from "./drawings/story.ts";
import { match } from "./drawings/match.ts";
import { family } from "./drawings/family.ts";
import type { Drawings } from "./kit/Drawings.ts";

export const drawings: Drawings = { ...family, ...captions, ...match, ...things, ...light, ...plates, ...cards, ...wayIn, ...posters, ...story };
