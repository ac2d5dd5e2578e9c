import { chance } from "../../src/core/common/chance.ts";
import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { random } from "../../src/engine/time/random.ts";
import type { Match } from "../../src/world/Match.ts";
import { Buttons } from "./Buttons.ts";
import type { MachineGame, PlayedMatch } from "./PlayedHud.ts";
import type { StandIn } from "./StandIn.ts";
import { Walker } from "./Walker.ts";

/** Probability of pressing a random button in a tick. */
const PRESS_PROBABILITY = 0.03;
/** Probability of using a random prop in a tick. */
const PROP_PROBABILITY = 0.004;
/** Shortest and longest time until the next goal, in ms. */
const GOAL_INTERVAL = [3000, 20_000] as const;
const CLUMSINESS = 60; // ms

/** A hider that runs to random goals and presses random buttons. */
export class Meddler implements StandIn {
  private readonly buttons: Buttons;
  private readonly walker: Walker;
  private readonly machineGame: MachineGame;
  private goal: Vector3 | undefined;
  private nextGoalTime = 0;

  constructor(private readonly started: PlayedMatch) {
    const { match, hud } = started;
    this.buttons = new Buttons(hud);
    this.walker = new Walker(match, hud);
    this.machineGame = hud.machineGame(CLUMSINESS);
  }

  play(): void {
    const { match, hud } = this.started;
    this.machineGame.play();
    if (random.next() < PRESS_PROBABILITY) this.buttons.press(chance.randomInArray(Buttons.all)!);
    if (random.next() < PROP_PROBABILITY) this.buttons.pressProp(chance.IntRange(0, 2));
    if (matchTimer.now >= this.nextGoalTime) {
      this.nextGoalTime = matchTimer.now + chance.randomRange(...GOAL_INTERVAL);
      this.goal = this.randomGoal(match);
    }
    if (this.goal && hud.isShown("showRocker")) this.walker.walkTo(this.goal);
  }

  private randomGoal({ hidePoints, machines, hiderEntities, bossMonsterEntities }: Match): Vector3 {
    const characters = [...hiderEntities, ...bossMonsterEntities].map(({ transform }) => transform.position);
    const objects = chance.randomInArray([hidePoints, machines])!.map(({ checkPos }) => checkPos);
    return chance.randomInArray(chance.randomInArray([objects, objects, characters])!)!.clone();
  }
}
