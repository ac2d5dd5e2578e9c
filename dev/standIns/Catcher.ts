import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { gatePlace } from "../../src/framework/match/gatePlace.ts";
import type { MachineObject } from "../../src/framework/match/MachineObject.ts";
import { hasFreeView } from "../../src/systems/hasFreeView.ts";
import { roughWay } from "../../src/systems/memory/roughWay.ts";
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
/** Metres from its prisoner at which it strikes whoever comes. */
const GUARD = 12;
/** Metres up to a character's eyes. */
const EYES = 1.8;

/** Metres from which it sees where somebody hides, and from beside the door at which it waits. */
const WITNESS = 10;
const BESIDE = 0.5;

/** Metres from which it sees who works at a crystal, and ms after which it looks there again. */
const CRYSTAL = 5;
const FORGETS = 30_000;

/** Metres by which another one has to be nearer than its prey. */
const LOYALTY = 8;

/** ms for which it goes on after somebody who has gone out of sight. */
const TRACK = 2000;

type Button = "setTransferBtnClick" | "setSkillBtnClick" | "setAttkBtnClick";

type State = GameEntity["stateSystem"];

const isPrey = ({ isFall, isHide, isOut }: State): boolean => !isFall && !isHide && !isOut;
const liesThere = ({ isFall, isAbsorb, isDead }: State): boolean => isFall && !isAbsorb && !isDead;

/** Plays a catcher: it strikes whom it sees or hears, lurks for who hides, turns the fallen into puppets, and follows the veins in the floor to crystals. */
export class Catcher implements StandIn {
  private readonly walker: Walker;
  private nextLook = 0;
  private fallen: GameEntity | undefined;
  private prey: GameEntity | undefined;
  /** Lies in the circle. */
  private held: GameEntity | undefined;
  private lastSeen = 0;
  /** Beside the hide point of who slipped away, and until when it waits there. */
  private ambush: { place: Vector3; end: number } | undefined;
  /** Where it has looked, and when. */
  private readonly visited = new Map<MachineObject, number>();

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
    else if (this.held && !this.isDefending(this.held)) this.waitBy(this.held.transform.position);
    else if (this.prey) this.hunt(this.prey);
    else if (this.ambush && matchTimer.now < this.ambush.end) this.waitBy(this.ambush.place, BESIDE);
    else if (this.fallen) this.waitBy(this.fallen.transform.position);
    else this.walker.walkTo(this.nextPlace());
  }

  /** Somebody comes to the rescue. */
  private isDefending({ transform }: GameEntity): boolean {
    return this.prey !== undefined && this.prey.transform.position.distanceTo(transform.position) < GUARD;
  }

  /** Until it can lay the circle again, that has done its work, or somebody comes out. */
  private waitBy(place: Vector3, distance = CIRCLE): void {
    if (this.distanceTo(place) > distance) this.walker.walkTo(place);
    else this.walker.stop();
  }

  private look(): void {
    this.nextLook = matchTimer.now + this.habits.attention;
    // It remembers where somebody lies: the way there may lead out of earshot.
    const isStillThere = this.fallen && liesThere(this.fallen.stateSystem);
    this.fallen = this.nearest(liesThere) ?? (isStillThere ? this.fallen : undefined);
    this.held = this.nearest(({ isAbsorb, isOut }) => isAbsorb && !isOut);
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

  /** Of those whom it notices. It stays with its prey: between two floors it would go up and down for ever. */
  private nearest(fits: (state: State) => boolean): GameEntity | undefined {
    const place = this.started.match.roleEntity.transform.position;
    const hiders = this.started.match.hiderEntities.filter((hider) => fits(hider.stateSystem) && this.notices(hider));
    const cost = (hider: GameEntity) => roughWay(place, hider.transform.position) - (hider === this.prey ? LOYALTY : 0);
    return hiders.toSorted((a, b) => cost(a) - cost(b))[0];
  }

  /** On the screen, or by the arrow that points to who is in earshot. */
  private notices(hider: GameEntity): boolean {
    const { transform, roleData } = this.started.match.roleEntity;
    const eyes = transform.position;
    eyes.y += EYES;
    const distance = this.distanceTo(hider.transform.position);
    return distance < roleData.cfg.hearDistance || (distance < SIGHT && hasFreeView(eyes, hider));
  }

  /** It goes from crystal to crystal, and guards the gate in the end. */
  private nextPlace(): Vector3 {
    return this.started.match.mapMgr.curMap.endAniSp.active ? gatePlace : this.nextCrystal();
  }

  private nextCrystal(): Vector3 {
    const crystals = this.started.match.machines.filter(({ ismachine }) => ismachine);
    const here = crystals.find(({ checkPos }) => this.distanceTo(checkPos) < CRYSTAL);
    if (here) this.visited.set(here, matchTimer.now);
    const order = (crystal: MachineObject) => this.distanceTo(crystal.checkPos) + (matchTimer.now - (this.visited.get(crystal) ?? -Infinity) < FORGETS ? 1000 : 0);
    return crystals.toSorted((a, b) => order(a) - order(b))[0].checkPos;
  }

  private distanceTo(place: Vector3): number {
    return this.started.match.roleEntity.transform.position.distanceTo(place);
  }
}
