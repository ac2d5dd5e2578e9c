import type { BodyPiece } from "../../engine/space/BodyPiece.ts";
import type { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { matchTimer } from "../../engine/time/matchTimer.ts";
import { drawnAside } from "../../framework/entity/drawnAside.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { foesInView } from "../camera/foesInView.ts";
import type { MapMgr } from "../map/MapMgr.ts";
import { bodiesOf } from "./bodiesOf.ts";

/** Opacity of things before a figure, of people there, and of what fills the picture. */
const THING = 0.15;
const PERSON = 0.5;
const GONE = 0;
/** ms in which they go, for which they stay so, and in which they come back. */
const GOES = 130;
const STAYS = 600;
const RETURNS = 400;
/** Ticks from one look to the next. */
const PAUSE = 4;
/** Metres from the player within which anything can be in the way, and that it goes until furniture is looked for anew. */
const NEAR = 7;
const STRAYS = 2;
/** What one wants to see of the player, and metres to both sides that are to be free, too: who runs isn't to be hidden while things thin out. */
const BUST = ["Bip001 Head", "Bip001 L UpperArm", "Bip001 R UpperArm"];
const BESIDE = 0.5;
/** Places right before the lens: metres ahead, and to both sides; and how many of them a thing may hide. */
const LENS = 1.2;
const ACROSS = [-1.2, -0.84, -0.48, 0.48, 0.84, 1.2];
const MOST = 2;
/** Metres from the middle of a body to its outline, and from its head's bone to the top of hats. */
const OUTLINE = 0.35;
const HAT = 0.4;
/** Distance from the camera at which a body fills the picture, as a share of its height. */
const CLOSE = 0.8;

/** Part of the castle, or of what stands or runs about there. */
type Body = BodyPiece | MeshRenderer;

/** Where a character's feet and head are drawn. */
function endsOf({ transform, animator, roleBone }: GameEntity): [feet: Vector3, head: Vector3] {
  const aside = drawnAside(animator);
  return [transform.position.add(aside), roleBone.getBone("Bip001 Head").transform.position.add(aside)];
}

/** Middle of a character's body. */
function chestOf(entity: GameEntity): Vector3 {
  const [feet, head] = endsOf(entity);
  return feet.lerp(head, 0.5);
}

/** Whether a character stands between the camera's eye and a place. */
function isBetween(eye: Vector3, character: GameEntity, place: Vector3): boolean {
  const [feet, head] = endsOf(character);
  const way = place.clone().sub(eye);
  const flat = way.clone().setY(0);
  const share = feet.clone().sub(eye).dot(flat) / flat.lengthSq();
  const { x, y, z } = eye.clone().addScaledVector(way, share);
  return share > 0 && share < 1 && Math.hypot(x - feet.x, z - feet.z) < OUTLINE && y > feet.y && y < head.y + HAT;
}

/** Whether a character stands so close that it covers a large part of the picture. */
function fillsPicture(eye: Vector3, character: GameEntity): boolean {
  const [feet, head] = endsOf(character);
  return head.distanceTo(eye) < CLOSE * head.distanceTo(feet);
}

/** Furniture, each piece with the flames and shadows that belong to it: they have the same box. */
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
 * Thins out whatever comes between the camera and the player, or fills the picture right before the lens: furniture, machines, the walls beside
 * doors, and people. The camera stays before all other walls.
 */
export class LookThrough {
  private readonly furniture: readonly BodyPiece[][];
  /** Of that, what is near to the player, who was in the middle. */
  private nearby: readonly BodyPiece[][] = [];
  private readonly middle = new Vector3(Infinity);
  /** Whom nothing is to hide: the player's character, and the foe nearest to the camera. */
  private seen: readonly GameEntity[] = [];
  /** What isn't there in full, how much is to be left of it, and until when. */
  private readonly thin = new Map<Body, { least: number; until: number }>();
  private count = 0;

  constructor(private readonly map: MapMgr) {
    this.furniture = furnitureOf(map);
    // When the camera has come to its place.
    matchTimer.frameLoop(1, this, () => matchTimer.callLater(this, this.tick));
  }

  private tick(): void {
    const { cameraScript, camera, gameMgr } = this.map;
    const player = gameMgr.allEntities.find(({ sp }) => sp && sp === cameraScript.followed);
    if (player) {
      if (this.count++ % PAUSE === 0) this.look(player, camera.transform.position);
      camera.shown = this.seen.flatMap(endsOf);
    }
    this.fade();
  }

  private look(player: GameEntity, eye: Vector3): void {
    const metres = ({ transform }: GameEntity) => transform.position.distanceTo(eye);
    const foes = foesInView(this.map.gameMgr).sort((a, b) => metres(a) - metres(b)).slice(0, 1);
    this.seen = [player, ...foes];
    this.lookThroughThings(eye, [...this.placesOf(player), ...foes.map(chestOf)]);
    this.lookThroughPeople(eye);
  }

  private lookThroughThings(eye: Vector3, places: readonly Vector3[]): void {
    const lens = this.placesBeforeLens(eye);
    this.findNearby(places[0]);
    const isAtLens = (body: Body) => ("box" in body && body.box.containsPoint(eye)) || body.countHidden(eye, lens) > MOST;
    for (const bodies of [...this.nearby, ...this.things]) {
      if (bodies.some(isAtLens)) this.open(bodies, GONE);
      else if (bodies.some((body) => body.countHidden(eye, places) > 0)) this.open(bodies, THING);
    }
  }

  private lookThroughPeople(eye: Vector3): void {
    const chests = new Map(this.seen.map((character) => [character, chestOf(character)]));
    for (const character of this.map.gameMgr.allEntities) {
      if (!character.sp?.active || character.stateSystem.isHide) continue;
      const isInTheWay = [...chests].some(([seen, chest]) => seen !== character && isBetween(eye, character, chest));
      if (isInTheWay || fillsPicture(eye, character)) this.open(bodiesOf(character.model), PERSON);
    }
  }

  private placesOf({ roleBone, animator }: GameEntity): readonly Vector3[] {
    const aside = drawnAside(animator);
    const bust = BUST.map((name) => roleBone.getBone(name).transform.position.add(aside));
    const { right } = this.map.camera.transform;
    return [...bust, ...[BESIDE, -BESIDE].map((metres) => bust[0].clone().addScaledVector(right, metres))];
  }

  private placesBeforeLens(eye: Vector3): readonly Vector3[] {
    const { forward, right } = this.map.camera.transform;
    return ACROSS.map((metres) => eye.clone().addScaledVector(forward, LENS).addScaledVector(right, metres));
  }

  private findNearby(player: Vector3): void {
    if (this.middle.distanceTo(player) < STRAYS) return;
    this.middle.copy(player);
    this.nearby = this.furniture.filter(([{ box }]) => box.distanceToPoint(player) < NEAR);
  }

  /** Machines, what one can pick up, the grail, and the leaves of the gate, near to the player. */
  private get things(): readonly (readonly MeshRenderer[])[] {
    const { gameMgr, curMap } = this.map;
    const props = gameMgr.props.flatMap((prop) => (prop.canPick() && prop.sp ? prop.sp : []));
    const all = [...gameMgr.machines.map(({ sp }) => sp), ...props, ...curMap.gate.doors, curMap.portal];
    return all.filter(({ transform }) => transform.position.distanceTo(this.middle) < NEAR).map(bodiesOf);
  }

  private open(bodies: readonly Body[], least: number): void {
    for (const body of bodies) this.thin.set(body, { least, until: matchTimer.now + STAYS });
  }

  private fade(): void {
    for (const [body, { least, until }] of this.thin) {
      const isOver = matchTimer.now > until;
      body.opacity = isOver ? Math.min(1, body.opacity + matchTimer.delta / RETURNS) : Math.max(least, body.opacity - matchTimer.delta / GOES);
      if (isOver && body.opacity === 1) this.thin.delete(body);
    }
  }
}
