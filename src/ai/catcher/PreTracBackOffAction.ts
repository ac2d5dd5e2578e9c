import { MoveTotracAction } from "./MoveTotracAction.ts";

/** Steps back if the hider to be towed is too close. */
export class PreTracBackOffAction extends MoveTotracAction {}
