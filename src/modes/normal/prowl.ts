import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { isInReach } from "../../framework/geometry/isInReach.ts";
import type { Match } from "../../world/Match.ts";

/** Metres from which a hunter is there, and gone again before the player's air runs out; and before the door where it stands. */
const NEAR = 18;
const DOOR = 2.5;

/** Whoever hides shall hold the breath: a hunter that is near, and after nobody, comes and looks about before the door. */
export function prowl({ roleEntity: player, monsterCampEntities, calm }: Match): void {
  const hidePoint = player.bttree?.database.getDataByName("TargetHidePoint");
  const hunts = ({ hatredSystem }: GameEntity) => hatredSystem.target === player;
  if (!hidePoint || !player.stateSystem.isHide || calm.isOn || monsterCampEntities.some(hunts)) return;
  const place = player.transform.position;
  const idle = monsterCampEntities.find(({ sp, inScene, isPause, hatredSystem, transform }) => {
    const isThere = sp?.active && inScene && !isPause;
    return isThere && !hatredSystem.target && isInReach(transform.position, place, NEAR);
  });
  if (idle) idle.hatredSystem.lostTrack = hidePoint.sp.transform.position.addScaledVector(hidePoint.camera.transform.forward, DOOR);
}
