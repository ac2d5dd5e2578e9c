import { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import { type ArmSpace, EDGE, type Moment } from "./ArmSpace.ts";
import { isBlocked } from "./isBlocked.ts";
import { type Seat, seatBesideVictim } from "./seatBesideVictim.ts";
import { MIDDLE, turnToBoth } from "./turnToBoth.ts";
import { wallHit } from "./wallHit.ts";
import { yawOf } from "./yawOf.ts";

const RADIANS = Math.PI / 180;
/** Degrees from the present seat, and shares of the usual distance, at which it looks for a better one; ticks from one look to the next. */
const STEPS = [0, -12, 12, -26, 26, -45, 45, -75, 75];
const SHARES = [1, 1.3, 0.8, 0.6, 0.45];
const PAUSE = 5;
/** Ticks by which it looks ahead. */
const AHEAD = 10;
/** Looks at two who rest after which the seat stays: from each place on its way there another one may seem better. */
const SETTLED = 20;
/** The same after which it is where it can get to, and degrees from there to its seat. */
const LONG = 40;
const ASTRAY = 8;
/** Metres that prey runs at most in that time, and a tick from which on a hunter runs. */
const STRIDE = 1;
const RUNS = 0.01;
/** Metres by which who lies there may crawl until the camera looks for another seat. */
const CRAWLS = 0.4;
/** The same by which the hunter may be drawn further from that one. */
const STEPS_ASIDE = 0.35;
/** Metres above the feet at which prey is to be seen. */
const CHEST = 1;
/** Metres from the camera from which on somebody is seen from head to foot. */
const WHOLE = 2.9;
/** Metres to which it comes after a hunter who has gone through a door. */
const FOLLOWS = 2.5;
/** Metres from who reels below which one would see little but that one's back, as in a corner. */
const CRAMPED = 1.6;
/** Metres from the middle of a hunter to the edge of what its body and weapon hide while it runs, and while it stands and strikes; and to that of its prey. */
const HUNTER = { runs: 0.6, rests: 0.9 } as const;
const PREY = 0.3;
/** Degrees from the middle of the picture at which walls are looked for, and metres from which on they aren't close. */
const ACROSS = [-48, -30, -12, 12, 30, 48];
const AIRY = 1.9;
/** Degrees between a player and whoever struck it, from there, up to which both are clear of stick and buttons. */
const STRUCK = 64;
/** What it costs: each degree that the two don't fit into the picture, or that the one who struck is under a button, or by which one hides the other, most for who hunts; each metre that one is too close, and for who reels; a wall before the prey, the frame of a door before one of them; a wall right at the lens. */
const SIGHT = { spread: 2, lost: 4, back: { hunter: 20, other: 9 }, near: 30, cramped: 300, wall: 100, frame: 20, crowds: 45 } as const;
/** Degrees from behind a hunter who looks at its prey from which on "forward" leads past that one, in a chase; and from which on one sees the hunter's face, and the side of a wardrobe rather than its door; and beside whoever struck the player, from behind whom that one looks large, and the player small. */
const ASKEW = { chases: 38, rests: 60, struck: 110 } as const;
/** Degrees from straight before a place to hide up to which one sees who sits there, and who tumbles out. */
const OPEN = 40;
/** Degrees from straight behind somebody's look within which it stays while the player chooses where to look: else one would run into the lens. */
const TOLD = 30;
/** The same of a hunter who stands beside whom it has felled, who runs nowhere. */
const LOOKED = 75;
/** The same of each degree that it isn't behind a hunter who runs after its prey, or stands, and beyond that; that it is beside the opening of a place to hide; that the picture turns, and against the player's will; of each degree and metre of the way there, and metre from the usual distance; and that it passes behind the back to the other side of the prey: hardly ever in a chase, since who runs would be on the other side of the picture, and miss doors. */
const MOVES = { after: 0.2, beside: 0.08, askew: { chases: 3, rests: 0.7, struck: 1.5 }, shut: 3, turn: 0.4, against: 2, way: 0.5, metre: 5, usual: { chases: 5, rests: 5, struck: 30 }, across: { chases: 200, others: 30 } } as const;

const place = new Vector3();
const way = new Vector3();

interface Fight {
  now: Moment;
  /** Where the hunter will be in so many ticks. */
  foresee(ticks: number): Moment;
  /** Its feet. */
  prey: Vector3;
  /** Metres a tick, of the hunter. */
  runs: Vector3;
  /** Whether the player lets the view turn to that side: degrees to the left. */
  mayTurn(degrees: number): boolean;
  /** A finger turns the view. */
  isFingered: boolean;
  /** One plays the hunter. */
  hunts: boolean;
  /** Reels from a blow, and has chosen nothing since. */
  isStruck: boolean;
  /** The prey sits in a place to hide: all of them are open to the south. */
  hides: boolean;
  /** It runs, and the hunter after it. */
  chases: boolean;
  /** It lies there, and the hunter beside it. */
  tends: boolean;
}

/** Degrees to the right of straight behind a hunter who looks at its prey. */
const besidePrey = ({ now, prey }: Fight, angle: number): number => shortTurn(now.yaw + angle - yawOf(way.copy(prey).sub(now.neck)));

const paceOf = ({ isStruck, chases, mayTurn }: Fight): keyof typeof ASKEW => (isStruck ? "struck" : chases && (mayTurn(1) || mayTurn(-1)) ? "chases" : "rests");

/** Finds where a camera sees a hunter and its prey whole, beside each other and before no wall, as near as possible to where it is. */
export class FightSeat {
  private seat: Seat | undefined;
  private count = 0;
  /** 1 where the seat is to the right of that, -1 to the left. */
  private side = 0;
  /** Looks since one of them moved, or a finger turned the view. */
  private rested = 0;
  /** Whether the prey lay there at the last look. */
  private tended = false;
  /** A finger has turned the view since: it stays more or less behind the hunter then. */
  private isChosen = false;
  /** Where it lay when the seat beside it was last looked for anew. */
  private readonly victim = new Vector3(Infinity);
  /** The same of the hunter's neck. */
  private readonly hunter = new Vector3(Infinity);
  /** Where the prey was at the last look, and metres that it runs a tick. */
  private readonly lastPrey = new Vector3(Infinity);
  private readonly preySpeed = new Vector3();
  /** Of the prey, when the camera will be there. */
  private readonly chest = new Vector3();

  constructor(private readonly space: ArmSpace) {}

  /** The fight is over. */
  leave(): void {
    this.seat = undefined;
    this.side = 0;
  }

  /** The view has turned, and the seat stays. */
  viewTurned(degrees: number): void {
    if (this.seat) this.seat.angle -= degrees;
  }

  /** Called in each tick, with where the camera is. */
  choose(fight: Fight, angle: number, length: number): Seat {
    if (this.count++ % PAUSE === 0 || !this.seat) {
      const isTold = !fight.mayTurn(1) && !fight.mayTurn(-1);
      const { tends, now, prey } = fight;
      const staysThere = tends ? this.victim.distanceTo(prey) < CRAWLS && Math.hypot(this.hunter.x - now.neck.x, this.hunter.z - now.neck.z) < STEPS_ASIDE : this.lastPrey.distanceTo(prey) < RUNS;
      const rests = fight.runs.length() < RUNS && staysThere && !fight.isFingered && tends === this.tended;
      if (!rests) {
        this.victim.copy(prey);
        this.hunter.copy(now.neck);
      }
      this.rested = rests ? this.rested + 1 : 0;
      this.tended = tends;
      this.isChosen = tends && (fight.isFingered || this.isChosen);
      this.watchPrey(fight);
      // A post is in the way.
      if (this.rested === LONG && this.seat && Math.abs(this.seat.angle - angle) > ASTRAY) this.seat = { angle, length };
      if (this.rested < SETTLED || !this.seat) {
        this.seat = tends ? seatBesideVictim(this.space, now, prey, { angle, length }, this.isChosen ? LOOKED : 180) : this.search(fight, { angle, length }, isTold);
      }
    }
    const { angle: beside } = this.seat;
    const free = this.space.room(fight.now, beside, this.seat.length, EDGE);
    return { angle: beside, length: fight.chases ? this.space.lengthInRoom(fight.now, beside, free, FOLLOWS) : free };
  }

  /** Both run on while it goes there. */
  private watchPrey({ prey, runs }: Fight): void {
    const { lastPrey, preySpeed, chest } = this;
    if (lastPrey.distanceTo(prey) < STRIDE) preySpeed.copy(prey).sub(lastPrey).divideScalar(PAUSE);
    else preySpeed.copy(runs);
    lastPrey.copy(prey);
    chest.copy(prey).addScaledVector(preySpeed, AHEAD);
    chest.y += CHEST;
  }

  /** `isTold`: the player chooses where to look. */
  private search(fight: Fight, here: Seat, isTold: boolean): Seat {
    const { space } = this;
    const moment = { neck: fight.foresee(AHEAD).neck, yaw: fight.now.yaw };
    this.side ||= Math.sign(besidePrey(fight, here.angle));
    let least = Infinity;
    let best = here;
    for (const step of STEPS) {
      const angle = here.angle + step;
      const round = this.costOfAngle(fight, angle, isTold) + Math.abs(step) * MOVES.way;
      if (round >= least) continue;
      const room = space.room(moment, angle, space.back * Math.max(...SHARES), EDGE);
      for (const length of new Set(SHARES.map((share) => Math.min(room, space.back * share)))) {
        const seat = { angle, length };
        space.endAt(moment, angle, length, place);
        const turn = turnToBoth(place, moment.yaw, [moment.neck, this.chest]);
        const moves = round + this.costOfMoves(fight, length, here, turn);
        const cost = moves < least ? moves + this.costOfSight(moment, seat, fight, turn, least - moves) : Infinity;
        if (cost < least) [least, best] = [cost, seat];
      }
    }
    this.side = Math.sign(besidePrey(fight, best.angle));
    return best;
  }

  /** However long the arm is there. */
  private costOfAngle(fight: Fight, angle: number, isTold: boolean): number {
    const pace = paceOf(fight);
    const beside = besidePrey(fight, angle);
    const behind = Math.abs(beside);
    return (
      (isTold ? Math.max(0, Math.abs(shortTurn(angle)) - TOLD) * MOVES.against : 0) +
      (beside * this.side < 0 ? MOVES.across[fight.chases ? "chases" : "others"] : 0) +
      behind * (fight.runs.length() > RUNS ? MOVES.after : MOVES.beside) +
      Math.max(0, behind - ASKEW[pace]) * (fight.hides ? 0 : MOVES.askew[pace])
    );
  }

  /** `turn`: degrees by which the picture turns there. */
  private costOfMoves(fight: Fight, length: number, here: Seat, turn: number): number {
    const { mayTurn, prey, hides } = fight;
    const beforeDoor = hides ? Math.abs(yawOf(way.copy(place).sub(prey))) : 0;
    return (
      Math.max(0, beforeDoor - OPEN) * MOVES.shut +
      Math.abs(turn) * (mayTurn(turn) ? MOVES.turn : MOVES.against) +
      Math.abs(length - here.length) * MOVES.metre +
      Math.abs(length - this.space.back) * MOVES.usual[paceOf(fight)]
    );
  }

  /** It looks no further once that is `enough`. */
  private costOfSight({ neck, yaw }: Moment, { angle, length }: Seat, { runs, hunts, isStruck }: Fight, turn: number, enough: number): number {
    const { chest } = this;
    way.copy(chest).sub(place);
    const toPrey = Math.hypot(way.x, way.z);
    const apart = Math.abs(shortTurn(yawOf(way) - yaw - angle));
    const hunter = hunts && runs.length() > RUNS ? HUNTER.runs : HUNTER.rests;
    const [own, other] = hunts ? [hunter, PREY] : [PREY, hunter];
    const covers = (Math.atan(own / length) + Math.atan(other / Math.max(other, toPrey))) / RADIANS;
    let cost = Math.max(0, apart - 2 * MIDDLE) * SIGHT.spread + (hunts ? 0 : Math.max(0, apart - STRUCK) * SIGHT.lost) + Math.max(0, covers - apart) * SIGHT.back[hunts ? "hunter" : "other"] + Math.max(0, WHOLE - Math.min(length, toPrey)) * SIGHT.near + (isStruck ? Math.max(0, CRAMPED - length) * SIGHT.cramped : 0);
    if (cost < enough && isBlocked(place, chest)) cost += SIGHT.wall;
    else if (cost < enough && isBlocked(place, chest, CollisionGroups.CameraWall1)) cost += SIGHT.frame;
    if (cost < enough && isBlocked(place, neck, CollisionGroups.CameraWall1)) cost += SIGHT.frame;
    const airy = Math.max(AIRY, length);
    for (const side of ACROSS) {
      if (cost >= enough) return cost;
      const round = (yaw + turn + side) * RADIANS;
      const { succeeded, point } = wallHit(place, way.set(-Math.sin(round), 0, -Math.cos(round)), airy, CollisionGroups.CameraWall1);
      if (succeeded) cost += (1 - point.distanceTo(place) / airy) * SIGHT.crowds;
    }
    return cost;
  }
}
