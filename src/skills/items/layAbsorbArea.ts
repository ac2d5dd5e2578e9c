import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { AbsorbArea } from "./AbsorbArea.ts";

/** Lays the circle of a catcher's conversion skill on the floor, also on stairs; an older one ends. */
export function layAbsorbArea(catcher: GameEntity, skill: SkillRow, place: Vector3): void {
  const { mapMgr, items } = catcher.match;
  const floor = floorUnder(place);
  if (floor !== undefined) place.setY(floor);
  const row = ConfigMgr.instance.getBulletCfg(skill.bulletID)!;
  items.add(new AbsorbArea(catcher, row, mapMgr.showEffectByKey("xihun_ef", place)));
}
