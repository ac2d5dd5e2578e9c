import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { HudService } from "../../src/framework/match/HudService.ts";
import type { Match } from "../../src/world/Match.ts";

export type HudOperation = keyof HudService;

/** Somebody at the ring round a machine. */
export interface MachineGame {
  /** Called in each tick. */
  play(): void;
  /** Lets go of the machine, if it is at one. */
  quit(): void;
}

/** What stand-ins see of the match screen, and can press. */
export interface PlayedHud {
  /** Whether what a show operation is for is seen. */
  isShown(show: HudOperation): boolean;
  /** Presses what was bound by an operation such as "setHideBtnClick". Who still rests does nothing. */
  press(bind: HudOperation, ...args: unknown[]): unknown;
  /** Whether that button has cooled down. */
  isReady(bind: HudOperation): boolean;
  getGuideTxtVisible(index: number): boolean;
  /** One tap against a circle that takes the player's soul. */
  struggle(player: GameEntity): void;
  /** `clumsiness`: ms by which presses miss their moment, as a rule. */
  machineGame(clumsiness: number): MachineGame;
}

export interface PlayedMatch {
  match: Match;
  hud: PlayedHud;
}
