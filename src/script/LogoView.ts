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

const SPLASH_PICTURE = "loading/kaipin.png";
/** Pictures of the next screen, without its notice. */
const NEXT_PICTURES = picturesOf(LoadingViewUI).filter((path) => path.startsWith(Folder.cut));
/** ms */
const LEAST_TIME = 1500;

/** Splash screen. Meanwhile the login runs and the first files load. */
export class LogoView extends LogoViewUI {
  /** Time at which the page began to show the same picture, in ms since 1970. */
  static shownSince = Infinity;

  protected override onAwake(): void {
    super.onAwake();
    ServerApi.loginExecution();
    void this.leave();
  }

  protected override onDestroy(): void {
    super.onDestroy();
    loader.release(SPLASH_PICTURE);
  }

  /** Requests the files of the next screens. */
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
    // Wait for the pictures of the next screen.
    await Promise.all(NEXT_PICTURES.map(fetchPicture));
    // The next screen retries.
    this.loadAhead().catch((error: unknown) => reportError("tables", error));
    // The device's clock may have been set back.
    const shown = Math.max(0, runningClock.now() - opened);
    await inTheDark(
      () => {
        UIManager.closeUI(ScreenTable.LogoView);
        debugLog("channel", platform.platType, platform.BackStageID);
        UIManager.openUI(ScreenTable.LoadingView);
      },
      { dark: [500, Math.max(0, LEAST_TIME - shown)], light: [300, 500] },
    );
  }
}
