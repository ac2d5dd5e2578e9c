import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import { matchTimer } from "../../src/engine/time/matchTimer.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import type { MachineObject } from "../../src/framework/match/MachineObject.ts";
import { fullMachine } from "../../src/framework/match/fullMachine.ts";
import { MachineState } from "../../src/framework/match/MachineState.ts";
import { eyesOf, hasFreeView } from "../../src/systems/hasFreeView.ts";
import { hunterOf } from "../../src/systems/hunterOf.ts";
import type { Match } from "../../src/world/Match.ts";

/** What players would call stupid in computer characters. */
export const follies = {
  idleCatcher: "a catcher stands before its prey for 10 s and doesn't strike",
  sameMachine: "a hider flees from the same machine three times in a row, and another one is free",
  intoArms: "a hider runs 2 m or more into its hunter's arms",
  worksOn: "a timid hider still works 8 s after a catcher came beside it",
} as const;
export type Folly = keyof typeof follies;

/** Metres and ms from which a catcher should have struck. */
const IDLE = { reach: 3.5, time: 10_000 };
const TIMES = 3;
/** Metres that a hider runs towards its hunter, and from which it sees that it does. */
const ARMS = { way: 2, sight: 8 };
const BESIDE = { reach: 2, time: 8000 };
const OBLIGED = ["BeControlByTarget", "TreatTarget"] as const;

interface Watched {
  /** ms since when a catcher could strike; since when a hider works with one beside it. */
  since: number | undefined;
  place: Vector3;
  /** Metres towards its hunter */
  approach: number;
  /** At which it works, or to which it goes. */
  machine: MachineObject | undefined;
  /** From which it fled last, and how often. */
  fledFrom: MachineObject | undefined;
  times: number;
  flees: boolean;
}

/** Looks on, and counts what computer characters do that players would call stupid. */
export class FollyWatch {
  readonly counts: Record<Folly, number> = { idleCatcher: 0, sameMachine: 0, intoArms: 0, worksOn: 0 };
  private readonly watched = new Map<GameEntity, Watched>();

  constructor(private readonly match: Match) {}

  /** Called before each tick. */
  look(): void {
    const { monsterCampEntities, hiderEntities } = this.match;
    for (const catcher of monsterCampEntities) if (!catcher.isMainRole) this.lookAtCatcher(catcher);
    for (const hider of hiderEntities) if (!hider.isMainRole && hider.model) this.lookAtHider(hider);
  }

  private of(entity: GameEntity): Watched {
    const known = this.watched.get(entity);
    const place = entity.transform.position;
    const fresh = { since: undefined, place, approach: 0, machine: undefined, fledFrom: undefined, times: 0, flees: false };
    if (!known) this.watched.set(entity, fresh);
    return known ?? fresh;
  }

  private count(folly: Folly): void {
    this.counts[folly]++;
  }

  /** Counts once what has lasted for so long. */
  private time(seen: Watched, lasts: boolean, ms: number, folly: Folly): void {
    if (!lasts) seen.since = undefined;
    else if (matchTimer.now - (seen.since ??= matchTimer.now) >= ms) {
      this.count(folly);
      seen.since = Infinity;
    }
  }

  private lookAtCatcher(catcher: GameEntity): void {
    this.time(this.of(catcher), this.couldStrike(catcher), IDLE.time, "idleCatcher");
  }

  private couldStrike(catcher: GameEntity): boolean {
    const { isPause, stateSystem, attrSystem, hatredSystem, skillSystem, mind, transform } = catcher;
    const prey = hatredSystem.target;
    if (isPause || !prey?.stateSystem.canBeAttack() || prey.transform.position.distanceTo(transform.position) > IDLE.reach) return false;
    const isHeld = stateSystem.beTraction || skillSystem.beAttkSkills.length > 0 || !attrSystem.canUseSkills;
    return !isHeld && !mind.database.getDataByName("SelSkill") && hasFreeView(eyesOf(catcher), prey);
  }

  private lookAtHider(hider: GameEntity): void {
    const seen = this.of(hider);
    const { stateSystem, memorySystem, attrSystem } = hider;
    const flees = stateSystem.isUp && !stateSystem.isHide && memorySystem.beHatredOriginMonster !== undefined;
    if (flees && !seen.flees && seen.machine) this.flee(seen, seen.machine);
    seen.flees = flees;
    seen.machine = hider.mind.database.getDataByName("TargetMahine") ?? undefined;
    this.measureApproach(hider, seen);
    this.time(seen, stateSystem.isControlMachine && attrSystem.canEscape && !memorySystem.isDaring && (seen.since !== undefined || this.hasCatcherBeside(hider)), BESIDE.time, "worksOn");
  }

  private flee(seen: Watched, machine: MachineObject): void {
    seen.times = seen.fledFrom === machine ? seen.times + 1 : 1;
    seen.fledFrom = machine;
    const { machines, machineMStates, hiderEntities } = this.match;
    const claimed = new Set(hiderEntities.map(({ bttree }) => bttree?.database.getDataByName("TargetMahine")));
    const isFree = (other: MachineObject) =>
      other.ismachine && other.state === MachineState.StandBy && !machineMStates[other._index].isUsed() && !claimed.has(other);
    if (seen.times < TIMES || !machines.some((other) => other !== machine && isFree(other))) return;
    seen.times = 0;
    this.count("sameMachine");
  }

  /** Who helps a friend has to, and the only way out may lead there. */
  private measureApproach(hider: GameEntity, seen: Watched): void {
    const place = hider.transform.position;
    const step = place.clone().sub(seen.place);
    seen.place = place;
    // A catcher's spell may call it.
    const { isUp, isHide, isMove } = hider.stateSystem;
    const { machines, monsterCampEntities } = this.match;
    const isToLeave = machines.every(({ ismachine, waterPro }) => !ismachine || waterPro >= fullMachine);
    const isFree = isUp && !isHide && isMove && !isToLeave && !OBLIGED.some((slot) => hider.mind.database.getDataByName(slot));
    const hunter = isFree ? (hunterOf(hider) ?? monsterCampEntities.find(({ isMainRole, isPause }) => isMainRole && !isPause)) : undefined;
    const way = hunter?.transform.position.sub(place);
    if (!hunter || !way || way.length() > ARMS.sight || !hasFreeView(eyesOf(hider), hunter)) return void (seen.approach = 0);
    const before = seen.approach;
    seen.approach = Math.max(0, before + step.dot(way.normalize()));
    if (before < ARMS.way && seen.approach >= ARMS.way) this.count("intoArms");
  }

  private hasCatcherBeside(hider: GameEntity): boolean {
    const place = hider.transform.position;
    const isBeside = (catcher: GameEntity) => !catcher.isPause && catcher.transform.position.distanceTo(place) < BESIDE.reach;
    return this.match.monsterCampEntities.some((catcher) => isBeside(catcher) && hasFreeView(eyesOf(hider), catcher));
  }
}
