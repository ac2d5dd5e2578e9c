import { AppConfig } from "../../core/AppConfig.ts";
import { device } from "../../engine/device/device.ts";
import { LineSprite3D } from "../../engine/space/LineSprite3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { GeometryUtils } from "../geometry/GeometryUtils.ts";

const LINES = 10_000;
const SIGHT = "#ffd040";
const HEARING = "#40c8ff";

/** Shows on the floor around a character what it sees and hears. */
export class AssistLines {
  readonly sectorAssistSp = new LineSprite3D("sight", LINES);
  readonly circleAssistSp = new LineSprite3D("hearing", LINES);

  /** By a setting, or with "stat=debug" in the page's address. */
  static get wanted(): boolean {
    return AppConfig.debug_showViewinfo || device.query("stat") === "debug";
  }

  constructor(model: Node3D) {
    model.addChild(this.sectorAssistSp);
    model.addChild(this.circleAssistSp);
  }

  /** Metres, and degrees to either side. */
  drawSight(radius: number, halfAngle: number): void {
    GeometryUtils.clearLines(this.sectorAssistSp);
    // Models face +z.
    GeometryUtils.drawSector(this.sectorAssistSp, new Vector3(0, 0, 1), radius, halfAngle, SIGHT);
  }

  drawHearing(radius: number): void {
    GeometryUtils.clearLines(this.circleAssistSp);
    GeometryUtils.drawCircle(this.circleAssistSp, radius, 32, HEARING);
  }

  destroy(): void {
    this.sectorAssistSp.destroy();
    this.circleAssistSp.destroy();
  }
}
