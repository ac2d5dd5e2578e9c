import { MoveTotracAction } from "./MoveTotracAction.ts";

/** Stands too close to whom it is about to tow, and backs off. */
export class PreTracBackOffAction extends MoveTotracAction {}
