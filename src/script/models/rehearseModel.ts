/*
 * Puts one skin's model on a model stage inside a bare view and gives that view to `rehearsal`.
 * The small view class exists because `rehearsal` takes a view, while the stage itself only offers
 * a node.
 */
import { createView } from "../../engine/stage/createView.ts";
import { rehearsal } from "../../engine/stage/rehearsal.ts";
import { View } from "../../engine/stage/View.ts";
import { fixedVector } from "../../engine/space/fixedVector.ts";
import { createRoleBySkinId } from "./createRoleBySkinId.ts";
import { loadModel } from "./loadModel.ts";
import { ModelStage } from "./ModelStage.ts";

const CAMERA_PLACE = fixedVector(0, 1.5, 4);

class HiddenModel extends View {
  readonly model = new ModelStage(CAMERA_PLACE);

  protected override createChildren(): void {
    this.addChild(this.model.node);
  }

  override destroy(): void {
    this.model.destroy();
    super.destroy();
  }
}

/** Draws a character offscreen, so that its shaders are compiled before it is needed. */
export async function rehearseModel(skinId: number): Promise<void> {
  // The load comes first, since `createRoleBySkinId` gives undefined until the model's file is
  // there. A load that yields false, or a skin without a model, ends the rehearsal before a view
  // is made.
  const role = (await loadModel(skinId)) && createRoleBySkinId(skinId);
  if (!role) return;
  const view = createView(HiddenModel);
  view.model.show(role);
  rehearsal.take(view);
}
