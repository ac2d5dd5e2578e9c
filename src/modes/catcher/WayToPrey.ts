import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import { announce } from "../../framework/match/announce.ts";
import { gatePlace } from "../../framework/match/gatePlace.ts";
import { nearestFallen } from "../../skills/nearestFallen.ts";
import { countCaught } from "../../systems/countCaught.ts";
import { eyesOf, hasFreeView } from "../../systems/hasFreeView.ts";
import { roughWay } from "../../systems/memory/roughWay.ts";
import type { Match } from "../../world/Match.ts";
import { whereabouts } from "../../framework/geometry/whereabouts.ts";
import { LeadingVein } from "../../world/veins/LeadingVein.ts";
import { PlacesOf } from "../../world/veins/PlacesOf.ts";
import { veinColours } from "../../world/veins/veinColours.ts";
import { yawOf } from "../../world/camera/yawOf.ts";
import { sideOfLight } from "../play/sideOfLight.ts";
import { easiestPrey } from "./easiestPrey.ts";
import { remarkOnLight } from "./remarkOnLight.ts";

/** ms between two looks round, and for which nobody has been near. */
const LOOK = 200;
const LOST = 600;
/** The same once the player has caught somebody: then he has to search. */
const COLD = 1000;
/** ms for which it stays with prey that is out of sight while others aren't. */
const LOYAL = 3000;
/** ms without prey, and metres of light that are soon run. */
const CALM = 3000;
const SHORT = 18;
/** ms for which who has just lost prey out of sight is still after it. */
const HOT = 10_000;
/** Metres between two looks that nobody runs. */
const LEAP = 6;
/** Metres from which a hunter sees somebody, and needs no light any more, and from which he sees somebody at all; from which he stands before who hides, and has to do with who lies there. */
const SIGHT = 16;
const FAR = 25;
const NEAR = 10;
const DOOR = 3;
const FALLEN = 12;
/** Metres above or below, as on the same stairs: from a gallery one doesn't get down to whom one sees. */
const STAIRS = 4.5;
/** And up to which he watches a puppet being pulled up, and steps that he takes meanwhile: who is farther has gone on. */
const WATCHES = 6;
const STEPS = 1.2;
/** ms for which he does so: then he learns where to go next, while the puppet still rises. */
const SHOW = 3500;
/** The same in which a thumb that pushes ahead means the next prey, wherever the light leads: he only looked at the puppet. */
const GOES_ON = 6000;
/** Metres from the gate at which it guards that, and looks into the hall. */
const GUARD = 8;
/** Cosine of the angle to the edge of a wide picture. */
const IN_PICTURE = 0.62;
/** Degrees from above at which the hunt begins, and for how many ms. */
const OVERVIEW = { pitch: 20, time: 3500 } as const;
/** Metres to prey in sight that counts more than whom one hunts already, and to which nobody has to be led. */
const AT_HAND = 6;

/**
 * Chooses the one prey of a player who hunts: whom he saw last, else whom he gets soonest. While he has nobody in sight, light in the floor leads
 * there, until he has caught one: then it comes only to who has searched in vain. In the end it leads to the gate.
 */
export class WayToPrey {
  private readonly vein: LeadingVein;
  private readonly places = new PlacesOf();
  /** Where each hider was at the last look. */
  private readonly placesBefore = new Map<GameEntity, Vector3>();
  private seenAt = -Infinity;
  private preyAt = -Infinity;
  private isInSight = false;
  /** Where he stood before a puppet was pulled up, and when that began. */
  private stood: Vector3 | undefined;
  private stoodAt = -Infinity;
  /** Since when the light shines. */
  private litAt = Infinity;

  constructor(private readonly match: Match) {
    this.vein = new LeadingVein(match);
    matchTimer.loop(LOOK, this, this.look);
  }

  /** The hunt begins: hunter and view look along the light, from further above for a moment, so that one sees where it flows. */
  begin(): void {
    this.look();
    const { roleEntity: { transform }, mapMgr: { cameraScript } } = this.match;
    const { next } = this.vein;
    if (!next) return;
    const yaw = yawOf(next.clone().sub(transform.position));
    transform.localRotationEuler = new Vector3(0, yaw + 180, 0);
    const { cameraRtX } = cameraScript;
    cameraScript.setCameraPos(-yaw, OVERVIEW.pitch);
    // A finger may have chosen another one.
    matchTimer.once(OVERVIEW.time, this, () => cameraScript.cameraRtX === OVERVIEW.pitch && (cameraScript.cameraRtX = cameraRtX));
  }

  private look(): void {
    const { match } = this;
    const { roleEntity, mapMgr: { curMap } } = match;
    if (!curMap.bossIsShow) return;
    if (!this.stood || !this.isPuppetBeside) [this.stood, this.stoodAt] = [roleEntity.transform.position, matchTimer.now];
    const up = match.hiderEntities.filter(({ stateSystem }) => stateSystem.isUp).sort((a, b) => this.metres(a) - this.metres(b));
    // Who is at arm's length counts wherever the view is turned.
    const seen = up.filter((hider) => this.isAtHand(hider) || this.sees(hider));
    if (seen.length) this.heed(seen);
    const victim = nearestFallen(roleEntity, FALLEN)?.stateSystem;
    // Who is bound in the circle turns by itself: one may go on.
    const isBusy = victim !== undefined && (!victim.isAbsorb || victim.isBeTreat);
    if (isBusy || seen.some((hider) => this.metres(hider) < NEAR)) this.seenAt = matchTimer.now;
    this.isInSight = up.some((hider) => this.sees(hider, FAR));
    this.tellOfLeaps();
    match.prey = this.choose(up);
    if (curMap.endAniSp.active) return this.leadToGate();
    this.lead(match.prey && this.isLost ? this.places.of(match.prey) : undefined);
  }

