import { CfgPath } from "../src/core/CfgPath.ts";
import { ConfigMgr } from "../src/core/ConfigMgr.ts";
import { loader } from "../src/engine/device/loader.ts";

/** Loads the data tables. */
export async function openTables(): Promise<void> {
  await loader.load(Object.values(CfgPath).map((url) => ({ url, type: "json" })));
  ConfigMgr.instance.init();
}
