import type { EventPayloads } from "./EventPayloads.ts";

/** Events that carry nothing. */
export type BareEvent = {
  [Name in keyof EventPayloads]: EventPayloads[Name] extends [] ? Name : never;
}[keyof EventPayloads];
