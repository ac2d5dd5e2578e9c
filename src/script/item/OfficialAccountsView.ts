/*
 * Shows a page with a button to follow the game's account and one to close it. On the channel that
 * has its own interface for this, the press is passed to that interface; elsewhere a tip says that
 * the account is still being prepared.
 */
import { platform } from "../../account/platform.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import { UIManager } from "../../core/UIManager.ts";
import { OfficialAccountsViewUI } from "../../ui/item/OfficialAccountsViewUI.ts";
import { bindCloseButton } from "../buttons/bindCloseButton.ts";
import { bindMainButton } from "../buttons/bindMainButton.ts";

/** Interface that the Quellin channel adds to the page. */
interface QuellinApi {
  openOfficialAccount?: (options: { data: string }) => void;
}

const ACCOUNT = "castle-night";

/** Invitation to follow the game's account. */
export class OfficialAccountsView extends OfficialAccountsViewUI {
  protected override onAwake(): void {
    super.onAwake();
    bindMainButton(this, this.btn_follow, this.follow);
    bindCloseButton(this, this.btn_close, ScreenTable.OfficialAccountsView);
  }

  private follow(): void {
    // The global is looked up at each press. If it or its method is absent, the optional calls
    // make the press do nothing instead of throwing.
    const { ql } = globalThis as { ql?: QuellinApi };
    if (platform.isQuellin) ql?.openOfficialAccount?.({ data: ACCOUNT });
    else UIManager.showTips("公众号正在筹备中，敬请期待！");
  }
}
