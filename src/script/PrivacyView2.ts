import { ScreenTable } from "../core/ScreenTable.ts";
import { timer } from "../engine/time/timer.ts";
import { PrivacyView2UI } from "../ui/view/PrivacyView2UI.ts";
import { bindCloseButton } from "./buttons/bindCloseButton.ts";
import { policyChapters, policyStart } from "./legal/privacyPolicy.ts";
import { agreementTitle, userAgreement } from "./legal/userAgreement.ts";

const USER_AGREEMENT = 1;
/** ms until the rest of the privacy policy is added. */
const REST_DELAY = 3500;

/** Loads the credits. Many licences require them in the game. */
async function loadCredits(): Promise<string> {
  const { default: list } = await import("../../CREDITS.md?raw");
  return list
    .replace(/^#.*\n+/, "")
    .replace(/^#+ |`/gm, "")
    .replace(/^- /gm, "· ");
}

/** Shows the user agreement for `type` 1, or else the privacy policy. The agreement has a link to the credits. */
export class PrivacyView2 extends PrivacyView2UI {
  declare dataSource: { type?: number } | undefined;

  protected override onAwake(): void {
    super.onAwake();
    const isAgreement = this.dataSource?.type === USER_AGREEMENT;
    this.creditsLink.visible = isAgreement;
    if (isAgreement) {
      this.title.text = agreementTitle;
      this.lab_text.text = userAgreement;
      this.regClick(this.creditsLink, this.showCredits);
    } else {
      this.lab_text.text = policyStart;
      timer.once(REST_DELAY, this, () => (this.lab_text.text += policyChapters));
    }
    bindCloseButton(this, this.btn_close, ScreenTable.PrivacyView2);
  }

  private async showCredits(): Promise<void> {
    const credits = await loadCredits();
    this.creditsLink.visible = false;
    this.title.text = this.creditsLink.text;
    this.lab_text.text = credits;
    this.pan_content.scrollTo(0, 0);
  }
}
