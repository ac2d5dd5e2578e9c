import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import { shortTurn } from "../../../framework/geometry/shortTurn.ts";
import { eyesOf, hasFreeView } from "../../../systems/hasFreeView.ts";
import { yawOf } from "../../../world/camera/yawOf.ts";

/** Metres from which a hunter in free view frightens. */
const NEAR = 12;
/** Degrees to the left and right of the picture's middle between which one sees who comes: farther right is the dial. */
const SEEN = { left: 40, right: 14 };

/** A hunter near the player and in free view, whom the picture doesn't show. */
export function hunterBeside(player: GameEntity): GameEntity | undefined {
  const { gameMgr, mapMgr } = player.match;
  const { position, forward } = mapMgr.camera.transform;
  return gameMgr.monsterCampEntities.find((hunter) => {
    const place = hunter.transform.position;
    if (!hunter.sp?.active || !hunter.inScene || place.distanceTo(player.transform.position) > NEAR || !hasFreeView(eyesOf(player), hunter)) return false;
    const aside = shortTurn(yawOf(place.sub(position)) - yawOf(forward));
    return aside > SEEN.left || aside < -SEEN.right || !hasFreeView(position, hunter);
  });
}
