import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { Scene3D } from "../../engine/space/Scene3D.ts";
import { SceneNode } from "../../engine/stage/SceneNode.ts";
import { timer } from "../../engine/time/timer.ts";
import { scaledView } from "./scaledView.ts";

const CAMERA_SLOT = "camera_slot";
const IDLE = "stand";
const OVERVIEW = "texie0";

/** Who stands for each board: place in the scene, and what he does when he is chosen, for so many ms. */
const shows = [
  { person: 1, clip: "skill1", time: 1300 },
  { person: 2, clip: "relax", time: 2200 },
  { person: 0, clip: "relax", time: 2200 },
  { person: 3, clip: "skill1", time: 1300 },
] as const;

const animatorBelow = (node: Node3D | undefined): Animator3D | undefined => {
  const own = node?.getComponent(Animator3D);
  if (own || !node) return own;
  for (const child of node.children) {
    const found = animatorBelow(child);
    if (found) return found;
  }
  return undefined;
};

/** Four characters side by side in the castle, and a camera that goes up to one of them. */
export class RoleScene {
  readonly node = new SceneNode();
  private readonly scene: Scene3D;
  private readonly people: Node3D[];
  private readonly camera: Animator3D | undefined;
  private readonly lens: Camera3D | undefined;
  /** The scene's own, in degrees. */
  private readonly fieldOfView: number;

  /** The file must be loaded. */
  constructor(address: string) {
    this.scene = prefabs.instantiateScene(address) ?? new Scene3D();
    const [root] = this.scene.children as (Node3D | undefined)[];
    // Where a model didn't come, its place stays empty.
    this.people = (root?.children ?? []).slice(0, shows.length).map((group) => group.children[0] ?? group);
    const slot = root?.findByName(CAMERA_SLOT);
    this.camera = animatorBelow(slot) ?? animatorBelow(slot?.parent);
    this.lens = slot?.children[0] as Camera3D | undefined;
    this.fieldOfView = this.lens?.fieldOfView ?? 0;
    this.node.scene = this.scene;
    this.rest();
  }

  /** Shows as much from left to right as a wide stage does. `scale`: how much smaller all must be for that. */
  fit(scale: number): void {
    if (this.lens) this.lens.fieldOfView = scaledView(this.fieldOfView, scale);
  }

  /** The camera goes to a board's character. */
  approach(board: number): void {
    this.camera?.play(`texie${shows[board].person + 1}`);
  }

  /** All are there again, and the camera sees them at once. */
  rest(): void {
    timer.clearAll(this);
    this.camera?.play(OVERVIEW, 1);
    for (const person of this.people) {
      person.active = true;
      animatorBelow(person)?.play(IDLE);
    }
  }

  /** A board's character shows what he can do; the others leave. */
  playRoleShow(board: number): void {
    const { person: chosen, clip, time } = shows[board];
    for (const [index, person] of this.people.entries()) person.active = index === chosen;
    const animator = animatorBelow(this.people[chosen]);
    animator?.crossFade(clip);
    timer.once(time, this, () => animator?.crossFade(IDLE));
  }

  destroy(): void {
    timer.clearAll(this);
    this.node.destroy();
    this.scene.destroy();
  }
}
