import { Node3D } from "../../src/engine/space/Node3D.ts";
import { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { MatchServices } from "../../src/framework/match/MatchServices.ts";
import { silent } from "./silent.ts";

/** Match services with only the given parts. All other calls do nothing, and are recorded in `calls`. */
export function matchOf(gameMgr: object = {}, mapMgr: object = {}, calls: string[] = []): MatchServices {
  const arrived = () => Promise.resolve();
  const cameraScript = silent(
    { lookWay: new Vector3(0, 0, -1), moveToFixedPosWithRt: arrived, toMarkPos: arrived },
    calls,
  );
  const lists = {
    allEntities: [],
    hiderEntities: [],
    monsterCampEntities: [],
    bossMonsterEntities: [],
    CallRobotCampEntities: [],
    hidePoints: [],
    props: [],
    globalMsg: [],
  };
  return {
    gameMgr: silent({ ...lists, ...gameMgr }, calls),
    mapMgr: silent({ camera: new Node3D("camera"), cameraScript, curMap: { bossIsShow: true }, ...mapMgr }, calls),
    gameViewMgr: silent({}, calls),
    player: silent({ isnoviciate: false, dailyHideTimes: 0 }, calls),
    absorb: { getTransPos: () => undefined, getAbsorbRadius: () => 0, getTransHasTime: () => 0 },
    items: { traps: [], add() {} },
    screens: silent({}, calls),
    listen: () => {},
  };
}
