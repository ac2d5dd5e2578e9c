import type { BodyPiece } from "../../engine/space/BodyPiece.ts";
import type { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { drawnAside } from "../../framework/entity/drawnAside.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { foesInView } from "../camera/foesInView.ts";
import type { MapMgr } from "../map/MapMgr.ts";
import { bodiesOf } from "./bodiesOf.ts";

/** Opacity of things that hide a character. */
const THING_OPACITY = 0.15;
/** Opacity of people who hide a character, or fill the picture. */
const PERSON_OPACITY = 0.7;
/** Time in which something becomes transparent, in ms. */
const FADE_OUT_TIME = 130;
/** Time for which something stays transparent, in ms. */
const HOLD_TIME = 600;
/** Time in which something comes back, in ms. */
const FADE_IN_TIME = 400;
/** Number of ticks between two checks. */
const CHECK_INTERVAL = 4;
/** Distance from the player within which things are checked, in metres. */
const RANGE = 7;
/** Distance that the player goes until the furniture in range is looked up again, in metres. */
const UPDATE_DISTANCE = 2;
/** Parts of the player's body that must be visible. */
const BUST = ["Bip001 Head", "Bip001 L UpperArm", "Bip001 R UpperArm"];
/** Distance beside the chest that must be free, too, in metres: the player runs on while things fade. */
const SIDE_MARGIN = 0.5;
/** Distance from the camera at which things can fill the picture, in metres. */
const LENS_DISTANCE = 1.2;
/** Places at that distance, in metres to the right of the picture's middle. */
const LENS_POINTS = [-1.2, -0.84, -0.48, 0.48, 0.84, 1.2];
/** Number of these places that a thing may hide. */
const MAX_HIDDEN_POINTS = 1;
/** Distance from the middle of a body to its outline, in metres. */
const BODY_RADIUS = 0.5;
/** Height of hats and hair above the bone of the head, in metres. */
const HAT_HEIGHT = 0.4;
/** Distance from the camera within which a body fills the picture, as a share of its height. */
const CLOSE_UP = 0.8;

/** A piece of the castle, or the mesh of a thing or character. */
type Body = BodyPiece | MeshRenderer;

/** Where a character's feet and head are drawn. */
function endsOf({ transform, animator, roleBone }: GameEntity): [feet: Vector3, head: Vector3] {
  const aside = drawnAside(animator);
  return [transform.position.add(aside), roleBone.getBone("Bip001 Head").transform.position.add(aside)];
}

/** The middle of a character's body. */
function chestOf(character: GameEntity): Vector3 {
  const [feet, head] = endsOf(character);
  return feet.lerp(head, 0.5);
}

/** Whether a character stands between the camera and a place. */
function isBetween(eye: Vector3, character: GameEntity, place: Vector3): boolean {
  const [feet, head] = endsOf(character);
  const way = place.clone().sub(eye);
  const level = way.clone().setY(0);
  const share = feet.clone().sub(eye).dot(level) / level.lengthSq();
  const { x, y, z } = eye.clone().addScaledVector(way, share);
  const isOnBody = Math.hypot(x - feet.x, z - feet.z) < BODY_RADIUS && y > feet.y && y < head.y + HAT_HEIGHT;
  return share > 0 && share < 1 && isOnBody;
}

/** Whether a character stands so close to the camera that it covers a large part of the picture. */
function fillsPicture(eye: Vector3, character: GameEntity): boolean {
  const [feet, head] = endsOf(character);
  return head.distanceTo(eye) < CLOSE_UP * head.distanceTo(feet);
}

/** All furniture. A piece is grouped with its flames and shadows, which have the same box. */
function furnitureOf({ scene3d }: MapMgr): BodyPiece[][] {
  const groups = new Map<string, BodyPiece[]>();
  for (const piece of [...scene3d.renderers].flatMap(({ pieces }) => pieces)) {
    const { min, max } = piece.box;
    const key = [...min, ...max].join();
    groups.set(key, [...(groups.get(key) ?? []), piece]);
  }
  return [...groups.values()];
}

/**
 * Makes transparent what hides the player or the nearest foe from the camera, or fills the picture: furniture, machines,
 * the walls beside doors, and people. All other walls stop the camera.
 */
export class LookThrough {
  private readonly furniture: readonly BodyPiece[][];
  /** Furniture in range of `middle`. */
  private nearby: readonly BodyPiece[][] = [];
  /** Where the player was when `nearby` was looked up. */
  private readonly middle = new Vector3(Infinity);
  /** Characters that nothing may hide: the player's, and the foe nearest to the camera. */
  private seen: readonly GameEntity[] = [];
  /** Bodies that aren't opaque, with their least opacity and the time until which they keep it. */
  private readonly thin = new Map<Body, { opacity: number; until: number }>();
  private count = 0;

  constructor(private readonly map: MapMgr) {
    this.furniture = furnitureOf(map);
    // Waits until the camera has moved.
    matchTimer.frameLoop(1, this, () => matchTimer.callLater(this, this.tick));
  }

  private tick(): void {
    const { cameraScript, camera, gameMgr } = this.map;
    const player = gameMgr.allEntities.find(({ sp }) => sp && sp === cameraScript.followed);
    if (player) {
      if (this.count++ % CHECK_INTERVAL === 0) this.check(player, camera.transform.position);
      camera.shown = this.seen.flatMap(endsOf);
    }
    this.fade();
  }

  private check(player: GameEntity, eye: Vector3): void {
    const metres = ({ transform }: GameEntity) => transform.position.distanceTo(eye);
    const foes = foesInView(this.map.gameMgr)
      .sort((a, b) => metres(a) - metres(b))
      .slice(0, 1);
    this.seen = [player, ...foes];
    this.checkThings(eye, [...this.placesOf(player), ...foes.map(chestOf)]);
    this.checkPeople(eye);
  }

  private checkThings(eye: Vector3, places: readonly Vector3[]): void {
    const lens = this.placesBeforeLens(eye);
    this.findNearby(places[0]);
    const fillsLens = (body: Body) =>
      ("box" in body && body.box.containsPoint(eye)) || body.countHidden(eye, lens) > MAX_HIDDEN_POINTS;
    for (const bodies of [...this.nearby, ...this.things]) {
      if (bodies.some(fillsLens)) this.open(bodies, 0);
      else if (bodies.some((body) => body.countHidden(eye, places) > 0)) this.open(bodies, THING_OPACITY);
    }
  }

  private checkPeople(eye: Vector3): void {
    const chests = new Map(this.seen.map((character) => [character, chestOf(character)]));
    for (const character of this.map.gameMgr.allEntities) {
      if (!character.sp?.active || character.stateSystem.isHide) continue;
      const hidesSomebody = [...chests].some(([seen, chest]) => seen !== character && isBetween(eye, character, chest));
      if (hidesSomebody || fillsPicture(eye, character)) this.open(bodiesOf(character.model), PERSON_OPACITY);
    }
  }

  private placesOf(player: GameEntity): readonly Vector3[] {
    const aside = drawnAside(player.animator);
    const bust = BUST.map((name) => player.roleBone.getBone(name).transform.position.add(aside));
    const { right } = this.map.camera.transform;
    return [...bust, ...[SIDE_MARGIN, -SIDE_MARGIN].map((metres) => chestOf(player).addScaledVector(right, metres))];
  }

  private placesBeforeLens(eye: Vector3): readonly Vector3[] {
    const { forward, right } = this.map.camera.transform;
    const middle = eye.clone().addScaledVector(forward, LENS_DISTANCE);
    return LENS_POINTS.map((metres) => middle.clone().addScaledVector(right, metres));
  }

  private findNearby(player: Vector3): void {
    if (this.middle.distanceTo(player) < UPDATE_DISTANCE) return;
    this.middle.copy(player);
    this.nearby = this.furniture.filter(([{ box }]) => box.distanceToPoint(player) < RANGE);
  }

  /** Machines, props on the floor, the grail and the gate's leaves, in range of the player. */
  private get things(): readonly (readonly MeshRenderer[])[] {
    const { gameMgr, curMap } = this.map;
    const props = gameMgr.props.flatMap((prop) => (prop.canPick() && prop.sp ? prop.sp : []));
    const all = [...gameMgr.machines.map(({ sp }) => sp), ...props, ...curMap.gate.doors, curMap.portal];
    return all.filter(({ transform }) => transform.position.distanceTo(this.middle) < RANGE).map(bodiesOf);
  }

  private open(bodies: readonly Body[], opacity: number): void {
    for (const body of bodies) this.thin.set(body, { opacity, until: matchTimer.now + HOLD_TIME });
  }

  private fade(): void {
    for (const [body, { opacity, until }] of this.thin) {
      const isOver = matchTimer.now > until;
      if (isOver) body.opacity = Math.min(1, body.opacity + matchTimer.delta / FADE_IN_TIME);
      else body.opacity = Math.max(opacity, body.opacity - matchTimer.delta / FADE_OUT_TIME);
      if (isOver && body.opacity === 1) this.thin.delete(body);
    }
  }
}
