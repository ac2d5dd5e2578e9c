import { ComeOutAction } from "./ComeOutAction.ts";

/** Comes out at once, because a catcher calls it. */
export class ExHideOutAction extends ComeOutAction {
  protected override act(): Promise<void> {
    return this.comeOut(3000);
  }
}
