import { CfgPath } from "../../src/core/CfgPath.ts";
import { ConfigMgr } from "../../src/core/ConfigMgr.ts";
import { loader } from "../../src/engine/device/loader.ts";
import { readFilesFromDisk } from "../../src/engine/node/readFilesFromDisk.ts";

/** In Node, for who wants to read them before a match. */
export async function loadTables(): Promise<void> {
  readFilesFromDisk();
  await loader.load(Object.values(CfgPath).map((url) => ({ url, type: "json" })));
  ConfigMgr.instance.init();
}
