import { UserData } from "../../../account/UserData.ts";
import { AppConfig } from "../../../core/AppConfig.ts";
import { ConfigMgr } from "../../../core/ConfigMgr.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../../framework/match/MachineObject.ts";

/** A buff's zone when developers want to hit without care. */
const EASY_WIDTH = 270;

/** Degrees of the zone in which a press at a machine counts, by the presses that hit in a row. */
export function perfectZoneWidth({ attrSystem, match, _globalIndex }: GameEntity, { perfectTimesArray }: MachineObject): number {
  const { perfectTimesModifyOptimumAreaPalstance: usual, novice_perfectTimesModifyOptimumAreaPalstance: novice } =
    ConfigMgr.instance.getOrganCfg();
  const added = attrSystem.getAddValue();
  const step = Math.min(perfectTimesArray[_globalIndex], 3);
  let width = (added ?? usual.value)[step];
  if (added && AppConfig.debug_quickStrugleView) width = EASY_WIDTH;
  if (UserData.instance.isnoviciate) width = novice.value[step];
  return match.mapMgr.curMap.isEasyMode ? width * 2 : width;
}
