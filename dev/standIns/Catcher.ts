import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { hasFreeView } from "../../src/systems/hasFreeView.ts";
import { besideDoor } from "./besideDoor.ts";
import { expert, type Habits } from "./Habits.ts";
import type { PlayedMatch } from "./PlayedHud.ts";
import type { StandIn } from "./StandIn.ts";
import { Walker } from "./Walker.ts";

/** Metres from which it strikes, lays the circle before somebody's feet, and sees hiders. */
const BLOW = 3;
/** The same for special skills that reach farther, by their id. */
const REACH: Readonly<Record<number, number>> = { 202: 20, 203: 7, 205: 20, 208: 10 };
const CIRCLE = 3.5;
const SIGHT = 20;
/** Metres from a machine at which it has looked round there, and metres up to a character's eyes. */
const VISITED = 4;
const EYES = 1.8;

/** Metres from which it sees where somebody hides. */
const WITNESS = 10;

/** ms for which it goes on after somebody who has gone out of sight. */
const TRACK = 2000;

type Button = "setTransferBtnClick" | "setSkillBtnClick" | "setAttkBtnClick";

type State = GameEntity["stateSystem"];

const isPrey = ({ isFall, isHide, isComingOut, isOut }: State): boolean => !isFall && (!isHide || isComingOut) && !isOut;
const liesThere = ({ isFall, isAbsorb, isDead }: State): boolean => isFall && !isAbsorb && !isDead;

/** Plays a catcher: it strikes whom it sees or hears, turns the fallen into puppets, and looks after the machines. */
export class Catcher implements StandIn {
  private readonly walker: Walker;
  private nextLook = 0;
  private fallen: GameEntity | undefined;
  private prey: GameEntity | undefined;
  private lastSeen = 0;
  /** Beside the hide point of who slipped away, and until when it waits there. */
  private ambush: { place: Vector3; end: number } | undefined;
  /** How many machines it has looked at. */
  private round = 0;

  constructor(
    private readonly started: PlayedMatch,
    private readonly habits: Habits = expert,
  ) {
    this.walker = new Walker(started.match, started.hud);
  }

  play(): void {
    const { hud } = this.started;
    if (!hud.isShown("showAttkBtn")) return;
    if (matchTimer.now >= this.nextLook) this.look();
    if (this.fallen && hud.isReady("setTransferBtnClick")) this.approach(this.fallen, CIRCLE, "setTransferBtnClick");
    else if (this.prey) this.hunt(this.prey);
    else if (this.ambush && matchTimer.now < this.ambush.end) this.waitBy(this.ambush.place, 0.5);
    else if (this.fallen) this.waitBy(this.fallen.transform.position);
    else this.walker.walkTo(this.nextMachine());
  }

  /** Until it can lay the circle again, or somebody comes out. */
  private waitBy(place: Vector3, distance = CIRCLE): void {
    if (this.distanceTo(place) > distance) this.walker.walkTo(place);
    else this.walker.stop();
  }

  private look(): void {
    this.nextLook = matchTimer.now + this.habits.attention;
    // It remembers where somebody lies: the way there may lead out of earshot.
    const isStillThere = this.fallen && liesThere(this.fallen.stateSystem);
    this.fallen = this.nearest(liesThere) ?? (isStillThere ? this.fallen : undefined);
    const prey = this.nearest(isPrey);
    if (prey) {
      this.lastSeen = matchTimer.now;
      this.ambush = undefined;
    } else if (this.prey?.stateSystem.isHide) this.lurkFor(this.prey);
    const isTracked = this.prey && isPrey(this.prey.stateSystem) && matchTimer.now - this.lastSeen < TRACK;
    this.prey = prey ?? (isTracked ? this.prey : undefined);
  }

  private lurkFor({ transform }: GameEntity): void {
    const { position } = transform;
    if (!this.habits.lurking || this.distanceTo(position) > WITNESS) return;
    this.ambush = { place: besideDoor(this.started.match, position), end: matchTimer.now + this.habits.lurking };
  }

  private hunt(prey: GameEntity): void {
    const { hud } = this.started;
    if (!this.habits.usesSkills) return this.approach(prey, BLOW, "setAttkBtnClick");
    if (hud.isReady("setCallBtnClick")) hud.press("setCallBtnClick");
    const [skill] = this.started.match.roleEntity.roleData.skinCfg.skillID;
    if (hud.isReady("setSkillBtnClick")) this.approach(prey, REACH[skill] ?? BLOW, "setSkillBtnClick");
    this.approach(prey, BLOW, "setAttkBtnClick");
  }

  private approach({ transform }: GameEntity, distance: number, button: Button): void {
    this.walker.walkTo(transform.position);
    if (this.distanceTo(transform.position) <= distance) this.started.hud.press(button);
  }

  /** Of those whom it notices. */
  private nearest(fits: (state: State) => boolean): GameEntity | undefined {
    const hiders = this.started.match.hiderEntities.filter((hider) => fits(hider.stateSystem) && this.notices(hider));
    return hiders.toSorted((a, b) => this.distanceTo(a.transform.position) - this.distanceTo(b.transform.position))[0];
  }

  /** On the screen, or by the arrow that points to who is in earshot. */
  private notices(hider: GameEntity): boolean {
    const { transform, roleData } = this.started.match.roleEntity;
    const eyes = transform.position;
    eyes.y += EYES;
    const distance = this.distanceTo(hider.transform.position);
    return distance < roleData.cfg.hearDistance || (distance < SIGHT && hasFreeView(eyes, hider));
  }

  /** Hiders come to those that aren't lit, but not while somebody stands at the last one. */
  private nextMachine(): Vector3 {
    const machines = this.started.match.machines.filter(({ ismachine }) => ismachine);
    const open = machines.filter(({ state }) => state !== MachineState.triggered);
    const round = open.length > 1 ? open : machines;
    const goal = round[this.round % round.length].checkPos;
    if (this.distanceTo(goal) < VISITED) this.round++;
    return goal;
  }

  private distanceTo(place: Vector3): number {
    return this.started.match.roleEntity.transform.position.distanceTo(place);
  }
}
