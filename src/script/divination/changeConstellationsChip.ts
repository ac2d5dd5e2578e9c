import { ServerSession } from "../../account/server/ServerSession.ts";
import { AppConfig } from "../../core/AppConfig.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import type { DivinationRoleDebrisRow } from "../../core/tables/divinationRoleDebris.ts";
import { TimeUtils } from "../../core/TimeUtils.ts";
import { runningClock } from "../../engine/time/runningClock.ts";

/** Returns the current star sign. The cards contain fragments of its character. */
export function changeConstellationsChip(): DivinationRoleDebrisRow | undefined {
  const time = AppConfig.zhanbuLocalTIme ? runningClock.now() : ServerSession.instance.predictTimestamp();
  const [month, day] = TimeUtils.monthAndDay(time);
  return Object.values(ConfigMgr.instance.divinationRoleDebrisCfg()).find(
    ({ starStartDate: [startMonth, startDay], starEndDate: [endMonth, endDay] }) =>
      (month === startMonth && day >= startDay) || (month === endMonth && day <= endDay),
  );
}
