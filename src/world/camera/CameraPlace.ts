import { Vector2 } from "../../engine/space/Vector2.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { CollisionGroups } from "../../framework/rays/CollisionGroups.ts";
import type { CameraPreset } from "./cameraPresets.ts";
import { Forecast } from "./Forecast.ts";
import { freeWay } from "./freeWay.ts";
import { Glide } from "./Glide.ts";
import type { Other } from "./othersInView.ts";
import { wallHit } from "./wallHit.ts";

const RADIANS = Math.PI / 180;
/** Share by which a corner that stands a step beside draws it closer. */
const BESIDE = 0.45;
/** Ticks of the way walked that it remembers, and for which it may be out of sight; metres that it follows there in a tick, and how close it comes. */
const TRAIL = 60;
const PATIENCE = 18;
const PULL = 0.2;
const CLOSE = 1;

/** Ticks by which it looks ahead. */
const SOON = 14;
const LATER = 30;
/** Metres by which it comes closer in a tick when it has known in time. */
const APPROACH = 0.05;

/** Degrees round whom it follows where it looks for room. */
const STEP = 12;
const WIDEST = 8;
/** How far aside, and how many of these steps, it goes to show others: for them it stays calm. */
const OTHERS = 24;
const SIDES = 4;

/** 0 first, then ever further aside. */
const degreesOf = (i: number): number => (i % 2 ? 1 : -1) * Math.ceil(i / 2) * STEP;
/** Costs of standing 90 degrees aside, of leaving the present side, and of a way round on which a wall comes between. */
const ASIDE_COST = 0.55;
const CHANGE_COST = 0.2;
const BARRED_COST = 0.25;
/** Share of its height over the neck that it gives up where the wall over a door hides somebody. */
const LOWEST = 0.75;
/** Metres that it stays below an arch, whose sides are lower than its middle. */
const ARCH = 0.7;
/** Metres above the feet. */
const CHEST = 1;
/** Costs of a foe behind the own body, and of somebody before it; metres between two bodies that don't cover each other. */
const FOE_COST = 0.3;
const CROWD_COST = 0.3;
const BLIND_COST = 0.2;
const BREADTH = 0.55;

/** How quickly it goes there, as a share of a tick; metres a tick. */
const HASTE = 0.2;
const HURRY = 0.3;
const HASTE_BACK = 0.06;
/** Share of its full distance from which it has room, and no reason to hurry. */
const ROOMY = 0.85;
const FASTEST = 0.13;

const UP = new Vector3(0, 1, 0);
const ORIGIN = new Vector2();
const line = new Vector3();
const from = new Vector3();
const way = new Vector3();
const pull = new Vector2();

/** Somebody's neck at one time, and where the view looks then. */
interface Moment {
  neck: Vector3;
  /** Degrees. */
  yaw: number;
  /** Metres by which the camera can come closer until then. */
  grace: number;
  /** What lack of room costs then. */
  weight: number;
  /** Metres by degrees aside, as far as they were asked for. */
  rooms: Map<number, number>;
  wallRooms: Map<number, number>;
}

/**
 * Where the camera stands, seen from whom it follows: straight behind, at its full distance. Where a wall leaves no room there, it goes
 * round to where there is some, and comes closer. It foresees where a runner will be.
 */
export class CameraPlace {
  readonly forecast = new Forecast();
  private others: readonly Other[] = [];
  /** A wall hides one of them, as that over a door. */
  private hidesFoe = false;
  /** Degrees from which a wall would hide that one. */
  private readonly blind = new Set<number>();
  /** From the neck of whom it follows. */
  readonly at = new Vector3();

