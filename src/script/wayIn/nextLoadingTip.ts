import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";

/** Returns the next tip for a loading screen: group "1" for the map, "2" for the characters. */
export function nextLoadingTip(list: "1" | "2"): string {
  const player = UserData.instance;
  const tips = ConfigMgr.instance.getLoadingTipsCfg()[list];
  const counts = list === "1" ? player.randTip : player.randTip1;
  for (const index of tips.keys()) {
    if (index in counts) continue;
    if (list === "1") player.setRandIndexTime(index, true);
    else player.setRandIndexTime1(index, true);
  }
  const next = list === "1" ? player.getrand() : player.getrand1();
  return `提示：${(tips[next] ?? tips[0]).text}`;
}
