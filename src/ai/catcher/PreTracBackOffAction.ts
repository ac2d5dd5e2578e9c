import { MoveTotracAction } from "./MoveTotracAction.ts";

/** The same before a tow. */
export class PreTracBackOffAction extends MoveTotracAction {}
