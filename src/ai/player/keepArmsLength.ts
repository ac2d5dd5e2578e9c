import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import { stepOnFloor } from "../walking/stepOnFloor.ts";

/** Metres between a hunter and prey that stands: closer its own back would hide whom it strikes; to who becomes a puppet; and to the middle of a wardrobe. */
const ROOM = { standing: 1.2, bound: 1, wood: 1.1 };
/** Metres by which somebody gives way in a tick at the most: it may run on meanwhile. */
const GIVES = 0.12;

function giveWay({ transform }: GameEntity, from: Vector3, room: number): void {
  const place = transform.position;
  const way = place.clone().sub(from).setY(0);
  const lack = room - way.length();
  const step = lack > 0 && isSameFloor(place.y, from.y) ? stepOnFloor(place, way.setLength(Math.min(lack, GIVES))) : undefined;
  if (step) transform.translate(step, false);
}

/** The player's catcher never stands in its prey, whoever of both runs into the other, nor in a wardrobe, and its helpers don't stand in it. Called in each tick. */
export function keepArmsLength(catcher: GameEntity): void {
  const { playerCampEntities, monsterCampEntities, hidePoints } = catcher.match.gameMgr;
  for (const { checkPos } of hidePoints) giveWay(catcher, checkPos, ROOM.wood);
  for (const { model, stateSystem, transform } of playerCampEntities) {
    const { isUp, isHide, isAbsorb } = stateSystem;
    if (model.active && !isHide && (isUp || isAbsorb)) giveWay(catcher, transform.position, isUp ? ROOM.standing : ROOM.bound);
  }
  for (const helper of monsterCampEntities) {
    if (helper !== catcher && helper.sp?.active && !helper.isPause) giveWay(helper, catcher.transform.position, ROOM.standing);
  }
}
