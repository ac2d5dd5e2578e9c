import { ticks } from "../../src/engine/time/ticks.ts";
import { MatchPhase } from "../../src/framework/match/MatchPhase.ts";
import type { GameView } from "../../src/script/GameView.ts";
import type { Match } from "../../src/world/Match.ts";
import type { StandIn } from "../standIns/StandIn.ts";
import { type StandInName, standIns } from "../standIns/standIns.ts";
import type { Gesture } from "./Gesture.ts";
import { KeysAndMouse } from "./KeysAndMouse.ts";
import { Story } from "./Story.ts";
import { ThumbOnStick } from "./ThumbOnStick.ts";
import { TouchedHud } from "./TouchedHud.ts";

/** Ticks after which a turn ends without a gesture. */
const TURN_LIMIT = 1200;

/** Gestures that have to be made now, and the moment that has just occurred. */
export interface Turn {
  gestures: Gesture[];
  moment?: string;
  hasEnded: boolean;
}

/** Lets a stand-in play on the real match screen. The caller carries out its gestures, on the stage or on a page. */
export class TouchPlayer {
  /** Ticks since the start. */
  passed = 0;
  private readonly standIn: StandIn;
  private readonly story: Story;
  private gestures: Gesture[] = [];

  /** `hasKeys`: plays with mouse and keyboard. */
  constructor(
    private readonly match: Match,
    view: GameView,
    name: StandInName,
    hasKeys = false,
  ) {
    const gesture = (next: Gesture) => void this.gestures.push(next);
    const steering = hasKeys ? new KeysAndMouse(view.touchArea, gesture) : new ThumbOnStick(view.rocker, gesture);
    this.standIn = standIns[name].create({ match, hud: new TouchedHud(view, steering, gesture) });
    this.story = new Story(match);
  }

  /** Runs the match until the next gesture or moment. */
  async play(): Promise<Turn> {
    this.gestures = [];
    const turn: Turn = { gestures: this.gestures, hasEnded: false };
    for (let i = 0; i < TURN_LIMIT && !turn.moment && !turn.hasEnded && !this.gestures.length; i++) {
      this.passed++;
      await ticks.step();
      turn.moment = this.story.look();
      turn.hasEnded = this.match.curPhase === MatchPhase.end;
      if (!turn.hasEnded) this.standIn.play();
    }
    return turn;
  }
}
