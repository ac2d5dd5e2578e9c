/*
 * Lets the player enter a new nickname or a signature and sends only a nickname to the server.
 * `onUse` tests the price, then looks for the first failing rule of the current mode; a failure
 * shows its tip and leaves the dialog open. A nickname goes on to `rename`, which asks the server,
 * tests the price again, and only then pays and sets the name. A rejected name or a failed request
 * therefore costs nothing.
 */
import { ApiPath } from "../account/server/ApiPath.ts";
import { ServerApi } from "../account/server/ServerApi.ts";
import { UserData } from "../account/UserData.ts";
import { CommonUtils } from "../core/CommonUtils.ts";
import { debugLog } from "../core/debugLog.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { ScreenTable } from "../core/ScreenTable.ts";
import { UIManager } from "../core/UIManager.ts";
import { assign } from "../engine/base/assign.ts";
import { stage } from "../engine/stage/stage.ts";
import { NickNameViewUI } from "../ui/view/NickNameViewUI.ts";
import { bindCloseButton } from "./buttons/bindCloseButton.ts";
import { bindMainButton } from "./buttons/bindMainButton.ts";

const NICKNAME = 0;
const SIGNATURE = 1;

/** Checks of a text, in this order. */
type Check = readonly [fails: (text: string) => boolean, tip: string];
/**
 * The first failing entry alone is shown. The last pattern would also reject spaces and line
 * breaks, but the earlier entries give them a more exact tip. `length` counts UTF-16 units: ten
 * common Chinese characters pass, while six characters outside the basic plane count as twelve and
 * fail.
 */
const nicknameChecks: readonly Check[] = [
  [(name) => name.includes(" "), "名字中不能带有空格"],
  [(name) => !name, "请先输入名字"],
  [(name) => name.length > 10, "名字太长了"],
  [(name) => /[\r\n]/.test(name), "名字中不能带有回车"],
  [(name) => /[^\p{L}\p{N}]/u.test(name), "名字中只能有文字和数字"],
];
const signatureChecks: readonly Check[] = [
  [(text) => text.includes(" "), "签名中不能带有空格"],
  [(text) => !text, "请先输入签名"],
  [(text) => text.length > 35, "签名太长了"],
  [(text) => /[\r\n]/.test(text), "签名中不能带有回车"],
];

/** Price of a new name: one rename card, or one gold without a card. */
const RENAME_ITEM = 1;

const canPay = () => UserData.instance.hasProp(RENAME_ITEM) || UserData.instance.gold > 0;

/**
 * Call this only after `canPay` returned true, as the gold is reduced without a test. A card goes
 * first: with one card and 3 gold, the gold stays 3.
 */
function pay(): void {
  const player = UserData.instance;
  if (player.hasProp(RENAME_ITEM)) player.reduceProp(RENAME_ITEM, 1);
  else player.gold--;
}

/** Lets the server check a text for forbidden words. Input is blocked meanwhile. */
async function check(name: string): Promise<string[]> {
  UIManager.showTips("正在检验，请稍等......", Infinity);
  stage.blockInput(check);
  try {
    return (await ServerApi.call<{ words: string[] }>(ApiPath.CHECK_NAME, name)).words;
  } finally {
    // Runs after success and failure alike, and before `rename` continues, so clearing the waiting
    // tip can't remove the tip with the result.
    stage.allowInput(check);
    UIManager.clearTips();
  }
}

/** Saves a name and pays for it, if the server accepts it. */
async function rename(name: string): Promise<void> {
  try {
    const words = await check(name);
    if (words.length) return UIManager.showTipsDown("名字中不能带有敏感词汇!!");
    // Another tab may have spent the price.
    if (!canPay()) return UIManager.showTips("梦魇金币不足");
    // There is no `await` between the price test and this call, so no other code of this page can
    // spend the price in between.
    pay();
    UserData.instance.setPlayerName(name);
    UIManager.showTipsDown("名字修改成功");
  } catch (failure) {
    debugLog("name check failed", failure);
    GlobalEvents.instance.event(EventName.UI_SHOW_TIPS, "网络不佳，请稍后再试");
  }
}

/** Dialog to change the player's name. It also accepts a signature, which is not stored. */
export class NickNameView extends NickNameViewUI {
  declare dataSource: { mode?: number } | undefined;

  get contentRoot() {
    return this.contentBox;
  }

  protected override onAwake(): void {
    super.onAwake();
    this.initView();
    bindMainButton(this, this.use_btn, this.onUse);
    CommonUtils.showDialog(this.contentBox);
    bindCloseButton(this, this.close_btn, ScreenTable.NickNameView);
  }

  private get mode(): number {
    return this.dataSource?.mode ?? NICKNAME;
  }

  private initView(): void {
    // The nickname mode keeps the input as the base class sets it up. The limit of 35 must match
    // the one in `signatureChecks`.
    if (this.mode === SIGNATURE) {
      this.promptLabel.text = "请输入你所需要更改的签名！";
      assign(this.nameInput, { prompt: "最多三十五个字", maxChars: 35, height: 75 });
      this.nicknamebg.height = 100;
    } else this.promptLabel.text = "请输入你所需要更改的昵称！";
  }

  private onUse(): void {
    if (!canPay()) return UIManager.showTips("梦魇金币不足");
    const { text } = this.nameInput;
    const checks = this.mode === SIGNATURE ? signatureChecks : nicknameChecks;
    const failed = checks.find(([fails]) => fails(text));
    if (failed) return UIManager.showTips(failed[1]);
    // `rename` uses nothing of this dialog, so it can go on after the dialog closes. It catches
    // its own failures, which is why its promise can be dropped here.
    if (this.mode === NICKNAME) void rename(text);
    UIManager.closeUI(ScreenTable.NickNameView);
  }
}
