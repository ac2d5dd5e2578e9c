import { chance } from "../../src/core/common/chance.ts";
import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { random } from "../../src/engine/time/random.ts";
import type { Match } from "../../src/world/Match.ts";
import { Buttons } from "./Buttons.ts";
import type { MachineGame, PlayedMatch } from "./PlayedHud.ts";
import type { StandIn } from "./StandIn.ts";
import { Walker } from "./Walker.ts";

/** How likely it presses a button, and uses a prop, in one tick. */
const PRESS = 0.03;
const USE = 0.004;
/** ms after which it runs somewhere else. */
const WHIM = [3000, 20_000] as const;
const CLUMSINESS = 60;

/** A hider who runs about and presses whatever comes up, whatever else is going on. */
export class Meddler implements StandIn {
  private readonly buttons: Buttons;
  private readonly walker: Walker;
  private readonly machineGame: MachineGame;
  private goal: Vector3 | undefined;
  private nextWhim = 0;

  constructor(private readonly started: PlayedMatch) {
    const { match, hud } = started;
    this.buttons = new Buttons(hud);
    this.walker = new Walker(match, hud);
    this.machineGame = hud.machineGame(CLUMSINESS);
  }

  play(): void {
    const { match, hud } = this.started;
    this.machineGame.play();
    if (random.next() < PRESS) this.buttons.press(chance.randomInArray(Buttons.all)!);
    if (random.next() < USE) this.buttons.pressProp(chance.IntRange(0, 2));
    if (matchTimer.now >= this.nextWhim) {
      this.nextWhim = matchTimer.now + chance.randomRange(...WHIM);
      this.goal = this.somewhere(match);
    }
    if (this.goal && hud.isShown("showRocker")) this.walker.walkTo(this.goal);
  }

  private somewhere({ hidePoints, machines, hiderEntities, bossMonsterEntities }: Match): Vector3 {
    const people = [...hiderEntities, ...bossMonsterEntities].map(({ transform }) => transform.position);
    const things = chance.randomInArray([hidePoints, machines])!.map(({ checkPos }) => checkPos);
    return chance.randomInArray(chance.randomInArray([things, things, people])!)!.clone();
  }
}
