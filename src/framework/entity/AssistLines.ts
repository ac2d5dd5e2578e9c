import { AppConfig } from "../../core/AppConfig.ts";
import { device } from "../../engine/device/device.ts";
import { LineSprite3D } from "../../engine/space/LineSprite3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { Vector3 } from "../../engine/space/Vector3.ts";
import { GeometryUtils } from "../geometry/GeometryUtils.ts";

const MAX_LINES = 10_000;
const SIGHT_COLOUR = "#ffd040";
const HEARING_COLOUR = "#40c8ff";

/** Debug lines on the floor around a character: its field of view and hearing distance. */
export class AssistLines {
  readonly sectorAssistSp = new LineSprite3D("sight", MAX_LINES);
  readonly circleAssistSp = new LineSprite3D("hearing", MAX_LINES);

  /** Switched on by a setting, or by "stat=debug" in the page's address. */
  static get wanted(): boolean {
    return AppConfig.debug_showViewinfo || device.query("stat") === "debug";
  }

  constructor(model: Node3D) {
    model.addChild(this.sectorAssistSp);
    model.addChild(this.circleAssistSp);
  }

  /** `radius`: in metres. `halfAngle`: in degrees. */
  drawSight(radius: number, halfAngle: number): void {
    GeometryUtils.clearLines(this.sectorAssistSp);
    // Models face +z.
    GeometryUtils.drawSector(this.sectorAssistSp, new Vector3(0, 0, 1), radius, halfAngle, SIGHT_COLOUR);
  }

  drawHearing(radius: number): void {
    GeometryUtils.clearLines(this.circleAssistSp);
    GeometryUtils.drawCircle(this.circleAssistSp, radius, 32, HEARING_COLOUR);
  }

  destroy(): void {
    this.sectorAssistSp.destroy();
    this.circleAssistSp.destroy();
  }
}
