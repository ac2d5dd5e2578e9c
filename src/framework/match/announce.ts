import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { PlayerBehaviorMsg } from "../records/PlayerBehaviorMsg.ts";
import type { MatchServices } from "./MatchServices.ts";

/** ms that a line is news. */
const NEWS = 10_000;

/** Writes a line into the match's messages. It goes when it is no news any more. */
export function announce(match: MatchServices, line: Partial<PlayerBehaviorMsg>): void {
  const message = Object.assign(PlayerBehaviorMsg.create(), { hasName: line.name1 !== undefined }, line);
  match.gameMgr.globalMsg.push(message);
  GlobalEvents.instance.event(EventName.UpdatePlayerBehaviorMsg, message);
  matchTimer.once(NEWS, message, () => GlobalEvents.instance.event(EventName.RemovePlayerBehaviorMsg, message));
}
