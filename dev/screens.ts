import { startValues } from "../src/account/startValues.ts";
import { UserData } from "../src/account/UserData.ts";
import { type ScreenEntry, ScreenTable } from "../src/core/ScreenTable.ts";
import { services } from "../src/core/services.ts";
import { StageConfig } from "../src/core/StageConfig.ts";
import { UIManager } from "../src/core/UIManager.ts";
import { modes } from "../src/modes/modes.ts";
import { scripts } from "../src/scripts.ts";
import { GameMgr } from "../src/world/GameMgr.ts";
import type { Exhibit } from "./Exhibit.ts";
import { openTables } from "./openTables.ts";

/** Somebody who has played before. */
const PAST = { isFirstGuide: false, isHideModeFirst: false, is20230714first: false, canSign: false, gold: 9000, diamond: 300 };

const json = (name: string): object => JSON.parse(new URLSearchParams(location.search).get(name) ?? "{}") as object;

async function show(entry: ScreenEntry): Promise<() => void> {
  await openTables();
  StageConfig.registerScripts(scripts);
  Object.assign(services, { player: UserData.instance });
  Object.assign(UserData.instance, startValues(), PAST, json("save"));
  GameMgr.instance.modes = modes;
  UIManager.initMaskBox();
  UIManager.openUI(entry, json("data"));
  return () => UIManager.closeUIWithoutAny(ScreenTable.GetVipView);
}

/** Any screen, with a chosen save and what it is opened with: `/dev/?save={"gold":5}&data={"isguide":true}#screen/IndexView`. */
export const screens: Exhibit[] = Object.entries(ScreenTable).map(([name, entry]) => ({
  name: `screen/${name}`,
  show: () => show(entry),
}));
