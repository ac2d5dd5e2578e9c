import { floorUnder } from "../../ai/walking/floorUnder.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkillRow } from "../../core/tables/skill.ts";
import { FireCircle3D } from "../../engine/space/FireCircle3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { Ease } from "../../engine/time/Ease.ts";
import { matchTweens } from "../../engine/time/matchTweens.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { AbsorbArea } from "./AbsorbArea.ts";
import { floorAround } from "./floorAround.ts";

const GROWTH_TIME = 500; // ms

/** Lays a catcher's conversion circle on the floor or stairs. It grows from its middle. */
export function layAbsorbArea(catcher: GameEntity, skill: SkillRow, place: Vector3): void {
  const { mapMgr, items } = catcher.match;
  const floor = floorUnder(place);
  if (floor !== undefined) place.setY(floor);
  const row = ConfigMgr.instance.getBulletCfg(skill.bulletID)!;
  const circle = mapMgr.showEffectByKey("xihun_ef", place);
  const pooledFire = circle.children.find((node) => node instanceof FireCircle3D);
  const fire = pooledFire ?? circle.addChild(new FireCircle3D(row.bulletFanRadius));
  fire.burnOn(floorAround(place, fire.metres).map((line) => line.map((point) => point.clone().sub(place))));
  const size = { x: 0.01, y: 1, z: 0.01 };
  const resize = () => void (circle.transform.localScale = size);
  resize();
  matchTweens.to(size, { x: 1, z: 1 }, GROWTH_TIME, { ease: Ease.cubicOut, onStep: resize });
  items.add(new AbsorbArea(catcher, row, circle, fire));
}