  /** What a beginner reads of the light, while nobody is in the picture whom he would rather follow. */
  get remark(): string | undefined {
    return this.isLit && !this.isInSight ? remarkOnLight(this.match, this.vein, matchTimer.now - this.litAt) : undefined;
  }

  /** Nobody is at hand, or nearly: there is time to learn something. */
  get isCalm(): boolean {
    return !this.isPuppetMade && matchTimer.now - this.seenAt > CALM && !(this.isLit && this.vein.metres < SHORT);
  }

  /** He is after somebody, or nearly at hand, though a wall may be between. */
  get isChase(): boolean {
    return !this.isCalm || matchTimer.now - this.seenAt < HOT;
  }

  /** Light leads somewhere, and it is time to speak of it. */
  get isLit(): boolean {
    return this.litAt < Infinity && !this.isPuppetMade;
  }

  /** And it is in the picture. */
  get isSeen(): boolean {
    return this.isLit && !sideOfLight(this.match, this.vein);
  }

  /** He watches how one is pulled up. The light shines meanwhile for who goes on at once. */
  private get isPuppetMade(): boolean {
    const { position } = this.match.roleEntity.transform;
    return this.isPuppetBeside && matchTimer.now - this.stoodAt < SHOW && (this.stood?.distanceTo(position) ?? 0) < STEPS;
  }

  private get isPuppetBeside(): boolean {
    return this.match.monsterCampEntities.some((puppet) => puppet.stateSystem.isPulledUp && this.metres(puppet) < WATCHES);
  }

  /** Some props and skills carry prey off: the hunter learns why it is gone, and where to. */
  private tellOfLeaps(): void {
    for (const hider of this.match.hiderEntities) {
      const { position } = hider.transform;
      const before = this.placesBefore.get(hider) ?? position;
      this.placesBefore.set(hider, position);
      if (hider !== this.match.prey || before.distanceTo(position) < LEAP) continue;
      this.seenAt = -Infinity;
      const desc1 = `一闪，逃到了${whereabouts(this.match.roleEntity, position)}`;
      announce(this.match, { name1: hider.roleData.getName(), desc1, headType: 1 });
    }
  }

  /** He needs the light. */
  private get isLost(): boolean {
    return matchTimer.now - this.seenAt > (countCaught(this.match.roleEntity) ? COLD : LOST);
  }

  private leadToGate(): void {
    const { roleEntity } = this.match;
    this.vein.colour = veinColours.wayOut;
    const isBusy = isInReach(roleEntity.transform.position, gatePlace, GUARD) || nearestFallen(roleEntity);
    this.lead(isBusy ? undefined : gatePlace);
  }

  /** Whom it hunts already stays its prey, though another one runs through the picture; but not one out of sight when another is at hand. */
  private heed(seen: readonly GameEntity[]): void {
    const { now } = matchTimer;
    const { match } = this;
    if (match.prey && seen.includes(match.prey)) this.preyAt = now;
    else if (now - this.preyAt > LOYAL || this.metres(seen[0]) < AT_HAND) [match.prey, this.preyAt] = [seen[0], now];
  }

  private lead(goal: Vector3 | undefined): void {
    const { vein, match } = this;
    if (goal) vein.leadTo([goal]);
    else vein.goDark();
    this.litAt = goal ? Math.min(this.litAt, matchTimer.now) : Infinity;
    // Who stays sees a puppet made.
    const { next, beyond, grownAt } = vein;
    const isTurned = nearestFallen(match.roleEntity, FALLEN) || this.isPuppetMade;
    match.mapMgr.cameraScript.leadAlong(isTurned ? undefined : { next, beyond, goal: vein.goal, grownAt, turnsBack: this.isPuppetBeside && matchTimer.now - this.stoodAt < GOES_ON });
  }

  /** Whom one saw just now, else whom one gets soonest. */
  private choose(up: readonly GameEntity[]): GameEntity | undefined {
    const { prey, hiderEntities, roleEntity } = this.match;
    const left = hiderEntities.filter((hider) => up.includes(hider) || (hider.stateSystem.isDown && !hider.stateSystem.isAbsorb));
    const isFresh = matchTimer.now - this.preyAt < LOYAL;
    return prey && isFresh && left.includes(prey) ? prey : easiestPrey(roleEntity, left, this.preyAt === -Infinity);
  }

  private metres({ transform }: GameEntity): number {
    return roughWay(this.match.roleEntity.transform.position, transform.position);
  }

  /** Where one needn't be led: beside the picture a circle shows it. */
  private isAtHand(hider: GameEntity): boolean {
    const { roleEntity } = this.match;
    const isNear = !hider.stateSystem.isHide && isInReach(roleEntity.transform.position, hider.transform.position, AT_HAND);
    return isNear && hasFreeView(eyesOf(roleEntity), hider);
  }

  private sees(hider: GameEntity, sight = SIGHT): boolean {
    const { roleEntity, mapMgr } = this.match;
    const [here, there] = [roleEntity.transform.position, hider.transform.position];
    if (!isInReach(here, there, hider.stateSystem.isHide ? DOOR : sight, STAIRS)) return false;
    return there.sub(here).setY(0).normalize().dot(mapMgr.cameraScript.viewWay) > IN_PICTURE && hasFreeView(eyesOf(roleEntity), hider);
  }
}
