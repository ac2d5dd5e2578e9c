import type { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { nearestOf } from "./nearestOf.ts";

const RADIANS = Math.PI / 180;
/** Metres from which a hunter's view heeds who stands, and who lies or hides there; and who lies there while it waits: puppets are made from afar, too. */
const PREY = 7.5;
const AT_FEET = 4;
const RITE = 8;
/** The same from which it no longer watches how its puppet gets up, unless it has waited there: it has turned to others. */
const WATCHES = 3.5;
/** Metres to a place to hide from which on whoever runs at it, or strikes it, looks at its open side. */
const LAIR = 2.6;
/** Degrees beside its way up to which a hunter who runs still goes after somebody. */
const AFTER = 100;
/** The same of who lies there, or has just become its puppet: one runs on past that one. */
const TOWARDS = 50;
/** ms for which prey that slips past still counts as ahead, while the thumb stays, and metres that it runs from one look to the next. */
const SLIPS = 2500;
export const STRIDE = 1.2;
/** Metres a tick below which a hunter waits. */
const RESTS = 0.01;

/** Where a hunter has to run to get to prey, and where that one is. */
export interface WayToPrey {
  next: Vector3;
  prey: Vector3;
}

/** Whom a hunter can see: places of feet. */
export interface InSight {
  /** `lying`: or has felled. */
  foes(lying?: boolean): readonly Vector3[];
  /** To prey in sight, or that has just been. `own`: where whom it is after was at the last look. */
  waysToPrey(own?: Vector3): readonly WayToPrey[];
  lairs(): readonly Vector3[];
  /** Puppets that are being pulled up. */
  rising(): readonly Vector3[];
}

interface Hunter {
  feet: Vector3;
  /** Metres a tick. */
  speed: Vector3;
  /** Where the thumb pushes: it decides who is hunted. */
  heading: Vector3;
  isSteered: boolean;
  /** Where a finger has just turned the view: while the thumb rests, that decides it. */
  looks: Vector3 | undefined;
  /** ms when it last pushed elsewhere. */
  pushedAt: number;
  strikes: boolean;
}

/** Decides whom a hunter's view shows, and after whom it turns. */
export class Quarry {
  /** Shown beside the hunter, the first before all. */
  shown: readonly Vector3[] = [];
  /** Followed by the view. */
  followed: readonly Vector3[] = [];
  /** Who is shown sits in a place to hide. */
  hides = false;
  /** Who is shown is up, and runs. */
  chases = false;
  /** Who is shown lies there, and the hunter stays. */
  tends = false;
  /** The first whom it follows has just slipped past, and the thumb is still where it was. */
  slips = false;
  /** Where it has waited beside whom it felled, and not gone since. */
  private waitsBy: Vector3 | undefined;
  /** Where the first whom it follows was. */
  private prey: Vector3 | undefined;
  /** ms when the first whom it follows was last before it. */
  private aheadAt = -Infinity;

  /** Called a few times a second. Who stands comes before who lies there; where a hunter waits with nobody there, it looks at the place in which somebody hides. */
  look(sight: InSight, { feet, speed, heading, isSteered, looks, pushedAt, strikes: isStriking }: Hunter): void {
    // Who casts a spell beside whom it has felled goes on looking at that one.
    const strikes = isStriking && !looks && (!this.tends || nearestOf(sight.foes(), feet, AT_FEET).length > 0);
    const before = this.followed.at(0);
    const isAhead = (place: Vector3, degrees = AFTER, way = heading) => way.angleTo(place.clone().sub(feet)) < degrees * RADIANS;
    if (before && isAhead(before)) this.aheadAt = matchTimer.now;
    const maySlip = before !== undefined && pushedAt < this.aheadAt && matchTimer.now - this.aheadAt < SLIPS;
    const ways = sight.waysToPrey(this.prey);
    const last = this.prey;
    const isSame = (prey: Vector3) => last !== undefined && prey.distanceTo(last) < STRIDE;
    const first = ways.find(({ prey }) => isSame(prey))?.next ?? before;
    // It may have got behind the hunter since the last look.
    this.slips = maySlip && !isAhead(first!);
    const wish = isSteered ? heading : looks;
    // No view turns to whom thumb or finger leaves behind; but prey slips past it before anybody can push elsewhere.
    const heeds = (next: Vector3, prey = next) => !wish || isAhead(next, AFTER, wish) || (this.slips && isSame(prey));
    const way = this.slips ? undefined : heading;
    const seen = sight.foes(strikes);
    const up = nearestOf(seen.filter((place) => heeds(place)), feet, PREY, way, last);
    // Whoever comes to the rescue comes to who lies there: the view needn't turn.
    const staysBeside = this.tends && !isSteered && !strikes;
    const isFree = !up.length || staysBeside || up[0].distanceTo(feet) > AT_FEET;
    const runsOn = isSteered && !strikes;
    const lies = (place: Vector3) => strikes || !seen.some((one) => one.equals(place));
    const rests = !isSteered && speed.length() < RESTS;
    // Whoever stands before a wardrobe searches that, and not for others further off; who runs at one, or strikes it, sees who comes out.
    const runsAtLair = (place: Vector3) => !up.length && isAhead(place, this.hides ? AFTER : TOWARDS);
    const lairs = isFree ? nearestOf(sight.lairs(), feet, rests ? AT_FEET : LAIR).filter((place) => rests || isStriking || runsAtLair(place)) : [];
    const reach = rests && !lairs.length ? RITE : AT_FEET;
    const rising = sight.rising().filter((place) => place.distanceTo(feet) < WATCHES || (this.waitsBy && this.waitsBy.distanceTo(place) < STRIDE));
    const fallen = isFree ? nearestOf([...sight.foes(true).filter(lies), ...rising], feet, reach).filter((place) => !runsOn || isAhead(place, TOWARDS)) : [];
    const waits = (rests && !up.length) || lairs.length > 0;
    // Whom it strikes may have fallen by that.
    const isDown = fallen.length > 0 || (strikes && up.length > 0 && !sight.foes().some((one) => one.equals(up[0])));
    this.hides = waits && !isDown;
    this.chases = !waits && !isDown;
    this.tends = isDown && !isSteered;
    this.shown = fallen.length ? fallen : waits ? lairs : up;
    if (isSteered) this.waitsBy = undefined;
    else if (this.tends) this.waitsBy = this.shown[0];
    // Also while it strikes, lest a trail miss the door that prey takes meanwhile.
    const heeded = ways.filter(({ next, prey }) => heeds(next, prey)).map(({ next }) => next);
    const waysToPrey = nearestOf(heeded, feet, Infinity, way, first);
    const isAtWork = ((waits && rests) || strikes) && this.shown.length > 0;
    this.followed = fallen.length ? [] : isAtWork ? this.shown : waysToPrey;
    this.prey = ways.find(({ next }) => next === this.followed.at(0))?.prey ?? this.followed.at(0);
    // At a door the picture shows the way through it, not the wall beside it.
    if (!up.length && !fallen.length && this.followed.length) this.shown = this.followed;
  }
}
