/*
 * Writes a selected character's name and title at once, then puts its model on a 3D stage as soon
 * as the files are there. Each selection goes through `show`, which either finds the files loaded
 * or waits for them with a progress ring. Since selections can overlap during that wait, the field
 * `skin` tells a finished load whether its result is still wanted. A failed load is repeated by
 * timer until it succeeds or another selection or `destroy` cancels it.
 */
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { SkinRow } from "../../core/tables/SkinRow.ts";
import { UIManager } from "../../core/UIManager.ts";
import { loader } from "../../engine/device/loader.ts";
import { Animator3D } from "../../engine/space/Animator3D.ts";
import { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { Label } from "../../engine/stage/Label.ts";
import type { Node2D } from "../../engine/stage/Node2D.ts";
import { timer } from "../../engine/time/timer.ts";
import { AnimationTable } from "../../framework/entity/AnimationTable.ts";
import { drawPie } from "../hud/drawPie.ts";
import { skinTitle } from "../characters/skinTitle.ts";
import { writeUpright } from "../characters/writeUpright.ts";
import { createRoleBySkinId } from "../models/createRoleBySkinId.ts";
import { ModelSlot } from "../models/ModelSlot.ts";
import { ModelStage } from "../models/ModelStage.ts";

/** Parts of a screen that show the selected character. */
interface PreviewParts {
  contentRoot: Node2D;
  dragArea: Node2D;
  loadingPieSector: Node2D;
  loadingPercent: Label;
  roleNameText: Label;
  roleProfessionText: Label;
}

interface Places {
  /** Position of the camera in metres. */
  eye: Vector3;
  /** Index of the child above which the model is drawn. */
  behind: number;
  /** Position of a hunter's creature in metres. */
  creature?: Vector3;
}

const PROGRESS_PIE = { x: 32, y: 32, radius: 40 };
/** Times in ms. */
const CREATURE_FADE = 800;
const RETRY_DELAY = 5000;
const STAND_CLIP = AnimationTable.role.stand.name;

const creatureOf = (skin: SkinRow): number | undefined =>
  "monsterSummonSkin" in skin ? skin.monsterSummonSkin : undefined;

/** Shows the selected character in 3D, or a progress ring while its model loads. */
export class CharacterPreview {
  private readonly stage: ModelStage;
  private readonly creature: ModelSlot | undefined;
  /**
   * Last selected skin; undefined before the first `show` and after `destroy`. Code that runs
   * after a wait compares it with its own skin.
   */
  private skin: SkinRow | undefined;

  constructor(
    private readonly parts: PreviewParts,
    private readonly ring: Node2D,
    { eye, behind, creature }: Places,
  ) {
    this.stage = new ModelStage(eye);
    // Inserts the stage directly after the child at index `behind`: with 2 it becomes child 3, and
    // later children move up by one.
    parts.contentRoot.addChildAt(this.stage.node, behind + 1);
    this.stage.turnBy(parts.dragArea);
    if (!creature) return;
    const root = this.stage.scene.addChild(new Node3D("summonRoot"));
    root.transform.localPosition = creature;
    this.creature = new ModelSlot(root, CREATURE_FADE);
  }

  /** When several characters are selected quickly, only the last one appears. */
  async show(skin: SkinRow): Promise<void> {
    // Drops a pending retry of an earlier selection, which would otherwise bring that character
    // back up to 5 seconds later.
    timer.clearAll(this);
    this.skin = skin;
    writeUpright(this.parts.roleNameText, skin.name);
    this.parts.roleProfessionText.text = skinTitle(skin);
    const creature = creatureOf(skin);
    // A creature's model counts as part of the character: if either file is missing, the ring
    // appears and both are requested.
    const files = [skin.id, ...(creature ? [creature] : [])].map((id) => ConfigMgr.instance.getSkinModelUrl(id));
    const ready = files.every(loader.isLoaded);
    this.ring.visible = !ready;
    this.stage.lit = ready;
    if (!ready) {
      this.showProgress(0);
      // An older load may still report progress; without this check its share would overwrite that
      // of the current one.
      const onProgress = (share: number) => this.skin === skin && this.showProgress(share);
      const complete = await loader.load(
        files.map((url) => ({ url, type: "prefab" })),
        { onProgress },
      );
      // Another selection or `destroy` came during the load. This test precedes the one for
      // failure, so an outdated load shows no message and starts no retry.
      if (this.skin !== skin) return;
      if (!complete) {
        UIManager.showTips("网络异常,请检查网络~");
        return timer.once(RETRY_DELAY, this, this.show, [skin]);
      }
      this.ring.visible = false;
      this.stage.lit = true;
    }
    this.showModels(skin, creature);
  }

  /** Also cancels a running load. */
  destroy(): void {
    // Makes the check after the load fail, so that a load ending later touches neither the ring
    // nor the destroyed stage.
    this.skin = undefined;
    timer.clearAll(this);
    this.creature?.destroy();
    this.stage.destroy();
  }

  private showProgress(share: number): void {
    // A share of 0.25 draws a sector of 90 degrees and writes 25%. Rounding down keeps 100% for a
    // complete load.
    drawPie(this.parts.loadingPieSector, PROGRESS_PIE, 0, 360 * share);
    this.parts.loadingPercent.text = `${Math.floor(share * 100)}%`;
  }

  private showModels(skin: SkinRow, creature: number | undefined): void {
    const model = createRoleBySkinId(skin.id);
    if (!model) return;
    this.stage.change(model, () => this.stage.animator?.play(STAND_CLIP));
    const called = creature && createRoleBySkinId(creature);
    if (called) this.creature?.change(called, () => called.children[0]?.getComponent(Animator3D)?.play(STAND_CLIP));
  }
}
