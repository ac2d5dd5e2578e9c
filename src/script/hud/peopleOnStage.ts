import { Vector4 } from "../../engine/space/Vector4.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { hasFreeView } from "../../systems/hasFreeView.ts";

/** Metres from which somebody matters, from which who lies there does, and within which furniture thins out before who lies there. */
const FAR = 25;
const NEAR = 15;
const AT_FEET = 5;
/** How tall somebody is, in metres, and how wide for that: upright, at least, and on the floor. */
const UP = { tall: 1.7, wide: 0.4 };
const DOWN = { tall: 0.5, wide: 2.6 };
/** Metres from the middle of a head to the tip of a hat. */
const HAT = 0.45;

const [feet, head] = [new Vector4(), new Vector4()];

/** Pixels of the stage. */
export interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Where those are seen whom a player hunts, flees, or can help up. */
export function peopleOnStage(player: GameEntity): Area[] {
  const { gameMgr: { hiderEntities, monsterCampEntities }, mapMgr: { camera } } = player.match;
  const fallen = hiderEntities.filter((hider) => hider !== player && hider.stateSystem.isDown);
  const others = monsterCampEntities.includes(player) ? hiderEntities : [...monsterCampEntities, ...fallen];
  const eyes = camera.transform.position;
  const metres = ({ transform }: GameEntity) => transform.position.distanceTo(player.transform.position);
  const isSeen = (other: GameEntity) => hasFreeView(eyes, other) || (other.stateSystem.isFall && metres(other) < AT_FEET);
  const isOutside = ({ stateSystem: { isHide, isComingOut } }: GameEntity) => !isHide || isComingOut;
  const seen = others.filter((other) => other.sp?.active && isOutside(other) && metres(other) < (other.stateSystem.isFall ? NEAR : FAR) && isSeen(other));
  return seen.flatMap(areaOnStage);
}

/** Where somebody is drawn, or nothing behind the camera. */
export function areaOnStage({ transform: { position }, stateSystem, headNode, match }: GameEntity): Area[] {
  const { camera } = match.mapMgr;
  const { tall, wide } = stateSystem.isFall ? DOWN : UP;
  const top = stateSystem.isFall || !headNode ? position.y + tall : Math.max(position.y + tall, headNode.transform.position.y + HAT);
  GeometryUtils.worldToScreen(position, camera, feet);
  GeometryUtils.worldToScreen(position.setY(top), camera, head);
  const half = ((feet.y - head.y) * wide) / 2;
  const isAhead = head.w > 0 && feet.w > 0;
  return isAhead ? [{ left: head.x - half, top: head.y, right: head.x + half, bottom: feet.y }] : [];
}
