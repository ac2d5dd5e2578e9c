import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { device } from "../../engine/device/device.ts";
import { LineSprite3D } from "../../engine/space/LineSprite3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import type { MapMgr } from "./MapMgr.ts";

/** Length of lines without an own one, in metres. */
const DEFAULT_LENGTH = 2;
const COLOURS = { floor: "#5088ff", walls: "#ff8000", cameraWalls: "#40c8ff" };

/**
 * Lines in the map for developers: paths, floor and walls. The settings or "stat=debug" in the page's address turn them
 * on.
 */
export class DebugLines {
  private readonly lineSp = new LineSprite3D("lines", 10_000);
  private readonly onelineSp = new LineSprite3D("line");

  constructor(private readonly mapMgr: MapMgr) {
    const { gameMgr, scene3d, curMap } = mapMgr;
    const all = device.query("stat") === "debug";
    const { debug_aiNavMesh, debug_wallMesh, debug_CamerawallMesh, debug_aiNavPathLine, debug_showAttackRadiu } =
      AppConfig;
    const some =
      debug_aiNavMesh || debug_wallMesh || debug_CamerawallMesh || debug_aiNavPathLine || debug_showAttackRadiu;
    if (!all && !some) return;
    scene3d.addChild(this.lineSp);
    scene3d.addChild(this.onelineSp);
    const { navMesh, navMeshWall, camerawall } = curMap.sceneCfg;
    if (all || debug_aiNavMesh) this.drawWires(navMesh, COLOURS.floor);
    if (all || debug_wallMesh) this.drawWires(navMeshWall, COLOURS.walls);
    if (debug_CamerawallMesh) this.drawWires(camerawall, COLOURS.cameraWalls);
    gameMgr.listen(EventName.DEBUG_DRAW_LINE, this, this.dubug_drawLine);
    gameMgr.listen(EventName.DEBUG_ONE_DRAW_LINE, this, this.debugDrawOneLine);
    gameMgr.listen(EventName.DEBUG_DRAW_LINE_BYPOINT, this, this.dubug_drawLinebyPoint);
  }

  private dubug_drawLine(origin: Vector3, direction: Vector3, colour: string, length = DEFAULT_LENGTH): void {
    GeometryUtils.drawRay(this.lineSp, origin, direction, colour, length);
  }

  private debugDrawOneLine(
    origin: Vector3,
    direction: Vector3,
    colour: string,
    length = DEFAULT_LENGTH,
    clear = true,
  ): void {
    if (clear) this.onelineSp.clear();
    GeometryUtils.drawRay(this.onelineSp, origin, direction, colour, length);
  }

  private dubug_drawLinebyPoint(line: LineSprite3D, from: Vector3, to: Vector3, colour: string, clear = false): void {
    if (line.parent !== this.mapMgr.scene3d) this.mapMgr.scene3d.addChild(line);
    if (clear) line.clear();
    line.addLine(from, to, colour);
  }

  private drawWires(name: string, colour: string): void {
    const node = this.mapMgr.scene3d.findByName(name);
    if (node) GeometryUtils.drawMeshWireframe(node, this.lineSp, colour);
  }
}
