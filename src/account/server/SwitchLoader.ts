import { AppConfig, type SwitchStatus } from "../../core/AppConfig.ts";
import { debugLog } from "../../core/debugLog.ts";
import { platform } from "../platform.ts";
import { JsonpRequest } from "./JsonpRequest.ts";

interface SwitchList {
  success?: boolean;
  biz?: { switchName: string; switchStatus: SwitchStatus }[];
}

/** Loads the back-end switches once. All are off until then. */
export const SwitchLoader = {
  init(): void {
    this.loadSwitches();
  },

  loadSwitches(): void {
    const appid = { appid: platform.BackStageID };
    void JsonpRequest.sendUrl(`${AppConfig.Host}api/switches`, appid, (answer) =>
      this.onSwitches(answer as SwitchList),
    );
    void JsonpRequest.sendUrl(`${AppConfig.Host}api/notices`, undefined, (answer) => {
      const { seconds } = answer as { seconds?: number | string };
      if (Number(seconds)) AppConfig.insterAdTime = Number(seconds);
    });
  },

  onSwitches({ success, biz }: SwitchList): void {
    if (!success) return;
    debugLog(`开关信息获取成功:${JSON.stringify(biz)}`);
    for (const { switchName, switchStatus } of biz ?? []) AppConfig.switchArr[switchName] = switchStatus;
  },
};
