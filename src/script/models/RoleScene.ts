import { Animator3D } from "../../engine/space/Animator3D.ts";
import type { Camera3D } from "../../engine/space/Camera3D.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import { prefabs } from "../../engine/space/prefabs.ts";
import { Scene3D } from "../../engine/space/Scene3D.ts";
import { SceneNode } from "../../engine/stage/SceneNode.ts";
import { timer } from "../../engine/time/timer.ts";
import { scaledView } from "./scaledView.ts";

const CAMERA_SLOT = "camera_slot";
const IDLE_CLIP = "stand";
const OVERVIEW_CLIP = "texie0";

/** By board: place of the character in the scene, clip that it plays when selected, and its length in ms. */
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

/** 3D scene of the first choice: four characters, and a camera that approaches the selected one. */
export class RoleScene {
  readonly node = new SceneNode();
  private readonly scene: Scene3D;
  private readonly people: Node3D[];
  private readonly camera: Animator3D | undefined;
  private readonly lens: Camera3D | undefined;
  /** Field of view of the scene file in degrees. */
  private readonly fieldOfView: number;

  /** The scene file at `address` must be loaded. */
  constructor(address: string) {
    this.scene = prefabs.instantiateScene(address) ?? new Scene3D();
    const [root] = this.scene.children as (Node3D | undefined)[];
    // Places without a model stay empty.
    this.people = (root?.children ?? []).slice(0, shows.length).map((group) => group.children[0] ?? group);
    const slot = root?.findByName(CAMERA_SLOT);
    this.camera = animatorBelow(slot) ?? animatorBelow(slot?.parent);
    this.lens = slot?.children[0] as Camera3D | undefined;
    this.fieldOfView = this.lens?.fieldOfView ?? 0;
    this.node.scene = this.scene;
    this.rest();
  }

  /** Fits the whole width of the scene into a narrow stage. `scale`: scale of the content. */
  fit(scale: number): void {
    if (this.lens) this.lens.fieldOfView = scaledView(this.fieldOfView, scale);
  }

  /** Moves the camera to the character of a board. */
  approach(board: number): void {
    this.camera?.play(`texie${shows[board].person + 1}`);
  }

  /** Shows all characters and returns to the overview without an animation. */
  rest(): void {
    timer.clearAll(this);
    this.camera?.play(OVERVIEW_CLIP, 1);
    for (const person of this.people) {
      person.active = true;
      animatorBelow(person)?.play(IDLE_CLIP);
    }
  }

  /** Plays the clip of the selected character and hides the others. */
  playRoleShow(board: number): void {
    const { person: chosen, clip, time } = shows[board];
    for (const [index, person] of this.people.entries()) person.active = index === chosen;
    const animator = animatorBelow(this.people[chosen]);
    animator?.crossFade(clip);
    timer.once(time, this, () => animator?.crossFade(IDLE_CLIP));
  }

  destroy(): void {
    timer.clearAll(this);
    this.node.destroy();
    this.scene.destroy();
  }
}
