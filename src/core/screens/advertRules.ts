/*
 * Decides from the top screen whether the banner is visible and whether an interstitial or video
 * advert follows. Both checks first pass a common gate that yields the advert bridge and the top
 * screen, or nothing. The screen stack calls them after it has changed the list of open screens,
 * so the top screen is already the new one.
 */
import { timer } from "../../engine/time/timer.ts";
import { AppConfig } from "../AppConfig.ts";
import { type ScreenEntry, ScreenTable } from "../ScreenTable.ts";
import { services } from "../services.ts";
import { topUI } from "./openScreens.ts";

const { GetRewardView, RankGetRewardView, TaskMgrView, GetRoleView, UseItemTipView } = ScreenTable;
const WITH_BANNER: ReadonlySet<ScreenEntry> = new Set([
  GetRewardView,
  RankGetRewardView,
  TaskMgrView,
  GetRoleView,
  UseItemTipView,
]);

/** Screens that may be followed by an interstitial advert, with the back-end switch for it. */
const INTERSTITIALS = new Map<ScreenEntry, string>([
  [ScreenTable.roleShopView, "interAd"],
  [TaskMgrView, "interAd"],
  [GetRewardView, "interAd"],
  [RankGetRewardView, "interAd"],
  [ScreenTable.BackPackView, "interAd"],
  [ScreenTable.SignView, "interAd"],
]);
const ADVERT_DELAY = 1000; // ms

/** Adverts exist only on the store channel, and not during the tutorial. */
function activeAdverts(): { adverts: NonNullable<typeof services.adverts>; top: ScreenEntry } | undefined {
  const { adverts, platform, player } = services;
  const top = topUI()?.$uiConfig;
  // While this yields nothing, the banner isn't touched: under the loading screen it keeps the
  // state it had before.
  if (!adverts || !platform.isFerrun || player.isnoviciate || !top || top === ScreenTable.LoadingView) return undefined;
  return { adverts, top };
}

function showWithCoolDown(): void {
  services.adverts?.showInterAd();
  services.adverts?.interAdCoolDown();
}

/** Adverts for the top screen. */
export const advertRules = {
  checkBanner(): void {
    const found = activeAdverts();
    // Also hides the banner when the top screen isn't in the set.
    if (found && AppConfig.getSwitch("banner")) found.adverts.setbannerVisable(WITH_BANNER.has(found.top));
  },

  checkInterAd(): void {
    const found = activeAdverts();
    if (!found) return;
    const { adverts, top } = found;
    const allowing = INTERSTITIALS.get(top);
    if (allowing && AppConfig.getSwitch(allowing) && adverts.canShowInterAd) {
      timer.once(ADVERT_DELAY, advertRules, showWithCoolDown);
    }
    // This screen isn't in the map, so its advert depends neither on a switch nor on
    // `canShowInterAd`, and no cool-down is started here.
    if (top === ScreenTable.FinishView) timer.once(ADVERT_DELAY, advertRules, () => adverts.showInterAd());
    if (top === ScreenTable.CGView && AppConfig.getSwitch("videoInterAd")) adverts.createVideoInterAd();
  },
};
