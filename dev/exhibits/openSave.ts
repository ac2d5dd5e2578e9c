import { startValues } from "../../src/account/startValues.ts";
import { UserData } from "../../src/account/UserData.ts";
import { services } from "../../src/core/services.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { openCastle } from "../../src/openCastle.ts";
import { openTables } from "../openTables.ts";

/** Save of a player who has finished the tutorial. */
const EXPERIENCED_PLAYER = {
  isFirstGuide: false,
  isHideModeFirst: false,
  is20230714first: false,
  canSign: false,
  gold: 9000,
  diamond: 300,
};

/** Reads an object from the page's address, such as `/dev/?save={"gold":5}`. */
export const fromAddress = (name: string): object =>
  JSON.parse(new URLSearchParams(location.search).get(name) ?? "{}") as object;

/** Prepares everything that screens need, with the save from the page's address. */
export async function openSave(): Promise<void> {
  await openTables();
  openCastle();
  Object.assign(services, { player: UserData.instance });
  Object.assign(UserData.instance, startValues(), EXPERIENCED_PLAYER, fromAddress("save"));
  UIManager.initMaskBox();
}
