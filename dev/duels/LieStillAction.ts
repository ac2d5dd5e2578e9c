import { CrawlAction } from "../../src/ai/falling/CrawlAction.ts";

/** Lies where it fell, and moves only when it is towed. */
export class LieStillAction extends CrawlAction {
  protected override goal(): undefined {}
}
