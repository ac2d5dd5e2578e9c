import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { gatePlace } from "../../src/framework/match/gatePlace.ts";
import type { MachineObject } from "../../src/framework/match/MachineObject.ts";
import { NavMgr } from "../../src/framework/navigation/NavMgr.ts";
import { hasFreeView } from "../../src/systems/hasFreeView.ts";
import { roughWay } from "../../src/systems/memory/roughWay.ts";
import { expert, type Habits } from "./Habits.ts";
import type { Match } from "../../src/world/Match.ts";
import type { PlayedMatch } from "./PlayedHud.ts";
import type { StandIn } from "./StandIn.ts";
import { Walker } from "./Walker.ts";

/** Metres from which the catcher strikes. */
const STRIKE_DISTANCE = 3;
/** Skill id → metres from which the catcher uses it, where that is more than `STRIKE_DISTANCE`. */
const SKILL_DISTANCES: Readonly<Record<number, number>> = { 202: 20, 203: 7, 205: 20, 208: 10 };
/** Metres from a fallen hider at which the catcher lays its circle. */
const CIRCLE_DISTANCE = 3.5;
const SIGHT_DISTANCE = 20;
/** Metres around a hider in the circle within which the catcher attacks other hiders. */
const GUARD_DISTANCE = 12;
/** Metres from a character's feet to its eyes. */
const EYE_HEIGHT = 1.8;

/** Metres from which the catcher sees a hider enter a hide point. */
const WITNESS_DISTANCE = 10;
/** Metres from the ambush position at which the catcher stops. */
const AMBUSH_TOLERANCE = 0.5;
/** Metres from a hide point to the ambush position beside it: out of the hider's view, within reach of a blow. */
const AMBUSH_DISTANCE = 2.5;

/** Metres from which a crystal counts as searched. */
const SEARCH_DISTANCE = 5;
/** ms until the catcher returns to a searched crystal. */
const SEARCH_INTERVAL = 30_000;

/** Metres by which another hider has to be nearer than the present prey. */
const PREY_BONUS = 8;

/** ms for which the catcher follows prey that is out of sight. */
const TRACKING_TIME = 2000;

type Button = "setTransferBtnClick" | "setSkillBtnClick" | "setAttkBtnClick";

type State = GameEntity["stateSystem"];

const isPrey = ({ isFall, isHide, isOut }: State): boolean => !isFall && !isHide && !isOut;
const isHelpless = ({ isFall, isAbsorb }: State): boolean => isFall && !isAbsorb;

/** Where a catcher can wait for a hider without being seen from the hide point nearest to `position`. */
function ambushPosition({ hidePoints }: Match, position: Vector3): Vector3 {
  const [{ checkPos, camera }] = hidePoints.toSorted(
    (a, b) => a.checkPos.distanceToSquared(position) - b.checkPos.distanceToSquared(position),
  );
  const { x, z } = camera.transform.forward.setY(0).normalize();
  const sides = [-AMBUSH_DISTANCE, AMBUSH_DISTANCE].map(
    (aside) => new Vector3(checkPos.x + z * aside, checkPos.y, checkPos.z - x * aside),
  );
  const reached = sides.map((side) => NavMgr.instance.step(checkPos, side) ?? checkPos);
  return reached.toSorted((a, b) => b.distanceToSquared(checkPos) - a.distanceToSquared(checkPos))[0];
}

