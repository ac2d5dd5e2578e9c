import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { assign } from "../../engine/base/assign.ts";
import { PlayerBehaviorMsg } from "../records/PlayerBehaviorMsg.ts";
import type { MatchServices } from "./MatchServices.ts";

/** Adds a match message. */
export function announce(match: MatchServices, line: Partial<PlayerBehaviorMsg>): void {
  const message = assign(PlayerBehaviorMsg.create(), { hasName: line.name1 !== undefined }, line);
  match.gameMgr.globalMsg.push(message);
  GlobalEvents.instance.event(EventName.UpdatePlayerBehaviorMsg, message);
}
