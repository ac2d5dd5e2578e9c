import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { signDays } from "./signDays.ts";

/** Activity points per chest. */
export const CHEST_STEP = 30;
const CHESTS = [1, 2, 3, 4, 5];

/** Conditions of the red dots in the lobby. */
export const redPoints = {
  signIn(): boolean {
    const player = UserData.instance;
    return player.canSign && player.getSignDay() <= signDays;
  },

  tasks(): boolean {
    const player = UserData.instance;
    const done = ConfigMgr.instance
      .getDailyTaskArr()
      .some((task) => !player.isGetDailyTaskRw(task.id) && player.getTaskNum(task.typeField) >= task.relatedValue);
    const chest = CHESTS.some((k) => player.dailyTaskExp >= CHEST_STEP * k && !player.isGetdailyTaksExpRw(k));
    return done || chest;
  },

  /** Whether a skin can be composed, on one side or on any. */
  skins(isWanted: (skin: number) => boolean = () => true): boolean {
    const player = UserData.instance;
    const skins = Object.values(ConfigMgr.instance.getSkinChipsCfg()).filter(({ roleID }) => isWanted(roleID));
    return skins.some((skin) => player.getprops(skin.id) >= skin.exchangeNum && !player.hasSkin(skin.roleID));
  },

  /** Whether a level has a gift that needs no video. */
  levels(): boolean {
    const player = UserData.instance;
    const levels = Object.values(ConfigMgr.instance.getPlayerLevelCfg());
    return levels.some(({ id }) => id > 0 && id <= player.getPlayerLevel() && !player.isGetLevelTaskRw(id));
  },
};
