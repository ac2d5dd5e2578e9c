import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import type { CameraScript } from "../../src/world/camera/CameraScript.ts";

/** Degrees by which a view turns to one side and back again within some ms, so that one loses one's way. */
const FAR = 20;
const TIME = 3000;
/** ms for which a finger's turn goes on. */
const FINGER = 600;

/** Finds where the view swings to and fro though no finger turns it. */
export class Sway {
  private fingerAt = -Infinity;
  private headings: { at: number; heading: number }[] = [];

  constructor(private readonly script: CameraScript) {
    const turn = script.onCameraRoate.bind(script);
    script.onCameraRoate = (dx, dy) => {
      if (dx) this.fingerAt = matchTimer.now;
      turn(dx, dy);
    };
  }

  /** A finger has just turned the view. */
  get isFingered(): boolean {
    return matchTimer.now - this.fingerAt < FINGER;
  }

  forget(): void {
    this.headings = [];
  }

  /** Called every few ticks. */
  look(): boolean {
    const { now } = matchTimer;
    if (this.isFingered) this.forget();
    const { x, z } = this.script.viewWay;
    const { headings } = this;
    const last = headings.at(-1)?.heading ?? 0;
    const heading = last + shortTurn((Math.atan2(x, z) * 180) / Math.PI - last);
    headings.push({ at: now, heading });
    while (now - headings[0].at > TIME) headings.shift();
    return headings.some(({ heading: middle }, i) => {
      const back = heading - middle;
      return Math.abs(back) > FAR && headings.slice(0, i).some((first) => (first.heading - middle) * Math.sign(back) > FAR);
    });
  }
}
