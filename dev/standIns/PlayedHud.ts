import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { HudService } from "../../src/framework/match/HudService.ts";
import type { Match } from "../../src/world/Match.ts";

export type HudOperation = keyof HudService;

/** Plays the timing game of a crystal machine. */
export interface MachineGame {
  /** Called in each tick. */
  play(): void;
  /** Leaves the machine, if the game is open. */
  quit(): void;
}

/** The match screen as stand-ins see and use it. */
export interface PlayedHud {
  /** Whether the part that belongs to a show operation is visible. */
  isShown(show: HudOperation): boolean;
  /** Presses the button that belongs to a bind operation such as "setHideBtnClick", unless it is cooling down. */
  press(bind: HudOperation, ...args: unknown[]): unknown;
  /** Whether the button that belongs to a bind operation has cooled down. */
  isReady(bind: HudOperation): boolean;
  getGuideTxtVisible(index: number): boolean;
  /** Taps once to escape from a circle. */
  struggle(player: GameEntity): void;
  /** `clumsiness`: standard deviation of presses, in ms. */
  machineGame(clumsiness: number): MachineGame;
}

export interface PlayedMatch {
  match: Match;
  hud: PlayedHud;
}
