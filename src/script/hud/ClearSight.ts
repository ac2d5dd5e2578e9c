import type { Node2D } from "../../engine/stage/Node2D.ts";
import { Vector4 } from "../../engine/space/Vector4.ts";
import { timer } from "../../engine/time/timer.ts";
import { tweens } from "../../engine/time/tweens.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";
import { GeometryUtils } from "../../framework/geometry/GeometryUtils.ts";
import { hasFreeView } from "../../systems/hasFreeView.ts";
import type { Hud } from "./Hud.ts";

/** ms between two looks, and in which a part changes. How much of it is left over somebody; more of what is pressed at that moment. */
const LOOK = 150;
const FADE = 200;
const THIN = 0.3;
const PRESSED = 0.75;
/** Metres from which somebody matters; how tall they are, and how wide for their height. */
const NEAR = 15;
const TALL = 1.7;
const WIDE = 0.4;

const [feet, head] = [new Vector4(), new Vector4()];

interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

const overlap = (a: Area, b: Area) => a.left < b.right && b.left < a.right && a.top < b.bottom && b.top < a.bottom;

function areaOf(node: Node2D): Area {
  const { x: left, y: top } = node.localToStage({ x: 0, y: 0 });
  const { x: right, y: bottom } = node.localToStage({ x: node.width, y: node.height });
  return { left, top, right, bottom };
}

/** Parts of the match screen grow thin while somebody stands behind them whom the player hunts, flees, or can help up. */
export class ClearSight {
  private readonly thin = new Set<Node2D>();

  constructor(private readonly hud: Hud) {}

  start(): void {
    timer.loop(LOOK, this, this.look);
  }

  stop(): void {
    timer.clearAll(this);
    this.thinOut([]);
  }

  /** Each with what is seen of it. */
  private get parts(): [Node2D, readonly Node2D[]][] {
    const { msgBox, headIconContainer, headIconContainerCatcher, bossHeadIcon, jewelBox, btnBox } = this.hud.view;
    const heads = [headIconContainer, headIconContainerCatcher, bossHeadIcon, jewelBox];
    return [[msgBox, [msgBox.bg]], [btnBox, btnBox.children], ...heads.map((part): [Node2D, Node2D[]] => [part, [part]])];
  }

  private look(): void {
    const player = this.hud.match.roleEntity;
    const people = player?.sp ? this.peopleAround(player) : [];
    const isOver = (node: Node2D) => node.visible && people.some((area) => overlap(area, areaOf(node)));
    this.thinOut(this.parts.filter(([part, seen]) => part.visible && seen.some(isOver)).map(([part]) => part));
  }

  private peopleAround(player: GameEntity): Area[] {
    const { gameMgr: { hiderEntities, monsterCampEntities }, mapMgr: { camera } } = player.match;
    const fallen = hiderEntities.filter((hider) => hider !== player && hider.stateSystem.isDown);
    const others = monsterCampEntities.includes(player) ? hiderEntities : [...monsterCampEntities, ...fallen];
    const eyes = camera.transform.position;
    const isNear = ({ transform }: GameEntity) => transform.position.distanceTo(player.transform.position) < NEAR;
    const seen = others.filter((other) => other.sp?.active && !other.stateSystem.isHide && isNear(other) && hasFreeView(eyes, other));
    return seen.flatMap(({ transform: { position } }) => {
      GeometryUtils.worldToScreen(position, camera, feet);
      GeometryUtils.worldToScreen(position.setY(position.y + TALL), camera, head);
      const half = ((feet.y - head.y) * WIDE) / 2;
      const isAhead = head.w > 0 && feet.w > 0;
      return isAhead ? [{ left: head.x - half, top: head.y, right: head.x + half, bottom: feet.y }] : [];
    });
  }

  private thinOut(thin: readonly Node2D[]): void {
    for (const part of new Set([...this.thin, ...thin])) {
      const isThin = thin.includes(part);
      if (isThin === this.thin.has(part)) continue;
      if (isThin) this.thin.add(part);
      else this.thin.delete(part);
      tweens.stopAll(part);
      tweens.to(part, { alpha: !isThin ? 1 : part === this.hud.view.btnBox ? PRESSED : THIN }, FADE);
    }
  }
}
