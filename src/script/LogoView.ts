import { platform } from "../account/platform.ts";
import { ServerApi } from "../account/server/ServerApi.ts";
import { UserData } from "../account/UserData.ts";
import { debugLog } from "../core/debugLog.ts";
import { fetchPicture } from "../core/fetchPicture.ts";
import { Folder } from "../core/Folder.ts";
import { inTheDark } from "../core/inTheDark.ts";
import { picturesOf } from "../core/picturesOf.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { reportError } from "../engine/base/reportError.ts";
import { loader } from "../engine/device/loader.ts";
import { runningClock } from "../engine/time/runningClock.ts";
import { LoadingViewUI } from "../ui/view/LoadingViewUI.ts";
import { LogoViewUI } from "../ui/view/LogoViewUI.ts";
import { LoadingView } from "./LoadingView.ts";
import { ResListLoader } from "./ResListLoader.ts";

const PICTURE = "loading/kaipin.png";
/** What the next screen shows at once; its notice comes later. */
const NEXT = picturesOf(LoadingViewUI).filter((path) => path.startsWith(Folder.cut));
/** ms */
const SHOWN = 1500;

/** The opening picture. Meanwhile the login goes out and the first files come in. */
export class LogoView extends LogoViewUI {
  /** When the page itself began to show this picture, in ms since 1970. */
  static shownSince = Infinity;

  protected override onAwake(): void {
    super.onAwake();
    ServerApi.loginExecution();
    void this.leave();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    loader.release(PICTURE);
  }

  /** What the next screens ask for is on its way, or there, when they open. */
  private async loadAhead(): Promise<void> {
    const complete = await ResListLoader.instance.loadConfig();
    UserData.instance.loadStoredFields();
    if (!complete) return;
    await ResListLoader.instance.loadNotice();
    await LoadingView.fetchCastle();
    await ResListLoader.instance.loadAtlases();
  }

  private async leave(): Promise<void> {
    const opened = Math.min(LogoView.shownSince, runningClock.now());
    // A slow network shows this picture longer, instead of a screen without any.
    await Promise.all(NEXT.map(fetchPicture));
    // The next screen tries again.
    this.loadAhead().catch((error: unknown) => reportError("tables", error));
    // The device's clock may have been set back meanwhile.
    const shown = Math.max(0, runningClock.now() - opened);
    await inTheDark(() => {
      UIManager.closeUI(ScreenTable.LogoView);
      debugLog("channel", platform.platType, platform.BackStageID);
      UIManager.openUI(ScreenTable.LoadingView);
    }, { dark: [500, Math.max(0, SHOWN - shown)], light: [300, 500] });
  }
}