  /** Metres to the way and behind, for somebody who turns with the view. */
  private readonly spot = new Vector2(0, 2.9);
  private readonly speed = new Vector2();
  /** Share of its height over the neck that it has given up, to look through a door. */
  private readonly low = new Glide(0, 0.15);
  /** Degrees round whom it follows to where it wants to be. */
  private wanted = 0;
  private readonly moments: Moment[] = [0, SOON, LATER].map((ticks) => ({ neck: new Vector3(), yaw: 0, grace: ticks * APPROACH, weight: ticks ? 0.8 : 0.4, rooms: new Map(), wallRooms: new Map() }));
  private lastYaw = 0;
  /** Ticks for which a wall has been between. */
  private hidden = 0;
  private readonly place = new Vector3();
  private trail: Vector3[] = [];
  private radius = 0;
  /** Metres from the feet to the neck, seen from above. */
  private readonly lean = new Vector2();
  /** Metres from the neck up to the camera at its full distance. */
  private rise = 0;

  /** Called in each tick. `neck` is seen from the feet. Angles are degrees. */
  follow(feet: Vector3, neck: Vector3, yaw: number, pitch: number, radius: number, preset: CameraPreset): void {
    this.radius = radius * Math.cos(pitch * RADIANS);
    this.rise = (preset.height + radius * Math.sin(pitch * RADIANS) - neck.y) * (1 - this.low.value);
    this.lean.set(neck.x, neck.z);
    const walks = this.forecast.watch(feet);
    this.foresee(feet, neck, yaw);
    if (!walks) this.jump();
    this.choose(preset.enough);
    this.glide(preset.enough);
    this.keepSight();
    this.at.copy(this.lineTo(yaw, this.spot.x, this.spot.y));
    this.place.copy(feet).add(neck).add(this.at);
  }

  /** Somebody hunts or flees in view. */
  get seesFoe(): boolean {
    return this.others.some(({ isFoe }) => isFoe);
  }

  /** Who must be seen beside whom it follows. */
  show(others: readonly Other[]): void {
    this.others = others;
    const foe = others.find(({ isFoe }) => isFoe);
    const hides = (from: Vector3): boolean => {
      way.copy(foe!.place).sub(from);
      way.y += CHEST;
      return wallHit(from, way, way.length()).succeeded;
    };
    this.hidesFoe = foe !== undefined && hides(this.place);
    this.blind.clear();
    if (!this.hidesFoe) return;
    const [{ neck, yaw }] = this.moments;
    for (let i = 0; i <= SIDES; i++) {
      const degrees = degreesOf(i);
      const aside = degrees * RADIANS;
      this.lineTo(yaw, Math.sin(aside) * this.radius, Math.cos(aside) * this.radius);
      if (hides(from.copy(neck).add(line))) this.blind.add(degrees);
    }
  }

  /** The camera stays where it is, and is now seen from another view. */
  viewTurned(degrees: number): void {
    const turn = degrees * RADIANS;
    this.spot.rotateAround(ORIGIN, turn);
    this.speed.rotateAround(ORIGIN, turn);
    this.wanted = Math.round((this.wanted - degrees) / STEP) * STEP;
    this.lastYaw += degrees;
  }

  private jump(): void {
    this.spot.set(0, this.radius);
    this.speed.set(0, 0);
    this.wanted = 0;
    this.trail = [];
    const [{ neck, yaw }] = this.moments;
    this.place.copy(neck).add(this.lineTo(yaw, 0, this.radius * this.free()));
  }

  private foresee(feet: Vector3, neck: Vector3, yaw: number): void {
    const [now, soon, later] = this.moments;
    const turning = Math.max(-3, Math.min(3, yaw - this.lastYaw));
    this.lastYaw = yaw;
    now.neck.copy(feet).add(neck);
    this.forecast.in(LATER, now.neck, later.neck);
    soon.neck.copy(now.neck).lerp(later.neck, SOON / LATER);
    now.yaw = yaw;
    soon.yaw = yaw + turning * SOON * 0.6;
    later.yaw = yaw + turning * LATER * 0.4;
    for (const { rooms, wallRooms } of this.moments) {
      rooms.clear();
      wallRooms.clear();
    }
  }

