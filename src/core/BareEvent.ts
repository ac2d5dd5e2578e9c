import type { EventPayloads } from "./EventPayloads.ts";

/** Names of events without a payload. */
export type BareEvent = {
  [Name in keyof EventPayloads]: EventPayloads[Name] extends [] ? Name : never;
}[keyof EventPayloads];
