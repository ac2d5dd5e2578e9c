import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import type { View } from "./arriveFrom.ts";

/** ms */
const TIME = 450;

/** Leads the picture from where it was to a view that moves meanwhile. */
export class BlendIn {
  private from: View | undefined;
  private begunAt = 0;

  begin(from: View): void {
    this.from = from;
    this.begunAt = matchTimer.now;
  }

  /** Called in each tick with the view to come to. */
  step(to: View): View {
    const passed = (matchTimer.now - this.begunAt) / TIME;
    if (!this.from || passed >= 1) {
      this.from = undefined;
      return to;
    }
    const share = passed * passed * (3 - 2 * passed);
    const { position, rotationEuler: angles } = this.from;
    const turn = to.rotationEuler.clone().sub(angles);
    return {
      position: position.clone().lerp(to.position, share),
      rotationEuler: new Vector3(...turn.toArray().map(shortTurn)).multiplyScalar(share).add(angles),
    };
  }
}
