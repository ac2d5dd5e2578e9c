import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** The catcher's patrol through the castle: its waypoints are the possible goals. */
const GOAL_PATH = "5_PatrolPointBoss_1";
/** Places beside the goal, for each hider by its index: x and z in metres. */
const ARRIVAL_OFFSETS = [
  [0, 0],
  [0.5, 0],
  [-0.5, 0],
  [0, 0.5],
];

/** Whether a hider is in a hide point, or on its way in or out. */
const isHiding = ({ stateSystem, inScene, checkOb }: GameEntity): boolean => stateSystem.isHide || !inScene || !checkOb;

/** Vortex: takes its user and the hiders near it to a random place. */
export class PatrolPathSkill extends OwnSkillAction {
  protected override begin(use: SkillUse): void {
    super.begin(use);
    this.entity.stateSystem.isTeleport = true;
  }

  protected override takeEffect({ row }: SkillUse): void {
    const { entity } = this;
    const from = entity.transform.position;
    const { position } = chance.randomInArray(ConfigMgr.instance.getSceneInfoCfgByKey(GOAL_PATH).PathPoint)!;
    const goal = new Vector3(...position);
    this.match.gameMgr.playerCampEntities.forEach((hider, index) => {
      if (hider === entity || !hider.sp || hider.stateSystem.isOut || isHiding(hider)) return;
      if (!VectorMath.inRange(from, hider.sp.transform.position, row.tiggerDistance)) return;
      const [x, z] = ARRIVAL_OFFSETS[index] ?? ARRIVAL_OFFSETS[0];
      hider.sp.transform.position = { x: goal.x + x, y: goal.y, z: goal.z + z };
      hider.bttree?.database.setData("ArriveAtTargetHidePoint", false);
      hider.bttree?.reset();
    });
    entity.transform.position = goal;
  }

  protected override finish(use: SkillUse): void {
    super.finish(use);
    this.entity.stateSystem.isTeleport = false;
  }
}
