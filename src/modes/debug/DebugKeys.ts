import { AppConfig } from "../../core/AppConfig.ts";
import { keyboard } from "../../engine/device/keyboard.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { PatternType } from "../../framework/match/PatternType.ts";
import type { CastlePattern } from "../CastlePattern.ts";
import type { DebugTools } from "./DebugTools.ts";
import { MindReader } from "./MindReader.ts";

/** Interval between two actions of a held key, in ms. */
const REPEAT_INTERVAL = 500;
/** Movement in a tick, in metres. */
const NUDGE_DISTANCE = 0.2;

const code = (letter: string): number => letter.charCodeAt(0);
const [SHIFT, CONTROL, LEFT, UP, RIGHT, DOWN, NUMBER_1] = [16, 17, 37, 38, 39, 40, 97];

type Acts = Record<number, () => void>;

/** Keys for developers in a match. They only work with `AppConfig.Debug`. */
export class DebugKeys {
  private readonly mind: MindReader;
  /** Actions that run in each tick while their key is held. */
  private readonly held: Acts;
  /** Actions that run once in an interval. */
  private readonly pressed: Acts;
  /** ms of the match's clock at which each key works again. */
  private readonly next = new Map<number, number>();

  constructor(
    private readonly mode: CastlePattern,
    private readonly tools: DebugTools,
  ) {
    this.mind = new MindReader(mode.match);
    this.held = {
      [LEFT]: () => tools.nudge(-NUDGE_DISTANCE, 0, 0),
      [RIGHT]: () => tools.nudge(NUDGE_DISTANCE, 0, 0),
      [UP]: () => tools.nudge(0, 0, NUDGE_DISTANCE),
      [DOWN]: () => tools.nudge(0, 0, -NUDGE_DISTANCE),
      [SHIFT]: () => tools.nudge(0, -NUDGE_DISTANCE, 0),
      [code("G")]: () => (keyboard.isDown(code("W")) ? tools.onSprint() : tools.nudge(0, NUDGE_DISTANCE, 0)),
    };
    const isCatcher = mode.match.isPattern(PatternType.CatcherIII);
    this.pressed = { ...this.common(), ...(isCatcher ? this.asCatcher() : this.asHider()) };
  }

  start(): void {
    matchTimer.frameLoop(1, this, this.pollKeyboard);
  }

  private common(): Acts {
    const { mode, tools } = this;
    const { match } = mode;
    const pauses = [0, 1, 2, 3].map((i) => [code(String(i)), () => tools.entityPause(i)]);
    return {
      ...Object.fromEntries(pauses),
      [CONTROL]: () => tools.drawGuideLine(),
      [code("B")]: () => tools.onSuperSpeed(),
      [code("J")]: () => mode.onGameEnd(!match.isPattern(PatternType.CatcherIII)),
      [code("L")]: () => tools.fell(match.hiderEntities[2]),
      [code("M")]: () => {
        AppConfig.showAction = !AppConfig.showAction;
        if (!AppConfig.showAction) this.mind.hide();
      },
      [code("T")]: () => (AppConfig.debug_god = !AppConfig.debug_god),
      [code("X")]: () => void mode.showGrail(),
    };
  }

  private asHider(): Acts {
    const { tools } = this;
    const { match } = this.mode;
    return {
      [code("C")]: () => tools.reviveHp(),
      [code("E")]: () => tools.changeCam(),
      [code("F")]: () => tools.follow(match.playerCampEntities[0]),
      [code("H")]: () => tools.follow(match.bossMonsterEntities[0]),
      [code("I")]: () => tools.onBossAiPause(),
      [code("K")]: () => tools.fell(),
      [code("O")]: () => tools.callCatcher(),
      [code("R")]: () => tools.follow(match.roleEntity),
      [code("V")]: () => tools.goToGrail(),
    };
  }

  private asCatcher(): Acts {
    const { tools } = this;
    const visits = [0, 1, 2, 3].map((i) => [NUMBER_1 + i, () => tools.gather(i)]);
    return {
      ...Object.fromEntries(visits),
      [code("E")]: () => tools.gather(),
      [code("K")]: () => [0, 1, 2, 3].forEach((i) => tools.entityPause(i, i === 0 ? undefined : false)),
      [code("R")]: () => tools.changeCam(),
    };
  }

  private pollKeyboard(): void {
    if (AppConfig.showAction) this.mind.show();
    for (const key of Object.keys(this.held).map(Number)) if (keyboard.isDown(key)) this.held[key]();
    for (const key of Object.keys(this.pressed).map(Number)) if (keyboard.isDown(key)) this.press(key);
  }

  private press(key: number): void {
    if (matchTimer.now < (this.next.get(key) ?? 0)) return;
    this.next.set(key, matchTimer.now + REPEAT_INTERVAL);
    this.pressed[key]();
  }
}
