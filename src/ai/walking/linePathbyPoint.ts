import { AppConfig } from "../../core/AppConfig.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { LineSprite3D } from "../../engine/space/LineSprite3D.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import type { PathFollower } from "../../framework/navigation/PathFollower.ts";

const COLOUR = "#40c8ff";
/** Height of the line above the floor, in metres. */
const LINE_HEIGHT = 0.4;
const lines = new WeakMap<GameEntity, LineSprite3D>();

/** Draws a character's path for developers, if the settings ask for it. */
export function linePathbyPoint(walker: GameEntity, { pathPoints }: PathFollower): void {
  if (!AppConfig.debug_aiNavPathLine) return;
  const line = lines.get(walker) ?? new LineSprite3D("path");
  lines.set(walker, line);
  const lifted = pathPoints.map((point) => point.clone().setY(point.y + LINE_HEIGHT));
  for (let i = 1; i < lifted.length; i++) {
    GlobalEvents.instance.event(EventName.DEBUG_DRAW_LINE_BYPOINT, [line, lifted[i - 1], lifted[i], COLOUR, i === 1]);
  }
}
