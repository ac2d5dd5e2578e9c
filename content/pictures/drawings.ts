/*
 * Merges the picture tables of the themed modules into one record, keyed by output path, from
 * which the build script takes both the list of pictures and the function that draws each. If two
 * tables hold the same path, the later spread silently replaces the earlier, so a path needs to be
 * unique across them.
 */
import { alchemist } from "./drawings/alchemist.ts";
import { appIcons } from "./drawings/appIcons.ts";
import { captions } from "./drawings/captions.ts";
import { family } from "./drawings/family.ts";
import { fortuneTeller } from "./drawings/fortuneTeller.ts";
import { gifts } from "./drawings/gifts.ts";
import { light } from "./drawings/light.ts";
import { lobbyLights } from "./drawings/lobbyLights.ts";
import { match } from "./drawings/match.ts";
import { meeting } from "./drawings/meeting.ts";
import { plates } from "./drawings/plates.ts";
import { posters } from "./drawings/posters.ts";
import { relics } from "./drawings/relics.ts";
import { story } from "./drawings/story.ts";
import { things } from "./drawings/things.ts";
import { wayIn } from "./drawings/wayIn.ts";
import type { Drawings } from "./kit/Drawings.ts";

export const drawings: Drawings = {
  ...family,
  ...captions,
  ...match,
  ...things,
  ...relics,
  ...light,
  ...plates,
  ...fortuneTeller,
  ...gifts,
  ...alchemist,
  ...meeting,
  ...wayIn,
  ...posters,
  ...lobbyLights,
  ...story,
  ...appIcons,
};