  private choose(enough: number): void {
    const [now] = this.moments;
    const present = Math.atan2(this.spot.x, this.spot.y) / RADIANS;
    const distance = Math.min(enough, this.spot.length()) * 0.8;
    let best = Infinity;
    let aim = 0;
    for (let i = 0; i <= WIDEST * 2; i++) {
      const degrees = degreesOf(i);
      let cost = ASIDE_COST * (degrees / 90) ** 2 + (this.wanted * degrees < 0 ? CHANGE_COST : 0) + (Math.abs(degrees - this.wanted) / 90) * 0.05;
      const beside = Math.max(-OTHERS, Math.min(OTHERS, degrees));
      cost += this.overlap(beside) + (this.blind.has(beside) ? BLIND_COST : 0);
      for (const moment of this.moments) {
        if (cost >= best) break;
        cost += moment.weight * Math.max(0, 1 - this.safeRoom(moment, degrees) / enough) ** 2;
      }
      if (cost < best && this.isBarred(now, present, degrees, distance)) cost += BARRED_COST;
      if (cost >= best) continue;
      best = cost;
      aim = degrees;
    }
    this.wanted = aim;
  }

  /** What it costs that bodies cover each other in the picture, from so many degrees aside. */
  private overlap(degrees: number): number {
    if (!this.others.length) return 0;
    const [{ neck, yaw }] = this.moments;
    const aside = degrees * RADIANS;
    const distance = Math.min(this.radius, Math.max(this.spot.length(), 1.5));
    const { x, z } = this.lineTo(yaw, Math.sin(aside) * distance, Math.cos(aside) * distance);
    let cost = 0;
    for (const { place, isFoe } of this.others) {
      // All seen from the camera.
      const [otherX, otherZ] = [place.x - neck.x - x, place.z - neck.z - z];
      const own = Math.hypot(x, z);
      const other = Math.hypot(otherX, otherZ);
      const isAhead = other > own;
      if (isAhead && !isFoe) continue;
      const along = -(otherX * x + otherZ * z) / (own * other);
      if (along <= 0) continue;
      const gap = Math.sqrt(Math.max(0, 1 - along * along)) * Math.min(own, other);
      cost += (isAhead ? FOE_COST : CROWD_COST) * Math.max(0, 1 - gap / BREADTH);
    }
    return cost;
  }

  /** On its way round it would lose sight of whom it follows. */
  private isBarred(now: Moment, present: number, to: number, distance: number): boolean {
    const way = Math.sign(to - present) * STEP;
    for (let at = Math.round(present / STEP) * STEP + way; (to - at) * way > 0; at += way) if (this.room(now, at) < distance) return true;
    return false;
  }

  private glide(enough: number): void {
    const { spot, speed, wanted, moments } = this;
    this.low.to(Math.max(this.hidesFoe ? LOWEST : 0, this.lackOfHeight()));
    let distance = this.radius;
    // Far aside it would show a wall rather than the room.
    distance += (Math.min(distance, enough) - distance) * Math.min(1, Math.max(0, Math.abs(wanted) / 30 - 1));
    for (const moment of moments) distance = Math.min(distance, this.safeRoom(moment, wanted) + moment.grace);
    pull.set(Math.sin(wanted * RADIANS) * distance, Math.cos(wanted * RADIANS) * distance).sub(spot);
    const isFree = distance > spot.length() && wanted === 0;
    const isCalm = isFree || moments.every((moment) => this.room(moment, 0) > this.radius * ROOMY);
    const haste = this.hidden ? HURRY : isCalm ? HASTE_BACK : HASTE;
    speed.addScaledVector(pull, haste * haste).multiplyScalar(1 / (1 + 2 * haste));
    speed.clampLength(0, this.hidden ? FASTEST * 2 : FASTEST);
    spot.add(speed);
  }

  /** Share of its height over the neck that an arch leaves no room for. */
  private lackOfHeight(): number {
    const [{ neck }] = this.moments;
    from.set(this.place.x, neck.y, this.place.z);
    const top = this.rise / (1 - this.low.value);
    const { succeeded, point } = wallHit(from, UP, top + ARCH);
    return succeeded && top > 0 ? Math.min(1, Math.max(0, 1 - (point.y - ARCH - neck.y) / top)) : 0;
  }

