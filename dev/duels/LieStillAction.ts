import { DownedCrawlAction } from "../../src/ai/falling/DownedCrawlAction.ts";

/** Lies where it fell, and moves only when it is towed. */
export class LieStillAction extends DownedCrawlAction {
  protected override goal(): undefined {}
}
