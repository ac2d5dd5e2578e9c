import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import { random } from "../../src/engine/time/random.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { fullMachine } from "../../src/framework/match/fullMachine.ts";
import type { MachineObject } from "../../src/framework/match/MachineObject.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import type { TargetSlotState } from "../../src/framework/records/TargetSlotState.ts";
import { perfectZoneWidth } from "../../src/script/hud/machine/perfectZoneWidth.ts";
import type { SilentHud } from "../silentHud.ts";
import type { MachineGame } from "./PlayedHud.ts";

type Machine = TargetSlotState<MachineObject>;
type Finish = [onEnd: (machine: Machine) => void, player: GameEntity, machine: Machine];

/** ms from the start of a round until the button can be pressed. */
const BUTTON_DELAY = 1700;
/** ms from a press to the next round. */
const ROUND_PAUSE = 1000;

/** Normally distributed random number with the standard deviation 1. */
function randomNormal(): number {
  return Math.sqrt(-2 * Math.log(1 - random.next())) * Math.cos(2 * Math.PI * random.next());
}

/** Plays the timing game of a match without a display. */
export class SilentMachineGame implements MachineGame {
  private game: Finish | undefined;
  private nextPress = 0;

  constructor(
    private readonly hud: SilentHud,
    private readonly clumsiness: number,
  ) {}

  play(): void {
    const isOpen = this.hud.isShown("showControlMachineView");
    if (!this.game && isOpen) this.begin();
    else if (this.game && !isOpen) this.end();
    else if (this.game && matchTimer.now >= this.nextPress) this.press();
  }

  quit(): void {
    if (this.game) this.hud.showControlMachineView(false);
  }

  private begin(): void {
    this.game = this.hud.told.get("setControlMachineFinish") as unknown as Finish;
    const [, player, { entity }] = this.game;
    Object.assign(entity, { state: MachineState.triggering, byControlEntity: player, isControlled: true });
    this.waitForPointer(0);
  }

  /** The pointer reaches the zone at a random moment of its turn. */
  private waitForPointer(pause: number): void {
    const turn = 360_000 / ConfigMgr.instance.getOrganCfg().sliderMaxPalstance.value;
    this.nextPress = matchTimer.now + pause + BUTTON_DELAY + random.next() * turn;
  }

  private press(): void {
    const [, player, { entity }] = this.game!;
    this.waitForPointer(ROUND_PAUSE);
    const zone = (perfectZoneWidth(player, entity) * 1000) / ConfigMgr.instance.getOrganCfg().sliderMaxPalstance.value;
    if (Math.abs(randomNormal()) * this.clumsiness < zone / 2) entity.perfect();
    else entity.wrong();
    if (entity.waterPro >= fullMachine) this.hud.showControlMachineView(false);
  }

  private end(): void {
    const [onEnd, , machine] = this.game!;
    this.game = undefined;
    machine.entity.state = machine.entity.waterPro >= fullMachine ? MachineState.triggered : MachineState.StandBy;
    onEnd(machine);
  }
}
