import { CommonUtils } from "../core/CommonUtils.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { SoundMgr } from "../core/SoundMgr.ts";
import { UIManager } from "../core/UIManager.ts";
import { fixedVector } from "../engine/space/fixedVector.ts";
import { timer } from "../engine/time/timer.ts";
import { AnimationTable } from "../framework/entity/AnimationTable.ts";
import { GetRoleViewUI } from "../ui/view/GetRoleViewUI.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";
import { isHider } from "../core/isHider.ts";
import { skinTitle } from "./characters/skinTitle.ts";
import { createRoleBySkinId } from "./models/createRoleBySkinId.ts";
import { loadModel } from "./models/loadModel.ts";
import { keepCovering } from "./fitting/keepCovering.ts";
import { ModelStage } from "./models/ModelStage.ts";

/** Positions of the camera in metres. */
const HIDER_EYE = fixedVector(-0.3, 1.3, 3.3);
const CATCHER_EYE = fixedVector(-0.3, 2, 5);
/** Times in ms. */
const SOUND_DELAY = 200;
const RELAX_TIME = 4000;

/** Presents a new character. `id`: its skin. */
export class GetRoleView extends GetRoleViewUI {
  declare dataSource: { id: number };
  private model!: ModelStage;

  protected override onAwake(): void {
    super.onAwake();
    this.bgColor = "#0b0910";
    keepCovering(this, [this.contentRoot.children[0]]);
    const { id } = this.dataSource;
    this.model = new ModelStage(isHider(id) ? HIDER_EYE : CATCHER_EYE);
    this.contentRoot.addChildAt(this.model.node, 0);
    this.model.turnBy(this.dragArea);
    this.showNames();
    // The content fades in.
    CommonUtils.showDialog(this.contentRoot, 0, 400);
    SoundMgr.instance.playSoundByName("newRole", SOUND_DELAY);
    bindMainButton(this, this.sure_btn, this.onConfirm);
    void this.loadRole(id);
  }

  protected override onDestroy(): void {
    super.onDestroy();
    this.model.destroy();
  }

  private onConfirm(): void {
    UIManager.closeUI(ScreenTable.GetRoleView);
  }

  /** Independent of the model, which may fail to load. */
  private showNames(): void {
    const skin = ConfigMgr.instance.getSkinCfgById(this.dataSource.id);
    if (!skin) return;
    this.roleNameText.text = skin.name;
    this.roleProfessionText.text = skinTitle(skin);
  }

  private async loadRole(id: number): Promise<void> {
    await loadModel(id);
    const role = this.destroyed ? undefined : createRoleBySkinId(id);
    if (!role) return;
    this.model.show(role);
    this.model.animator?.crossFade("relax");
    timer.once(RELAX_TIME, this, () => this.model.animator?.crossFade(AnimationTable.role.stand.name));
  }
}
