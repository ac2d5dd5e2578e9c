import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { SceneNode } from "../../src/engine/stage/SceneNode.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { EntityType } from "../../src/framework/entity/EntityType.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { cameraPresets } from "../../src/world/camera/cameraPresets.ts";
import type { Duel } from "./Duel.ts";
import type { DuelView } from "./duelViews.ts";

/** Metres from which both are seen from the side, and above the floor. */
const ASIDE = 4.2;
const EYES = 1.5;
/** Of a picture, as a share of its height. */
const WIDTH = 1.08;

/** Takes pictures of a duel, without the buttons that lie over it. */
export class DuelCamera {
  constructor(private readonly duel: Duel) {}

  /** As a data address. The player's own camera is back where it was afterwards. */
  picture(view: DuelView): string {
    const { match } = this.duel.started;
    const { transform } = match.mapMgr.camera;
    const { position, rotation } = transform;
    if (view === "foe") this.standBehind(this.duel.foe, this.duel.actor);
    if (view === "side") this.standAside();
    const buttons = match.gameViewMgr.touchArea.parent!.children.filter((node) => node.visible && !(node instanceof SceneNode));
    for (const button of buttons) button.visible = false;
    ticks.draw();
    const picture = this.middle();
    for (const button of buttons) button.visible = true;
    Object.assign(transform, { position, rotation });
    return picture;
  }

  /** Only where the two stand. */
  private middle(): string {
    const stage = document.querySelector<HTMLCanvasElement>("#stage canvas")!;
    const [width, height] = [stage.height * WIDTH, stage.height];
    const picture = Object.assign(document.createElement("canvas"), { width, height });
    picture.getContext("2d")!.drawImage(stage, (width - stage.width) / 2, 0);
    return picture.toDataURL();
  }

  private standBehind(entity: GameEntity, other: GameEntity): void {
    const { radius, height } = cameraPresets[entity.roleData.type === EntityType.Boss ? "boss" : "role"];
    const head = entity.transform.position;
    const back = head.clone().sub(other.transform.position).setY(0).normalize();
    // A little aside, so that its own back doesn't hide the other.
    const place = head.clone().addScaledVector(back, radius).addScaledVector(new Vector3(back.z, 0, -back.x), radius * 0.35);
    place.y += height + radius * 0.18;
    head.y += height;
    this.look(place, head);
  }

  private standAside(): void {
    const [actor, foe] = [this.duel.actor, this.duel.foe].map(({ transform }) => transform.position);
    const middle = actor.clone().add(foe).multiplyScalar(0.5);
    const way = foe.sub(actor).setY(0).normalize();
    middle.y += 1;
    const place = middle.clone().addScaledVector(new Vector3(way.z, 0, -way.x), ASIDE);
    place.y += EYES - 1;
    this.look(place, middle);
  }

  private look(from: Vector3, to: Vector3): void {
    const { transform } = this.duel.started.match.mapMgr.camera;
    transform.position = from;
    transform.lookAt(to);
  }
}
