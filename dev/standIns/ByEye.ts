import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { shortTurn } from "../../src/framework/geometry/shortTurn.ts";
import { fingerPixels } from "../../src/world/camera/cameraPresets.ts";
import type { PlayedHud, PlayedMatch } from "./PlayedHud.ts";
import type { StandIn } from "./StandIn.ts";

const DEGREES = 180 / Math.PI;
/** Angle of the stick that leads away from the camera, in degrees. */
const STICK_FORWARD = 180;
/** Degrees between two of the eight directions of four keys. */
const KEY_ANGLE = 45;
/** ms between two decisions. */
const REACTION_TIME = { quick: 280, slow: 500 };
/** How the mouse turns the camera. */
const TURN = {
  /** Degrees between the camera and the player's way from which the mouse turns it. */
  threshold: 60,
  /** ms between two turns. */
  interval: 900,
  /** Ticks of a turn. */
  duration: 7,
  /** Turned share of the right angle, one turn after the other. */
  accuracy: [0.7, 1.15, 0.9, 1.3],
};

/** Plays by the picture alone, with four keys and a mouse: with a reaction time, eight directions, and inexact turns. */
export class ByEye implements StandIn {
  private readonly player: StandIn;
  /** Heading on the map in degrees, and deflection of the stick. */
  private wish: { heading: number; strength: number } | undefined;
  private decidedAt = -Infinity;
  private turnedAt = -Infinity;
  /** Angle of the present turn in degrees. */
  private turnAngle = 0;
  /** Remaining ticks of the present turn. */
  private turnTicks = 0;
  private turnCount = 0;

  constructor(
    private readonly started: PlayedMatch,
    create: (started: PlayedMatch) => StandIn,
    /** Reacts slowly, and presses buttons only when it decides. */
    private readonly isSlow = false,
  ) {
    this.player = create({ ...started, hud: this.watch(started.hud) });
  }

  play(): void {
    this.player.play();
    if (this.wish && this.isDue) this.decide(this.wish);
    if (this.turnTicks-- > 0)
      this.started.match.mapMgr.cameraScript.onCameraRoate((this.turnAngle / TURN.duration) * fingerPixels.yaw, 0);
  }

  private get isDue(): boolean {
    return matchTimer.now - this.decidedAt > REACTION_TIME[this.isSlow ? "slow" : "quick"];
  }

  /** Wraps the match screen: movements of the stick become wishes for the next decision. */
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
    this.started.hud.press("addRockerControl", STICK_FORWARD + Math.round(aside / KEY_ANGLE) * KEY_ANGLE, strength);
    if (!strength || Math.abs(aside) < TURN.threshold || !cameraScript.isControlled) return;
    if (now - this.turnedAt < TURN.interval) return;
    this.turnedAt = now;
    this.turnAngle = -aside * TURN.accuracy[this.turnCount++ % TURN.accuracy.length];
    this.turnTicks = TURN.duration;
  }
}
