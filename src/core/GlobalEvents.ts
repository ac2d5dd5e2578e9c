import { EventDispatcher } from "../engine/base/EventDispatcher.ts";
import type { EventPayloads } from "./EventPayloads.ts";

type Name = keyof EventPayloads;

/** A single array as payload is wrapped, since `event` spreads arrays. */
type EventArgs<Payload extends unknown[]> = Payload extends []
  ? []
  : Payload extends [infer Only]
    ? [Only extends readonly unknown[] ? [Only] : Only]
    : [Payload];

/** Global event bus, for parts of the game that don't know each other. See `EventPayloads`. */
export class GlobalEvents extends EventDispatcher {
  static readonly instance = new GlobalEvents();

  override on<N extends Name>(name: N, caller: unknown, handler: (...payload: EventPayloads[N]) => unknown): this {
    return super.on(name, caller, handler);
  }

  override once<N extends Name>(name: N, caller: unknown, handler: (...payload: EventPayloads[N]) => unknown): this {
    return super.once(name, caller, handler);
  }

  override event<N extends Name>(name: N, ...payload: EventArgs<EventPayloads[N]>): boolean {
    return super.event(name, payload[0]);
  }
}
