import type { Node2D } from "../../src/engine/stage/Node2D.ts";
import { random } from "../../src/engine/time/random.ts";
import { timer } from "../../src/engine/time/timer.ts";
import type { GamePuzzleView } from "../../src/script/component/GamePuzzleView.ts";
import type { MachineGame } from "../standIns/PlayedHud.ts";
import { isSeen } from "./isSeen.ts";

/** Plays the timing game: it presses the button when the bright zone lights up, up to `clumsiness` ms late. */
export class TouchedMachineGame implements MachineGame {
  /** Time of the next press; undefined until the zone lights up. */
  private pressAt: number | undefined;

  constructor(
    private readonly ring: GamePuzzleView,
    private readonly clumsiness: number,
    private readonly touch: (button: Node2D) => void,
  ) {}

  play(): void {
    const { btn_speed, impact_floor_4: zone } = this.ring;
    if (!isSeen(btn_speed)) this.pressAt = undefined;
    else if (isSeen(zone) && zone.alpha === 1) this.pressAt ??= timer.now + random.next() * this.clumsiness;
    if (this.pressAt === undefined || timer.now < this.pressAt) return;
    this.pressAt = undefined;
    this.touch(btn_speed);
  }

  quit(): void {
    if (isSeen(this.ring)) this.touch(this.ring.btn_exit);
  }
}
