import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isSameFloor } from "../../framework/geometry/isSameFloor.ts";
import { stepOnFloor } from "../walking/stepOnFloor.ts";

/** Metres between a hunter and prey that stands: closer its own back would hide whom it strikes. */
const ROOM = 1.2;
/** Metres by which it gives way in a tick at the most: it may run on meanwhile. */
const GIVES = 0.12;

/** The player's catcher never stands in its prey, whoever of both runs into the other. Called in each tick. */
export function keepArmsLength(catcher: GameEntity): void {
  const place = catcher.transform.position;
  for (const { model, stateSystem, transform } of catcher.match.gameMgr.playerCampEntities) {
    const prey = transform.position;
    const way = place.clone().sub(prey).setY(0);
    const lack = ROOM - way.length();
    if (lack <= 0 || !model.active || !stateSystem.isUp || stateSystem.isHide || !isSameFloor(place.y, prey.y)) continue;
    const step = stepOnFloor(place, way.setLength(Math.min(lack, GIVES)));
    if (step) catcher.transform.translate(step, false);
  }
}
