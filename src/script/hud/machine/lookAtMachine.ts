import { fixedVector } from "../../../engine/space/fixedVector.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../../framework/match/MachineObject.ts";
import { bestPlace } from "./bestPlace.ts";
import { doorOfHunter } from "./doorOfHunter.ts";
import { wayFrom } from "./wayFrom.ts";

const CHEST = 1;
const UP = fixedVector(0, 1, 0);
/** Metres beside them at which one looks: the dial takes the right of the picture. */
const ASIDE = 0.7;

/** The view while the player works at a machine: from the side, at both. */
export const lookAtMachine = {
  begin(player: GameEntity, machine: MachineObject): void {
    const { sp, match } = player;
    const crystal = machine.sp.findByName("crystal_body01")?.transform;
    if (!sp?.transform || !crystal) return;
    const { cameraScript } = match.mapMgr;
    const feet = sp.transform.position;
    const place = bestPlace(feet, cameraScript.viewWay, crystal.position, doorOfHunter(player));
    const middle = feet.clone().lerp(crystal.position, 0.5).setY(feet.y + CHEST);
    const right = middle.clone().sub(place).cross(UP).setLength(ASIDE);
    void cameraScript.moveToFixedPos(place, middle.add(right));
  },

  /** Behind the player again, in one movement. A blow has brought it back before. */
  end({ match, transform }: GameEntity, machine: MachineObject): void {
    const { cameraScript } = match.mapMgr;
    if (cameraScript.isFixedAni) cameraScript.clearFixedAni(wayFrom(machine, transform.position, cameraScript));
  },
};
