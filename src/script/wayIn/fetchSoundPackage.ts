import { platform } from "../../account/platform.ts";
import { UIManager } from "../../core/UIManager.ts";
import { reportError } from "../../engine/base/reportError.ts";

let isThere = false;

/** Loads the sound package of the Oskel channel once. Returns false and shows a tip after a failure. */
export async function fetchSoundPackage(): Promise<boolean> {
  if (!platform.isOskel || isThere) return true;
  try {
    await platform.loadSubpackage("soundsP2");
    isThere = true;
  } catch (error) {
    reportError("sound package", error);
    UIManager.showTips("网络异常,请检查您的网络~p2");
  }
  return isThere;
}
