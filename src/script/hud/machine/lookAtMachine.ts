import { fixedVector } from "../../../engine/space/fixedVector.ts";
import type { Vector3 } from "../../../engine/space/Vector3.ts";
import type { Node2D } from "../../../engine/stage/Node2D.ts";
import { matchTimer } from "../../../engine/time/matchTimer.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../../framework/match/MachineObject.ts";
import { MachineState } from "../../../framework/match/MachineState.ts";
import { bestPlace } from "./bestPlace.ts";
import { doorOfHunter } from "./doorOfHunter.ts";
import { hunterBeside } from "./hunterBeside.ts";
import { wayFrom } from "./wayFrom.ts";

const CHEST = 1;
const UP = fixedVector(0, 1, 0);
/** Metres beside them at which one looks: the dial takes the right of the picture. */
const ASIDE = 0.7;
/** ms on the way there, at least, and for each radian that the picture turns. */
const TIME = 1400;
const PACE = 1050;
/** ms between two looks for a hunter who comes from elsewhere than one had thought. */
const LOOK = 400;
/** ms after which the light in the floor leads on from a full one: till then it leads there. */
const LEADS_ON = 250;
/** What it is worth to see one who is there, see `bestPlace`: more than any turn costs. */
const SIGHT = 40;

/** Answers when the picture is there. `room`: what the dial leaves free; `hunter`: who is to be seen, rather than the door by which one would come. */
async function look(player: GameEntity, crystal: Vector3, room: Node2D, hunter?: GameEntity): Promise<void> {
  const { cameraScript } = player.match.mapMgr;
  const feet = player.transform.position;
  const [danger, worth] = hunter ? [hunter.transform.position, SIGHT] : [doorOfHunter(player), undefined];
  const place = bestPlace(feet, cameraScript.viewWay, crystal, danger, worth);
  const middle = feet.clone().lerp(crystal, 0.5).setY(feet.y + CHEST);
  const right = middle.clone().sub(place).cross(UP).setLength(ASIDE);
  // Work that ends before keeps it from getting there.
  const turn = middle.clone().sub(place).setY(0).angleTo(cameraScript.viewWay);
  await cameraScript.moveToFixedPos(place, middle.clone().add(right), Math.max(TIME, turn * PACE));
  const hasTurned = cameraScript.letTurnRound(middle, room);
  matchTimer.loop(LOOK, lookAtMachine, () => {
    const hunter = cameraScript.isFixedAni && !hasTurned() ? hunterBeside(player) : undefined;
    if (!hunter) return;
    matchTimer.clearAll(lookAtMachine);
    void look(player, crystal, room, hunter);
  });
}

function goBack({ match, transform }: GameEntity, machine: MachineObject): void {
  const { cameraScript, camera } = match.mapMgr;
  if (!cameraScript.isFixedAni) return;
  const { way, round } = wayFrom(machine, transform.position, camera.transform.position, cameraScript);
  cameraScript.clearFixedAni(way, round);
}

/** The view while the player works at a machine: from the side, at both, and at a hunter who comes. */
export const lookAtMachine = {
  /** `room`: a finger that drags there looks round, and that stays. */
  async begin(player: GameEntity, machine: MachineObject, room: Node2D): Promise<void> {
    const crystal = machine.sp.findByName("crystal_body01")?.transform;
    if (player.sp?.transform && crystal) await look(player, crystal.position, room);
  },

  /** Behind the player again, in one movement: from a full machine once the light leads on. A blow has brought it back before. */
  end(player: GameEntity, machine: MachineObject): void {
    matchTimer.clearAll(lookAtMachine);
    if (machine.state === MachineState.triggered) matchTimer.once(LEADS_ON, lookAtMachine, goBack, [player, machine]);
    else goBack(player, machine);
  },
};
