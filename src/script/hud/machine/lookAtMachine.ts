import { fixedVector } from "../../../engine/space/fixedVector.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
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
  /** `room`: what the dial leaves free. A finger that drags there looks round. */
  async begin(player: GameEntity, machine: MachineObject, room: Node2D): Promise<void> {
    const { sp, match } = player;
    const crystal = machine.sp.findByName("crystal_body01")?.transform;
    if (!sp?.transform || !crystal) return;
    const { cameraScript } = match.mapMgr;
    const feet = sp.transform.position;
    const place = bestPlace(feet, cameraScript.viewWay, crystal.position, doorOfHunter(player));
    const middle = feet.clone().lerp(crystal.position, 0.5).setY(feet.y + CHEST);
    const right = middle.clone().sub(place).cross(UP).setLength(ASIDE);
    // Work that ends before keeps it from getting there.
    await cameraScript.moveToFixedPos(place, middle.clone().add(right));
    cameraScript.letTurnRound(middle, room);
  },

  /** Behind the player again, in one movement. A blow has brought it back before. */
  end({ match, transform }: GameEntity, machine: MachineObject): void {
    const { cameraScript } = match.mapMgr;
    if (cameraScript.isFixedAni) cameraScript.clearFixedAni(wayFrom(machine, transform.position, cameraScript));
  },
};
