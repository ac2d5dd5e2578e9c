import { Vector3 } from "../../src/engine/space/Vector3.ts";
import { SceneNode } from "../../src/engine/stage/SceneNode.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { EntityType } from "../../src/framework/entity/EntityType.ts";
import type { GameEntity } from "../../src/framework/entity/GameEntity.ts";
import { cameraPresets } from "../../src/world/camera/cameraPresets.ts";
import type { Duel } from "./Duel.ts";
import type { DuelView } from "./duelViews.ts";

/** Metres from the middle of the duel to the camera in the side view. */
const SIDE_DISTANCE = 4.2;
/** Metres from the floor to the camera in the side view. */
const SIDE_HEIGHT = 1.5;
/** Width of a picture as a share of its height. */
const ASPECT_RATIO = 1.08;

/** Takes pictures of a duel without the buttons of the match screen. */
export class DuelCamera {
  constructor(private readonly duel: Duel) {}

  /** Returns a picture as a data URL, and restores the player's camera. */
  picture(view: DuelView): string {
    const { match } = this.duel.started;
    const { transform } = match.mapMgr.camera;
    const { position, rotation } = transform;
    if (view === "foe") this.standBehind(this.duel.foe, this.duel.actor);
    if (view === "side") this.standAside();
    const buttons = match.gameViewMgr.touchArea.parent!.children.filter(
      (node) => node.visible && !(node instanceof SceneNode),
    );
    for (const button of buttons) button.visible = false;
    ticks.draw();
    const picture = this.middle();
    for (const button of buttons) button.visible = true;
    Object.assign(transform, { position, rotation });
    return picture;
  }

  /** Crops the stage to the two characters. */
  private middle(): string {
    const stage = document.querySelector<HTMLCanvasElement>("#stage canvas")!;
    const [width, height] = [stage.height * ASPECT_RATIO, stage.height];
    const picture = Object.assign(document.createElement("canvas"), { width, height });
    picture.getContext("2d")!.drawImage(stage, (width - stage.width) / 2, 0);
    return picture.toDataURL();
  }

  private standBehind(entity: GameEntity, other: GameEntity): void {
    const { radius, height } = cameraPresets[entity.roleData.type === EntityType.Boss ? "boss" : "role"];
    const head = entity.transform.position;
    const back = head.clone().sub(other.transform.position).setY(0).normalize();
    // Beside the character, so that its back doesn't hide the other one.
    const place = head
      .clone()
      .addScaledVector(back, radius)
      .addScaledVector(new Vector3(back.z, 0, -back.x), radius * 0.35);
    place.y += height + radius * 0.18;
    head.y += height;
    this.look(place, head);
  }

  private standAside(): void {
    const [actor, foe] = [this.duel.actor, this.duel.foe].map(({ transform }) => transform.position);
    const middle = actor.clone().add(foe).multiplyScalar(0.5);
    const way = foe.sub(actor).setY(0).normalize();
    middle.y += 1;
    const place = middle.clone().addScaledVector(new Vector3(way.z, 0, -way.x), SIDE_DISTANCE);
    place.y += SIDE_HEIGHT - 1;
    this.look(place, middle);
  }

  private look(from: Vector3, to: Vector3): void {
    const { transform } = this.duel.started.match.mapMgr.camera;
    transform.position = from;
    transform.lookAt(to);
  }
}
