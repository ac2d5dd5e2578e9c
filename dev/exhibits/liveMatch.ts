import { UIManager } from "../../src/core/UIManager.ts";
import { stage } from "../../src/engine/stage/stage.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import type { PatternType } from "../../src/framework/match/PatternType.ts";
import { fetchAhead } from "../../src/script/choice/fetchAhead.ts";
import { Thumb } from "../camera/Thumb.ts";
import { openHud } from "../openHud.ts";
import { ByEye } from "../standIns/ByEye.ts";
import { OpeningOnly } from "../standIns/OpeningOnly.ts";
import { type StandInName, standIns } from "../standIns/standIns.ts";
import { steerByMap } from "../standIns/steerByMap.ts";
import { startMatch } from "../startMatch.ts";
import { watchedHud } from "../watchedHud.ts";
import type { Exhibit } from "./Exhibit.ts";
import { showMatch } from "./showMatch.ts";

/**
 * A match as players see it: `/dev/?pattern=1&seed=3&skin=200102&opening&at=12&hold#match/live`.
 * - `pattern`: 0 hider, 1 catcher, 2 guided match
 * - `props`: ids of the player's props, such as 30101,30201
 * - `opening`: plays the opening scene
 * - `still`: no character moves by itself
 * - `play`: name of the stand-in that plays for the player; `thumb`: it turns the camera, too; `person`: it steers by the picture
 * - `at`, `hold`: see `showMatch`
 */
export const liveMatch: Exhibit = {
  name: "match/live",
  async show(controls) {
    const query = new URLSearchParams(location.search);
    const number = (name: string) => (query.has(name) ? Number(query.get(name)) : undefined);
    ticks.stop();
    stage.bgColor = "#000000";
    const standIn = standIns[query.get("play") as StandInName] as (typeof standIns)[StandInName] | undefined;
    const hud = await openHud();
    const started = await startMatch({
      pattern: standIn?.pattern ?? (number("pattern") as PatternType | undefined),
      seed: number("seed"),
      skin: number("skin"),
      props: query.get("props")?.split(",").map(Number),
      opening: query.has("opening"),
      rules: query.has("still") ? OpeningOnly : undefined,
      hud: standIn ? watchedHud(hud) : hud,
      screens: UIManager,
    });
    await fetchAhead.match(started.game.cast);
    const byEye = query.has("person");
    const player = standIn && (byEye ? new ByEye(started, standIn.create) : standIn.create(started));
    if (player && !byEye) steerByMap(started.match);
    if (player) matchTimer.frameLoop(1, player, () => player.play());
    const thumb = query.has("thumb") ? new Thumb(started.match) : undefined;
    if (thumb) matchTimer.frameLoop(1, thumb, () => started.match.mapMgr.cameraScript.followed && thumb.move());
    await showMatch({ match: started.match }, controls);
    return started.end;
  },
};
