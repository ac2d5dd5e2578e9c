import { entryScripts } from "./script/entryScripts.ts";
import { gateScripts } from "./script/gateScripts.ts";
import { lobbyScripts } from "./script/lobbyScripts.ts";
import { matchScripts } from "./script/matchScripts.ts";
// `cutPages` finds them by their names.
import "./ui/ani/CutToA_aniUI.ts";
import "./ui/ani/CutToB_aniUI.ts";

/** Screens and widgets by the path under which layouts and the screen table name them. */
export const scripts = { ...gateScripts, ...entryScripts, ...lobbyScripts, ...matchScripts };
