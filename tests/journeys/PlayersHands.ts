import type { CDPSession } from "playwright-core";
import type { Gesture } from "../../dev/touch/Gesture.ts";
import type { BrowserPlayer } from "../../scripts/BrowserPlayer.ts";
import type { Point } from "../../src/engine/stage/Point.ts";

/** Touch ids of the steering thumb and of the pressing one. */
const [LEFT_THUMB, RIGHT_THUMB] = [1, 2];

/** Carries out gestures in the browser, with two thumbs or with mouse and keyboard. */
export class PlayersHands {
  /**
   * Last place of each finger on the screen, needed to set it down again after another one is
   * lifted.
   */
  private readonly down = new Map<number, Point>();
  private held: readonly string[] = [];

  private constructor(
    private readonly player: BrowserPlayer,
    /** Session for touch events; undefined with mouse and keyboard. */
    private readonly device: CDPSession | undefined,
  ) {}

  static async of(player: BrowserPlayer): Promise<PlayersHands> {
    const { page, hasFingers } = player;
    return new PlayersHands(player, hasFingers ? await page.context().newCDPSession(page) : undefined);
  }

  async move(gesture: Gesture): Promise<void> {
    const { page, hasFingers } = this.player;
    // Lifting a thumb that isn't down sends nothing, so this also works without a touch session.
    if (gesture.kind === "lift") await this.touch(LEFT_THUMB);
    else if (gesture.kind === "keys") await this.hold(gesture.held);
    else {
      const at = await this.player.toPage(gesture.at);
      if (gesture.kind === "push") await this.touch(LEFT_THUMB, at);
      else if (gesture.kind === "drag")
        await this.drag(at, await this.player.toPage({ x: gesture.at.x + gesture.by, y: gesture.at.y }));
      else if (hasFingers) {
        await this.touch(RIGHT_THUMB, at);
        await this.touch(RIGHT_THUMB);
      } else await page.mouse.click(at.x, at.y);
    }
  }

  async letGo(): Promise<void> {
    // `touch` deletes the current key during the loop, which a Map allows. With fingers 1 and 2
    // down, 1 goes and 2 touches anew, then 2 goes.
    for (const finger of this.down.keys()) await this.touch(finger);
    await this.hold([]);
  }

  /** Moves a finger, or lifts it without a place. The protocol lifts all fingers at once, so the others touch anew. */
  private async touch(finger: number, place?: Point): Promise<void> {
    if (place) {
      const type = this.down.has(finger) ? "touchMove" : "touchStart";
      this.down.set(finger, place);
      await this.send(type, [{ id: finger, ...place }]);
    } else if (this.down.delete(finger)) {
      // A touch end must carry an empty list of points.
      await this.send("touchEnd", []);
      for (const [id, { x, y }] of this.down) await this.send("touchStart", [{ id, x, y }]);
    }
  }

  private async send(
    type: "touchStart" | "touchMove" | "touchEnd",
    touchPoints: (Point & { id: number })[],
  ): Promise<void> {
    // The session exists if the player has fingers; a push without them would fail here.
    await this.device!.send("Input.dispatchTouchEvent", { type, touchPoints });
  }

  private async drag(from: Point, to: Point): Promise<void> {
    const { mouse } = this.player.page;
    await mouse.move(from.x, from.y);
    await mouse.down();
    await mouse.move(to.x, to.y);
    await mouse.up();
  }

  private async hold(keys: readonly string[]): Promise<void> {
    const { keyboard } = this.player.page;
    // Keys in both lists stay down without a new press: from A, B to B, C, A goes up and C goes
    // down.
    for (const key of this.held) if (!keys.includes(key)) await keyboard.up(key);
    for (const key of keys) if (!this.held.includes(key)) await keyboard.down(key);
    this.held = keys;
  }
}