  /** Where a corner comes between, it follows on the way that was walked: through the door, round the corner. */
  private keepSight(): void {
    const [{ neck }] = this.moments;
    this.trail.push(neck.clone());
    if (this.trail.length > TRAIL) this.trail.shift();
    const free = this.free();
    this.hidden = free < 1 ? this.hidden + 1 : 0;
    if (!this.hidden) return;
    const before = this.spot.clone();
    if (this.hidden < PATIENCE) {
      const present = Math.atan2(before.x, before.y) / RADIANS;
      // A pillar that passes.
      if (this.room(this.moments[1], present) > before.length() * 0.95) return;
      const next = before.length() > CLOSE ? this.lastSeen() : undefined;
      if (!next) return;
      way.copy(next).sub(this.place).clampLength(0, PULL).add(this.place).sub(neck);
      this.stand(way);
      this.speed.copy(this.spot).sub(before).clampLength(0, FASTEST);
      return;
    }
    const other = this.room(this.moments[0], this.wanted);
    if (other > free * this.spot.length() + 0.3) this.spot.set(Math.sin(this.wanted * RADIANS), Math.cos(this.wanted * RADIANS)).multiplyScalar(Math.min(other, this.spot.length()));
    else this.spot.multiplyScalar(free);
  }

  /** The newest place on its way that the camera sees. */
  private lastSeen(): Vector3 | undefined {
    for (let i = this.trail.length - 1; i >= 0; i--) {
      way.copy(this.trail[i]).sub(this.place);
      if (!wallHit(this.place, way, way.length()).succeeded) return this.trail[i];
    }
    return undefined;
  }

  /** Sets `spot` from where it is seen from the neck. */
  private stand({ x, z }: Vector3): void {
    const [{ yaw }] = this.moments;
    const share = Math.min(1, this.spot.length() / this.radius);
    const [east, south] = [x + this.lean.x * share, z + this.lean.y * share];
    const sin = Math.sin(yaw * RADIANS);
    const cos = Math.cos(yaw * RADIANS);
    this.spot.set(cos * east - sin * south, sin * east + cos * south);
  }

  /** As `room`; but where a wall ends close beside, as in a door, the camera is near already when that comes between. Pillars pass. */
  private safeRoom(moment: Moment, degrees: number): number {
    const room = this.room(moment, degrees);
    const beside = Math.min(this.wallRoom(moment, degrees + STEP), this.wallRoom(moment, degrees - STEP));
    return beside < room ? room + (beside - room) * BESIDE : room;
  }

  /** Metres that are free between a neck and the camera, at its full distance and so many degrees aside. */
  private room(moment: Moment, degrees: number): number {
    const { rooms } = moment;
    const room = rooms.get(degrees) ?? this.measure(moment, degrees);
    rooms.set(degrees, room);
    return room;
  }

  /** As `room`, but only walls count. */
  private wallRoom(moment: Moment, degrees: number): number {
    const { wallRooms } = moment;
    const room = wallRooms.get(degrees) ?? this.measure(moment, degrees, CollisionGroups.CameraWall1);
    wallRooms.set(degrees, room);
    return room;
  }

  private measure({ neck, yaw }: Moment, degrees: number, things?: number): number {
    const aside = degrees * RADIANS;
    const length = this.lineTo(yaw, Math.sin(aside) * this.radius, Math.cos(aside) * this.radius).length();
    return (freeWay(neck, line, things) / length) * this.radius;
  }

  /** Share of the way to its present spot that is free. */
  private free(): number {
    const [{ neck, yaw }] = this.moments;
    const length = this.lineTo(yaw, this.spot.x, this.spot.y).length();
    return freeWay(neck, line) / length;
  }

  /** Sets and answers `line`: from the neck to a place so many metres to the way and behind. */
  private lineTo(yaw: number, side: number, back: number): Vector3 {
    const sin = Math.sin(yaw * RADIANS);
    const cos = Math.cos(yaw * RADIANS);
    const share = Math.min(1, Math.hypot(side, back) / this.radius);
    return line.set(sin * back + cos * side - this.lean.x * share, this.rise * share, cos * back - sin * side - this.lean.y * share);
  }
}
