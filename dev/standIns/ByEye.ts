import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import { fingerPixels } from "../../src/world/camera/cameraPresets.ts";
import type { PlayedHud, PlayedMatch } from "./PlayedHud.ts";
import type { StandIn } from "./StandIn.ts";

const DEGREES = 180 / Math.PI;
/** The stick's angle that leads into the picture, and degrees between the ways that four keys can lead. */
const UP = 180;
const KEYS = 45;
/** ms from one decision to the next, and for who looks at one picture after another. */
const ATTENTION = 280;
const SLOW = 500;
/** Degrees between the view and the way from which on somebody turns it, ms until the next time, ticks that it takes, and by how much it misses. */
const ASTRAY = 60;
const AGAIN = 900;
const DRAG = 7;
const MISSES = [0.7, 1.15, 0.9, 1.3];

/** Plays as somebody does who sees nothing but the picture, with four keys and a mouse: late, in eight directions, and with hasty turns. */
export class ByEye implements StandIn {
  private readonly player: StandIn;
  /** Where the player wants to go on the map, and the stick's place. */
  private wish: { heading: number; strength: number } | undefined;
  private decidedAt = -Infinity;
  private draggedAt = -Infinity;
  private drag = 0;
  private left = 0;
  private turns = 0;

  constructor(
    private readonly started: PlayedMatch,
    create: (started: PlayedMatch) => StandIn,
    /** Presses buttons, too, only when it decides. */
    private readonly isSlow = false,
  ) {
    this.player = create({ ...started, hud: this.watch(started.hud) });
  }

  play(): void {
    this.player.play();
    if (this.wish && this.isDue) this.decide(this.wish);
    if (this.left-- > 0) this.started.match.mapMgr.cameraScript.onCameraRoate((this.drag / DRAG) * fingerPixels.yaw, 0);
  }

  private get isDue(): boolean {
    return matchTimer.now - this.decidedAt > (this.isSlow ? SLOW : ATTENTION);
  }

  /** The stick only tells where the player wants to go. */
  private watch(hud: PlayedHud): PlayedHud {
    const press: PlayedHud["press"] = (bind, ...args) => {
      if (bind !== "addRockerControl") return this.isSlow && !this.isDue ? undefined : hud.press(bind, ...args);
      const [degrees, strength] = args as [number, number];
      this.wish = { heading: degrees + this.started.match.keyBoardInput.cameraRtY, strength };
      return undefined;
    };
    return new Proxy(hud, { get: (own, name) => (name === "press" ? press : Reflect.get(own, name)) });
  }

  private decide({ heading, strength }: { heading: number; strength: number }): void {
    const { now } = matchTimer;
    const { cameraScript } = this.started.match.mapMgr;
    const { x, z } = cameraScript.viewWay;
    const aside = shortTurn(heading - Math.atan2(x, z) * DEGREES);
    this.decidedAt = now;
    this.started.hud.press("addRockerControl", UP + Math.round(aside / KEYS) * KEYS, strength);
    if (!strength || Math.abs(aside) < ASTRAY || now - this.draggedAt < AGAIN || !cameraScript.isControlled) return;
    this.draggedAt = now;
    this.drag = -aside * MISSES[this.turns++ % MISSES.length];
    this.left = DRAG;
  }
}