/** Plays a catcher: it strikes hiders, waits beside hide points, turns fallen hiders into puppets, and patrols the crystals. */
export class Catcher implements StandIn {
  private readonly walker: Walker;
  private nextLook = 0;
  private fallen: GameEntity | undefined;
  private prey: GameEntity | undefined;
  /** Hider in the circle. */
  private prisoner: GameEntity | undefined;
  private lastSeen = 0;
  /** Where the catcher waits for a hidden hider, and until when. */
  private ambush: { position: Vector3; end: number } | undefined;
  /** Crystal → time of the last visit. */
  private readonly visits = new Map<MachineObject, number>();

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
    if (this.fallen && hud.isReady("setTransferBtnClick"))
      this.approach(this.fallen, CIRCLE_DISTANCE, "setTransferBtnClick");
    else if (this.prisoner && !this.isDefending(this.prisoner)) this.waitBy(this.prisoner.transform.position);
    else if (this.prey) this.hunt(this.prey);
    else if (this.ambush && matchTimer.now < this.ambush.end) this.waitBy(this.ambush.position, AMBUSH_TOLERANCE);
    else if (this.fallen) this.waitBy(this.fallen.transform.position);
    else this.walker.walkTo(this.nextPlace());
  }

  /** Another hider is near the prisoner. */
  private isDefending({ transform }: GameEntity): boolean {
    return this.prey !== undefined && this.prey.transform.position.distanceTo(transform.position) < GUARD_DISTANCE;
  }

  private waitBy(place: Vector3, distance = CIRCLE_DISTANCE): void {
    if (this.distanceTo(place) > distance) this.walker.walkTo(place);
    else this.walker.stop();
  }

  private look(): void {
    this.nextLook = matchTimer.now + this.habits.attention;
    // A fallen hider is remembered, since the way there may lead out of sight.
    const isStillThere = this.fallen && isHelpless(this.fallen.stateSystem);
    this.fallen = this.nearest(isHelpless) ?? (isStillThere ? this.fallen : undefined);
    this.prisoner = this.nearest(({ isAbsorb, isOut }) => isAbsorb && !isOut);
    const prey = this.nearest(isPrey);
    if (prey) {
      this.lastSeen = matchTimer.now;
      this.ambush = undefined;
    } else if (this.prey?.stateSystem.isHide) this.startAmbush(this.prey);
    const isTracked = this.prey && isPrey(this.prey.stateSystem) && matchTimer.now - this.lastSeen < TRACKING_TIME;
    this.prey = prey ?? (isTracked ? this.prey : undefined);
  }

  private startAmbush({ transform }: GameEntity): void {
    const { position } = transform;
    if (!this.habits.lurking || this.distanceTo(position) > WITNESS_DISTANCE) return;
    this.ambush = { position: ambushPosition(this.started.match, position), end: matchTimer.now + this.habits.lurking };
  }

  private hunt(prey: GameEntity): void {
    const { hud } = this.started;
    if (!this.habits.usesSkills) return this.approach(prey, STRIKE_DISTANCE, "setAttkBtnClick");
    if (hud.isReady("setCallBtnClick")) hud.press("setCallBtnClick");
    const [skill] = this.started.match.roleEntity.roleData.skinCfg.skillID;
    if (hud.isReady("setSkillBtnClick"))
      this.approach(prey, SKILL_DISTANCES[skill] ?? STRIKE_DISTANCE, "setSkillBtnClick");
    this.approach(prey, STRIKE_DISTANCE, "setAttkBtnClick");
  }

  private approach({ transform }: GameEntity, distance: number, button: Button): void {
    this.walker.walkTo(transform.position);
    if (this.distanceTo(transform.position) <= distance) this.started.hud.press(button);
  }

  /** Nearest noticed hider; `PREY_BONUS` keeps the catcher from changing its prey all the time. */
  private nearest(fits: (state: State) => boolean): GameEntity | undefined {
    const place = this.started.match.roleEntity.transform.position;
    const hiders = this.started.match.hiderEntities.filter((hider) => fits(hider.stateSystem) && this.notices(hider));
    const cost = (hider: GameEntity) =>
      roughWay(place, hider.transform.position) - (hider === this.prey ? PREY_BONUS : 0);
    return hiders.toSorted((a, b) => cost(a) - cost(b))[0];
  }

  /** A player notices hiders on the screen, or by the arrow that points to noises. */
  private notices(hider: GameEntity): boolean {
    const { transform, roleData } = this.started.match.roleEntity;
    const eyes = transform.position;
    eyes.y += EYE_HEIGHT;
    const distance = this.distanceTo(hider.transform.position);
    return distance < roleData.cfg.hearDistance || (distance < SIGHT_DISTANCE && hasFreeView(eyes, hider));
  }

  /** The gate once it can be opened; before that the next crystal. */
  private nextPlace(): Vector3 {
    return this.started.match.mapMgr.curMap.endAniSp.active ? gatePlace : this.nextCrystal();
  }

  private nextCrystal(): Vector3 {
    const crystals = this.started.match.machines.filter(({ ismachine }) => ismachine);
    const here = crystals.find(({ checkPos }) => this.distanceTo(checkPos) < SEARCH_DISTANCE);
    if (here) this.visits.set(here, matchTimer.now);
    const order = (crystal: MachineObject) =>
      this.distanceTo(crystal.checkPos) +
      (matchTimer.now - (this.visits.get(crystal) ?? -Infinity) < SEARCH_INTERVAL ? 1000 : 0);
    return crystals.toSorted((a, b) => order(a) - order(b))[0].checkPos;
  }

  private distanceTo(place: Vector3): number {
    return this.started.match.roleEntity.transform.position.distanceTo(place);
  }
}
