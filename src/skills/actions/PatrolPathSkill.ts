import { chance } from "../../core/common/chance.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { VectorMath } from "../../framework/geometry/VectorMath.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import type { SkillUse } from "./SkillUse.ts";

/** Where the way of a catcher leads through the whole castle. */
const PLACES = "5_PatrolPointBoss_1";
/** Metres between who arrives, by the place in the list of hiders. */
const SHIFTS = [[0, 0], [0.5, 0], [-0.5, 0], [0, 0.5]];

/** Sits in a hide point, or slips in. */
const hides = ({ stateSystem, inScene, checkOb }: GameEntity): boolean => stateSystem.isHide || !inScene || !checkOb;

/** A vortex carries its caster, and whoever stands near, to somewhere else. */
export class PatrolPathSkill extends OwnSkillAction {
  protected override readonly calm = 5000;

  protected override begin(use: SkillUse): void {
    super.begin(use);
    this.entity.stateSystem.isTeleport = true;
  }

  protected override takeEffect({ row }: SkillUse): void {
    const { entity } = this;
    const from = entity.transform.position;
    const { position } = chance.randomInArray(ConfigMgr.instance.getSceneInfoCfgByKey(PLACES).PathPoint)!;
    const goal = new Vector3(...position);
    this.match.gameMgr.playerCampEntities.forEach((hider, index) => {
      if (hider === entity || !hider.sp || hider.stateSystem.isOut || hides(hider)) return;
      if (!VectorMath.inRange(from, hider.sp.transform.position, row.tiggerDistance)) return;
      const [x, z] = SHIFTS[index] ?? SHIFTS[0];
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
