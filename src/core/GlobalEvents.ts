import { EventDispatcher } from "../engine/base/EventDispatcher.ts";

/** The event bus between parts of the game that don't know each other. Its names stand in `EventName`. */
export class GlobalEvents extends EventDispatcher {
  static readonly instance = new GlobalEvents();
}
