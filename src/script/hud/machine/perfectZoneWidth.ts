import { UserData } from "../../../account/UserData.ts";
import { AppConfig } from "../../../core/AppConfig.ts";
import { ConfigMgr } from "../../../core/ConfigMgr.ts";
import type { GameEntity } from "../../../framework/entity/GameEntity.ts";
import type { MachineObject } from "../../../framework/match/MachineObject.ts";

/** Width with a buff and the debug switch, in degrees. */
const DEBUG_WIDTH = 270;

/** Width of the perfect zone in degrees. It depends on the player's streak of hits at this machine. */
export function perfectZoneWidth(
  { attrSystem, match, _globalIndex }: GameEntity,
  { perfectTimesArray }: MachineObject,
): number {
  const { perfectTimesModifyOptimumAreaPalstance: usual, novice_perfectTimesModifyOptimumAreaPalstance: novice } =
    ConfigMgr.instance.getOrganCfg();
  const added = attrSystem.getAddValue();
  const step = Math.min(perfectTimesArray[_globalIndex], 3);
  let width = (added ?? usual.value)[step];
  if (added && AppConfig.debug_quickStrugleView) width = DEBUG_WIDTH;
  if (UserData.instance.isnoviciate) width = novice.value[step];
  return match.mapMgr.curMap.isEasyMode ? width * 2 : width;
}
