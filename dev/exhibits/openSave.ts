import { startValues } from "../../src/account/startValues.ts";
import { UserData } from "../../src/account/UserData.ts";
import { services } from "../../src/core/services.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { openCastle } from "../../src/openCastle.ts";
import { openTables } from "../openTables.ts";

/** Somebody who has played before. */
const PAST = { isFirstGuide: false, isHideModeFirst: false, is20230714first: false, canSign: false, gold: 9000, diamond: 300 };

/** An object from the page's address: `/dev/?save={"gold":5}`. */
export const fromAddress = (name: string): object => JSON.parse(new URLSearchParams(location.search).get(name) ?? "{}") as object;

/** Readies all that screens need, with the save that the page's address asks for. */
export async function openSave(): Promise<void> {
  await openTables();
  openCastle();
  Object.assign(services, { player: UserData.instance });
  Object.assign(UserData.instance, startValues(), PAST, fromAddress("save"));
  UIManager.initMaskBox();
}
