import { assign } from "../../engine/base/assign.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import type { Hud } from "./Hud.ts";
import { type Area, areaOnStage, peopleOnStage } from "./peopleOnStage.ts";

/** ms between two looks, and in which a part changes. How much of it is left over somebody; more of what is pressed at that moment. */
const LOOK = 150;
const FADE = 200;
const THIN = 0.2;
const PRESSED = 0.5;
/** Over light in the floor, which shines through: paler buttons seem to be out of use. */
const GLASS = 0.75;
/** Pixels about the place to which light in the floor leads next that one has to see. */
const WAY = 60;
/** Where one reads, in pixels above the lower edge, and to the right: usually, and while somebody lies there, beside the messages. */
const BELOW = { bottom: 24, centerX: 0 };
const ABOVE = { bottom: 590, centerX: 150 };
/** Share of somebody from which on the words hide him: who stands is seen above them. */
const HIDDEN = 0.35;

const place = new Vector4();

const overlap = (a: Area, b: Area) => a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;

/** Enough of somebody to matter. */
function hides(words: Area, body: Area): boolean {
  const foot = Math.min(body.bottom, stage.height);
  const hidden = Math.min(foot, words.bottom) - Math.max(body.top, words.top);
  return overlap(words, body) && hidden > HIDDEN * (foot - body.top);
}

function areaOf(node: Node2D): Area {
  const { x: left, y: top } = node.localToStage({ x: 0, y: 0 });
  const { x: right, y: bottom } = node.localToStage({ x: node.width, y: node.height });
  return { left, top, right, bottom };
}

/**
 * Parts of the match screen grow thin while somebody is behind them whom the player hunts, flees, or can help up, and those
 * at the upper edge also over whom one plays, buttons over the light that leads on. What one reads makes room.
 */
export class ClearSight {
  /** Each thin part, and how much of it is left. */
  private thin = new Map<Node2D, number>();
  private words = "";

  constructor(private readonly hud: Hud) {}

  start(): void {
    timer.loop(LOOK, this, this.look);
  }

  stop(): void {
    timer.clearAll(this);
    this.thinOut(new Map());
  }

  /** Each with what is seen of it. */
  private get parts(): [Node2D, readonly Node2D[]][] {
    const { msgBox } = this.hud.view;
    return [[msgBox, [msgBox.bg]], ...this.buttons, ...this.top];
  }

  private get buttons(): [Node2D, readonly Node2D[]][] {
    const { btnBox, propBox, gamePuzzleView } = this.hud.view;
    // At a crystal nobody sees what one carries.
    return gamePuzzleView.visible ? [[btnBox, btnBox.children]] : [[btnBox, btnBox.children], [propBox, propBox.children]];
  }

  private wayAhead({ match }: GameEntity): Area[] {
    const { cameraScript: { ledTo }, camera } = match.mapMgr;
    if (!ledTo) return [];
    GeometryUtils.worldToScreen(ledTo, camera, place);
    return place.w > 0 ? [{ left: place.x - WAY, top: place.y - WAY, right: place.x + WAY, bottom: place.y + WAY }] : [];
  }

  private get top(): [Node2D, readonly Node2D[]][] {
    const { headIconContainer, headIconContainerCatcher, bossHeadIcon, jewelBox } = this.hud.view;
    const heads = [headIconContainer, headIconContainerCatcher, bossHeadIcon];
    return [[jewelBox, jewelBox.children.slice(0, 1)], ...heads.map((part): [Node2D, Node2D[]] => [part, [part]])];
  }

  private look(): void {
    const player = this.hud.match.roleEntity;
    const people = player?.sp ? peopleOnStage(player) : [];
    const all = player?.sp ? [...people, ...areaOnStage(player)] : [];
    const isOver = (areas: readonly Area[]) => ([part, seen]: [Node2D, readonly Node2D[]]) =>
      part.visible && seen.some((node) => node.visible && areas.some((area) => overlap(area, areaOf(node))));
    const way = player?.sp ? this.wayAhead(player) : [];
    const { btnBox, propBox } = this.hud.view;
    const glass = this.buttons.filter(isOver(way)).map(([part]) => [part, GLASS] as const);
    const thin = [...this.parts.filter(isOver(people)), ...this.top.filter(isOver(all))];
    this.thinOut(new Map([...glass, ...thin.map(([part]) => [part, part === btnBox || part === propBox ? PRESSED : THIN] as const)]));
    this.placeWords(people);
  }

  /** They stay where they are until there are others: nobody reads what jumps. */
  private placeWords(people: readonly Area[]): void {
    const { imgTips, tipsLabel } = this.hud.view;
    const words = imgTips.visible ? tipsLabel.text : "";
    if (words !== this.words) assign(imgTips, BELOW);
    this.words = words;
    if (words && people.some((body) => hides(areaOf(imgTips), body))) assign(imgTips, ABOVE);
  }

  private thinOut(thin: Map<Node2D, number>): void {
    const { propBox, gamePuzzleView } = this.hud.view;
    for (const part of new Set([...this.thin.keys(), ...thin.keys()])) {
      const alpha = thin.get(part) ?? 1;
      if (alpha === (this.thin.get(part) ?? 1)) continue;
      tweens.stopAll(part);
      if (part !== propBox || !gamePuzzleView.visible) tweens.to(part, { alpha }, FADE);
    }
    this.thin = thin;
  }
}
