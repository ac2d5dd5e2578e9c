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

/** Screens after which a picture advert may follow, and the back-end switch that allows it. */
const INTERSTITIALS = new Map<ScreenEntry, string>([
  [ScreenTable.roleShopView, "interAd"],
  [TaskMgrView, "interAd"],
  [GetRewardView, "interAd"],
  [RankGetRewardView, "interAd"],
  [ScreenTable.BackPackView, "interAd"],
  [ScreenTable.SignView, "interAd"],
]);
/** ms after which the advert comes. */
const DELAY = 1000;

/** Adverts exist on the store channel only, and never during a player's first lessons. */
function advertsFor(): { adverts: NonNullable<typeof services.adverts>; top: ScreenEntry } | undefined {
  const { adverts, platform, player } = services;
  const top = topUI()?.$uiConfig;
  if (!adverts || !platform.isFerrun || player.isnoviciate || !top || top === ScreenTable.LoadingView) return undefined;
  return { adverts, top };
}

function showWithCoolDown(): void {
  services.adverts?.showInterAd();
  services.adverts?.interAdCoolDown();
}

/** Which adverts the top screen brings along. */
export const advertRules = {
  checkBanner(): void {
    const found = advertsFor();
    if (found && AppConfig.getSwitch("banner")) found.adverts.setbannerVisable(WITH_BANNER.has(found.top));
  },

  checkInterAd(): void {
    const found = advertsFor();
    if (!found) return;
    const { adverts, top } = found;
    const allowing = INTERSTITIALS.get(top);
    if (allowing && AppConfig.getSwitch(allowing) && adverts.canShowInterAd) {
      timer.once(DELAY, advertRules, showWithCoolDown);
    }
    if (top === ScreenTable.FinishView) timer.once(DELAY, advertRules, () => adverts.showInterAd());
    if (top === ScreenTable.CGView && AppConfig.getSwitch("videoInterAd")) adverts.createVideoInterAd();
  },
};
