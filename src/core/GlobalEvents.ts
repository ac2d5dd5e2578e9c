import { EventDispatcher } from "../engine/base/EventDispatcher.ts";
import type { EventPayloads } from "./EventPayloads.ts";

type Name = keyof EventPayloads;

/** One value goes as it is, several as a list, and so does a list itself. */
type Given<Payload extends unknown[]> = Payload extends []
  ? []
  : Payload extends [infer Only]
    ? [Only extends readonly unknown[] ? [Only] : Only]
    : [Payload];

/** The event bus between parts of the game that don't know each other. `EventPayloads` says what each event carries. */
export class GlobalEvents extends EventDispatcher {
  static readonly instance = new GlobalEvents();

  override on<N extends Name>(name: N, caller: unknown, handler: (...payload: EventPayloads[N]) => unknown): this {
    return super.on(name, caller, handler);
  }

  override once<N extends Name>(name: N, caller: unknown, handler: (...payload: EventPayloads[N]) => unknown): this {
    return super.once(name, caller, handler);
  }

  override event<N extends Name>(name: N, ...payload: Given<EventPayloads[N]>): boolean {
    return super.event(name, payload[0]);
  }
}
