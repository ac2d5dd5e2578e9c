/*
 * Asks for consent before the game loads. Agreeing leads to the loading screen and stores the
 * answer under a key with the app's prefix; the other button exits through the native runtime if
 * there is one.
 */
import { nativeRuntime } from "../engine/device/nativeRuntime.ts";
import { AppConfig } from "../core/AppConfig.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { storage } from "../engine/device/storage.ts";
import { PrivacyViewUI } from "../ui/view/PrivacyViewUI.ts";

/** Consent to the legal documents, for channels that require it before the start. */
export class PrivacyView extends PrivacyViewUI {
  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    this.regClick(this.agreeBtn, this.onMakeSure);
    this.regClick(this.btn_channel, this.onChannel);
    // The position in this array becomes `type`, and PrivacyView2 shows the user agreement for 1.
    // The privacy link must therefore stay first.
    for (const [type, link] of [this.privacyLink, this.agreementLink].entries()) {
      this.regClick(link, () => UIManager.openUI(ScreenTable.PrivacyView2, { type }));
    }
  }

  private onMakeSure(): void {
    UIManager.closeUI(ScreenTable.PrivacyView);
    UIManager.openUI(ScreenTable.LoadingView);
    storage.set(`${AppConfig.uniStorageHead}isShowPrivacy`, "accepted");
  }

  /** Quits the game. */
  private onChannel(): void {
    const app = nativeRuntime();
    if (app) app.createClass("AppControl").call("exit");
    else globalThis.close();
  }
}
