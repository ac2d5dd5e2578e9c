import type { BodyPiece } from "../../engine/space/BodyPiece.ts";
import { isMark } from "../../engine/space/isMark.ts";
import type { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { HidePointObject } from "../../framework/match/HidePointObject.ts";
import { occupantOf } from "../../systems/occupantOf.ts";
import type { MapMgr } from "../map/MapMgr.ts";
import { FAINT, GONE, HAUNTED, OPEN, SOUGHT, VEILED } from "./opacities.ts";
import { STAY, type ThinThings } from "./ThinThings.ts";
import { LIES, TOUCHES, type Vantage } from "./Vantage.ts";

/** Metres from the camera within which its picture may cut a piece open. */
const TIGHT = 0.12;
/** The same of candles. */
const BRUSHES = 0.35;
/** Metres from a player within which anything can be in the way, and that it goes until they are looked for anew. */
const NEAR = 8;
const STRAYS = 2;
/** How many places of the picture no piece may hide, right before the camera, further off, and when it is see-through already. */
const TIGHTEST = 2;
const BROAD = 3;
const STILL = 2;
/** And of the middle of what one sees out of a place to hide. */
const BLOCKS = 8;
/** So many times as much of it a place to hide may fill: one is to find it. */
const PATIENT = 2;
/** Metres above the ground up to which furniture hides nobody who stands. */
const FOOT = 1.25;
/** Metres across: what is as slender dazzles beside its metal, too, if it shines. */
const SLENDER = 0.7;
/** Metres high: what is no higher, as a table with its candles, never crowds the picture from below. */
const LOW = 1.7;
/** Metres from the camera from which one as low covers the lower half of the picture all the same. */
const AT_LENS = 0.9;
/** The same from which a knight or pillar would stand in a third of it, and how wide such are. */
const AT_HAND = 2.2;
/** By so much further off lie the places of the picture that those hide by then. */
const FURTHER = 1.5;
const NARROW = 1.2;
const LONG = 6;
/** Metres high: trees are, and columns, and what hangs from the ceiling. */
const TALL = 3.2;
/** Metres above the player's feet from which nobody runs against anything. */
const OVERHEAD = 1.7;
/** Metres from the camera from which a door and its wall open only right before people: else it would stand there like an island. */
const ARCH = 1.7;
/** The same until they close again: in a fight the camera sways to and fro there. */
const ARCH_LEFT = 3.2;
/** ms for which all of a door stays away: who fights there often turns back. */
const DOOR_STAYS = 2500;
/** The same of a bowl of fire: one misses its light. */
const FIRE_STAYS = 300;
/** Share of a thing beyond the player that stays when the rest has gone. */
const MUCH = 0.5;
/** Metres between parts of the same door at most. */
const JOINT = 0.1;
/** Metres from a holder to the middle of what hangs on it at most, and from its foot up to that at least. */
const STICKS_OUT = 0.5;
const LIFTED = 0.3;
/** Metres above the foot of a pillar from which it carries what touches it, such as an arch. */
const CARRIED = 2.5;
/** How many places of somebody else the wall beside a door hides until it opens: with most of that one behind the rest of the wall there would only be a hole. */
const HIDES = 3;
/** The same of an altar or table: behind it one sees enough of somebody, and right before that one its inside would show. */
const STANDS_BEHIND = 2;

/** Metres from a place to hide from which the player has left it, and within which it may want to get in. */
const LEFT = 2;
/** The same from a door's walls. */
const PASSED = 2.5;
/** Metres from a place to hide to the camera until that one has surely left it. */
const OUTSIDE = 0.8;

const nearest = new Vector3();
const low = new Vector3();
const high = new Vector3();

/** Flames, and the air that shines round them. */
const shines = ({ sharedMaterial: { lighting } }: MeshRenderer): boolean => lighting === "none" || lighting === "air";

/** What goes together has the same box. */
const nameOf = ({ box: { min, max } }: BodyPiece): string => [...min, ...max].join();

const isLow = ({ box: { min, max } }: BodyPiece): boolean => max.y - min.y < LOW;

const isUpright = (piece: BodyPiece): boolean => {
  const { min, max } = piece.box;
  return !piece.isJamb && !isLow(piece) && max.x - min.x < NARROW && max.z - min.z < NARROW;
};

const isScreen = ({ box: { min, max }, isJamb }: BodyPiece): boolean => !isJamb && max.y - min.y < TALL && Math.min(max.x - min.x, max.z - min.z) < SLENDER;

/** A tree: with a hole in its trunk the crown would hang in the air. */
const isTree = ({ box: { min, max }, isJamb }: BodyPiece): boolean => !isJamb && max.y - min.y > TALL && Math.min(max.x - min.x, max.z - min.z) > NARROW;

/** Whether it hangs on another one that it touches, or lies there, or is carried by that pillar. */
const isHeldBy = ({ box }: BodyPiece, holder: BodyPiece): boolean =>
  (isUpright(holder) && box.min.y > holder.box.min.y + CARRIED) || (box.min.y > holder.box.min.y + LIFTED && holder.box.distanceToPoint(box.getCenter(nearest)) < STICKS_OUT);

/** The parapet of stairs: who runs along it sees it all the time, and would see a hole. */
const isLong = ({ box: { min, max } }: BodyPiece): boolean => Math.max(max.x - min.x, max.z - min.z) > LONG;

/** Whether a wall, which is much longer than thick, stands between two places, as seen from above: one need not hide the other. */
function standsBetween({ box: { min, max } }: BodyPiece, one: Vector3, other: Vector3): boolean {
  const across = max.x - min.x < max.z - min.z ? "x" : "z";
  return Math.min(one[across], other[across]) < min[across] && Math.max(one[across], other[across]) > max[across];
}

/** Whether it reaches into the space from `low` to `high`. */
const reachesIn = ({ box: { min, max } }: BodyPiece): boolean =>
  min.x < high.x && max.x > low.x && min.y < high.y && max.y > low.y && min.z < high.z && max.z > low.z;

/** Thins out the castle's own furniture, its pillars and the frames of its doors. */
export class ThinPieces {
  private readonly all: readonly BodyPiece[];
  /** What shines on each, and the marks on it and darkness round its feet. */
  private readonly lights = new Map<BodyPiece, readonly BodyPiece[]>();
  private readonly shades = new Map<BodyPiece, readonly BodyPiece[]>();
  /** The place to hide to which each belongs that has come near to the player, if there is one. */
  private readonly shelters = new Map<BodyPiece, HidePointObject | undefined>();
  /** What goes with each that has thinned out once: its lights, what hangs on it or lies there, and the rest of its door. Else those would hang in the air. */
  private readonly fellows = new Map<BodyPiece, readonly BodyPiece[]>();
  /** Those round a place that the player is near to. */
  private nearby: readonly BodyPiece[] = [];
  /** Those of them through which the camera passes: the walls beside doors, places to hide, and candles on walls. */
  private passages: readonly BodyPiece[] = [];
  private readonly middle = new Vector3(Infinity);
  /** The player has just come out of a place to hide, and looks for none there. */
  private leaves = false;
  /** The place before the last one from which it has gone since. */
  private left: Vector3 | undefined;

  constructor(
    private readonly map: MapMgr,
    private readonly vantage: Vantage,
    private readonly thin: ThinThings,
  ) {
    const bodies = [...map.scene3d.renderers].filter(({ pieces }) => pieces.length);
    this.all = bodies.flatMap((body) => (shines(body) || isMark(body) ? [] : body.pieces));
    const holders = new Map(this.all.map((piece) => [nameOf(piece), piece]));
    for (const body of bodies.filter((one) => shines(one) || isMark(one))) {
      const company = isMark(body) ? this.shades : this.lights;
      for (const piece of body.pieces) {
        const holder = holders.get(nameOf(piece));
        if (holder) company.set(holder, [...(company.get(holder) ?? []), piece]);
      }
    }
  }

  /** Called before each look round. */
  begin(): void {
    const { feet } = this.vantage;
    const { isHide, isComingOut, cameOutAt } = this.map.gameMgr.roleEntity.stateSystem;
    if (!cameOutAt || cameOutAt.distanceTo(feet) > LEFT) this.left = cameOutAt;
    this.leaves = isHide || isComingOut || cameOutAt !== this.left;
    if (feet.distanceTo(this.middle) <= STRAYS) return;
    this.middle.copy(feet);
    this.nearby = this.all.filter(({ box }) => box.distanceToPoint(feet) < NEAR + STRAYS);
    this.passages = this.nearby.filter((piece) => piece.isJamb || this.isShelter(piece) || this.dazzles(piece));
  }

  /** Thins out what hides any of these places. `isOther`: they aren't the player's. */
  clear(places: readonly Vector3[], isOther = false): void {
    const { eye } = this.vantage;
    const { isHide } = this.map.gameMgr.roleEntity.stateSystem;
    for (const piece of this.piecesIn([eye, ...places])) {
      // Who hides stays in its wardrobe.
      if (isHide && piece.box.distanceToPoint(eye) < TOUCHES) continue;
      if (this.countHidden(piece, eye, places) < (isOther && piece.isJamb ? HIDES : this.leastHidden(piece))) continue;
      // Nor does it hide who sits in it: one sees eyes.
      if (isOther && this.hidesPrey(piece)) continue;
      const isWhole = isTree(piece) || (isUpright(piece) && this.vantage.isLying(places));
      this.thinPiece(piece, true, isOther && isWhole ? FAINT : OPEN);
    }
  }

  /** The same of the wall beside a door through which the player has just gone, and its camera hasn't. */
  clearDoor(): void {
    const { eye, feet } = this.vantage;
    for (const piece of this.passages) {
      if (piece.isJamb && piece.box.distanceToPoint(feet) < PASSED && standsBetween(piece, eye, feet)) this.thinPiece(piece);
    }
  }

  /** The same of what will hide anything of them from there. What one runs to stays. */
  clearSoon(from: Vector3, places: readonly Vector3[]): void {
    for (const piece of this.piecesIn([from, ...places])) {
      if ((piece.isJamb || !this.isAhead(piece)) && this.countHidden(piece, from, places) >= this.leastHidden(piece)) this.thinPiece(piece, false);
    }
  }

  /** The same of what fills much of the picture, though it may cover nobody. `places`: all over it. */
  clearLens(places: readonly Vector3[]): void {
    const { eye } = this.vantage;
    const further = places.map((place) => place.clone().sub(eye).multiplyScalar(FURTHER).add(eye));
    for (const piece of this.piecesIn([eye, ...further])) {
      const distance = piece.box.distanceToPoint(eye);
      // Of what reaches past the player only half would go.
      if (distance > (isLong(piece) ? TIGHT : AT_LENS) && (isLow(piece) || (!piece.isJamb && this.reachesPast(piece)))) continue;
      // Eyes without boards round them would be lights on a wall.
      if (this.hidesPrey(piece)) continue;
      // Of a long table half would be gone, and its plates hang there.
      const open = isLow(piece) ? OPEN : GONE;
      const isAtHand = distance < AT_HAND && isUpright(piece);
      const most = isAtHand ? 1 : this.mostBefore(piece, distance);
      if (distance < TIGHT || this.countHidden(piece, eye, isAtHand ? further : places) >= most) this.thinPiece(piece, distance < TIGHT, open);
    }
  }

  /** The same for who looks out of a place to hide: a screen before it would be all that one sees. */
  clearView(places: readonly Vector3[]): void {
    const { eye } = this.vantage;
    for (const piece of this.piecesIn([eye, ...places])) {
      if (isScreen(piece) && piece.box.distanceToPoint(eye) > TOUCHES && piece.countHidden(eye, places) >= BLOCKS) this.thinPiece(piece, false, FAINT);
    }
  }

  /** How many places of the picture it hides until it goes. */
  private mostBefore(piece: BodyPiece, distance: number): number {
    if (distance < TOUCHES) return TIGHTEST;
    if (this.thin.has(piece)) return STILL;
    return BROAD * (this.isSought(piece) ? PATIENT : 1);
  }

  /** Called in each tick, with the same places: the wall beside a door that the camera passes through, the place to hide that it leaves, or the candles that it brushes, are gone before they veil the whole picture. */
  openRoundLens(places: () => readonly Vector3[]): void {
    const { eye } = this.vantage;
    for (const piece of this.passages) {
      const distance = piece.opacity > GONE ? piece.box.distanceToPoint(eye) : Infinity;
      if (distance > TOUCHES || this.isSought(piece) || this.hidesPrey(piece)) continue;
      if (distance > (this.dazzles(piece) ? BRUSHES : TIGHT) && this.countHidden(piece, eye, places()) < TIGHTEST) continue;
      for (const part of [piece, ...(this.lights.get(piece) ?? [])]) this.thin.open(part, GONE);
    }
  }

  /** How many places of somebody it hides until it opens. */
  private leastHidden(piece: BodyPiece): number {
    return !piece.isJamb && isLow(piece) && !this.dazzles(piece) ? STANDS_BEHIND : 1;
  }

  private dazzles(piece: BodyPiece): boolean {
    const { min, max } = piece.box;
    return this.lights.has(piece) && max.x - min.x < SLENDER && max.z - min.z < SLENDER;
  }

  private countHidden(piece: BodyPiece, from: Vector3, places: readonly Vector3[]): number {
    return this.dazzles(piece) ? places.filter((place) => piece.isBoxBetween(from, place)).length : piece.countHidden(from, places);
  }

  /** `hides`: it is in somebody's way, or right before the camera. `open`: how much is left of what nobody looks for. */
  private thinPiece(piece: BodyPiece, hides = true, open = OPEN): void {
    const least = this.leastOf(piece, open);
    const goesWholly = open === FAINT || (!piece.isJamb && (piece.opacity < 1 ? piece.goesWholly : !this.reachesPast(piece)));
    const isHigh = piece.box.min.y > this.vantage.feet.y + OVERHEAD;
    const parts = [piece, ...this.fellowsOf(piece)];
    // All of a door goes, with what hangs there, or its post would stand alone. But one is to see where the next door is.
    const ofDoor = piece.isJamb && (parts.some((part) => part.isJamb && this.isPassed(part)) ? GONE : OPEN);
    const stay = ofDoor === GONE ? DOOR_STAYS : this.dazzles(piece) ? FIRE_STAYS : STAY;
    for (const part of parts) {
      part.goesWholly = goesWholly;
      this.thin.add(part, ofDoor === false ? (part === piece && isHigh ? GONE : least) : ofDoor, stay, hides);
    }
  }

  /** Whether the camera is so near to that part of a door that it goes wholly, or stays away. */
  private isPassed(part: BodyPiece): boolean {
    const distance = part.box.distanceToPoint(this.vantage.eye);
    return part.opacity < OPEN / 2 ? distance < ARCH_LEFT : distance < ARCH && !this.isAhead(part);
  }

  private leastOf(piece: BodyPiece, open: number): number {
    if (this.hidesPrey(piece)) return HAUNTED;
    if (this.isSought(piece)) return this.isAhead(piece) ? SOUGHT : VEILED;
    // Of half a candlestick the flames would hang in the air.
    if (this.dazzles(piece)) return GONE;
    // Right before the lens the least of it would be a veil over half of the picture. What has gone stays away until it is in nobody's way.
    return piece.opacity < FAINT || piece.box.distanceToPoint(this.vantage.eye) < (isLow(piece) ? TIGHT : TOUCHES) ? GONE : open;
  }

  /** Whether the player may look for that place to hide: before itself, and who hides also beside it, unless it has just left it, or the camera stands in it. */
  private isSought(piece: BodyPiece): boolean {
    const { roleEntity, monsterCampEntities } = this.map.gameMgr;
    if (this.leaves || !roleEntity.stateSystem.isUp || !this.isShelter(piece)) return false;
    if (this.isAhead(piece)) return true;
    const isBeside = !monsterCampEntities.includes(roleEntity) && piece.box.distanceToPoint(this.vantage.feet) < LEFT;
    // What has gone stays away until the camera is well outside.
    const within = piece.opacity < SOUGHT ? OUTSIDE : TOUCHES;
    return isBeside && piece.box.distanceToPoint(this.vantage.eye) > within;
  }

  /** A hunter looks for the one with eyes in it. */
  private hidesPrey(piece: BodyPiece): boolean {
    const { gameMgr } = this.map;
    const shelter = gameMgr.monsterCampEntities.includes(gameMgr.roleEntity) ? this.shelterOf(piece) : undefined;
    return shelter !== undefined && occupantOf(gameMgr, shelter) !== undefined && piece.box.distanceToPoint(this.vantage.eye) > TIGHT;
  }

  private isShelter(piece: BodyPiece): boolean {
    return this.shelterOf(piece) !== undefined;
  }

  private shelterOf(piece: BodyPiece): HidePointObject | undefined {
    if (!this.shelters.has(piece)) this.shelters.set(piece, this.map.gameMgr.hidePoints.find(({ sp }) => piece.box.distanceToPoint(sp.transform.position) < JOINT));
    return this.shelters.get(piece);
  }

  private fellowsOf(piece: BodyPiece): readonly BodyPiece[] {
    let fellows = this.fellows.get(piece);
    if (fellows) return fellows;
    const reach = piece.box.clone().expandByScalar(JOINT);
    const parts = this.nearby.filter((other) => other !== piece && other.box.intersectsBox(reach) && (other.isJamb ? piece.isJamb : isHeldBy(other, piece)));
    fellows = parts.concat([piece, ...parts].flatMap((part) => (this.lights.get(part) ?? []).concat(this.shades.get(part) ?? [])));
    this.fellows.set(piece, fellows);
    return fellows;
  }

  /** Whether much of it is further from the camera than the player, who may run against that. */
  private reachesPast({ box }: BodyPiece): boolean {
    const { eye, feet } = this.vantage;
    const near = this.vantage.metresTo(box.clampPoint(eye, nearest));
    const far = Math.hypot(Math.max(eye.x - box.min.x, box.max.x - eye.x), Math.max(eye.z - box.min.z, box.max.z - eye.z));
    return far - this.vantage.metresTo(feet) > MUCH * (far - near);
  }

  private isAhead({ box }: BodyPiece): boolean {
    return this.vantage.isBeyond(box.clampPoint(this.vantage.eye, nearest));
  }

  /** All that reach into the space round these places. */
  private piecesIn([first, ...others]: readonly Vector3[]): BodyPiece[] {
    low.copy(first);
    high.copy(first);
    for (const place of others) {
      low.min(place);
      high.max(place);
    }
    const { y } = this.vantage.feet;
    const foot = low.y < y + LIES ? low.y : y + FOOT;
    return this.nearby.filter((piece) => piece.box.max.y > foot && reachesIn(piece));
  }
}
