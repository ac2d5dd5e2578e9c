import type { StandIn } from "./StandIn.ts";

/** Has put the phone away. */
export class Idler implements StandIn {
  play(): void {}
}
