import type { AnyClass } from "./engine/base/classRegistry.ts";
import { AttkBtn } from "./script/component/AttkBtn.ts";
import { CdBtn } from "./script/component/CdBtn.ts";
import { ExHideBtn } from "./script/component/ExHideBtn.ts";
import { FailGame } from "./script/component/FailGame.ts";
import { HideBtn } from "./script/component/HideBtn.ts";
import { InstallBtn } from "./script/component/InstallBtn.ts";
import { monstIcon } from "./script/component/monstIcon.ts";
import { PickBtn } from "./script/component/PickBtn.ts";
import { Rocker } from "./script/component/Rocker.ts";
import { roleSelfSkill } from "./script/component/roleSelfSkill.ts";
import { SkillBtn } from "./script/component/SkillBtn.ts";
import { TractionBtn } from "./script/component/TractionBtn.ts";
import { TransferBtn } from "./script/component/TransferBtn.ts";
import { TreatBtn } from "./script/component/TreatBtn.ts";
import { BackPackView } from "./script/BackPackView.ts";
import { BackTipView } from "./script/BackTipView.ts";
import { GetRewardView } from "./script/GetRewardView.ts";
import { GetRoleView } from "./script/GetRoleView.ts";
import { GuideSelectRoleView } from "./script/GuideSelectRoleView.ts";
import { IndexView } from "./script/IndexView.ts";
import { ageTip } from "./script/item/ageTip.ts";
import { AnnouncementView } from "./script/item/AnnouncementView.ts";
import { CurrencyItem } from "./script/item/CurrencyItem.ts";
import { DiamondBox } from "./script/item/DiamondBox.ts";
import { GatePass } from "./script/item/GatePass.ts";
import { GoldBox } from "./script/item/GoldBox.ts";
import { IconListCell } from "./script/item/IconListCell.ts";
import { itemPathTipView } from "./script/item/itemPathTipView.ts";
import { OfficialAccountsView } from "./script/item/OfficialAccountsView.ts";
import { SaoGuangBtn } from "./script/item/SaoGuangBtn.ts";
import { TakePropTip } from "./script/item/TakePropTip.ts";
import { LoadingView } from "./script/LoadingView.ts";
import { LogoView } from "./script/LogoView.ts";
import { PopupView } from "./script/PopupView.ts";
import { PrivacyView } from "./script/PrivacyView.ts";
import { PrivacyView2 } from "./script/PrivacyView2.ts";
import { SignView } from "./script/SignView.ts";

/** Screens and widgets by the path under which layouts and the screen table name them. */
export const scripts: Readonly<Record<string, AnyClass>> = {
  "script/BackPackView": BackPackView,
  "script/BackTipView": BackTipView,
  "script/GetRewardView": GetRewardView,
  "script/GetRoleView": GetRoleView,
  "script/GuideSelectRoleView": GuideSelectRoleView,
  "script/IndexView": IndexView,
  "script/LoadingView": LoadingView,
  "script/LogoView": LogoView,
  "script/PopupView": PopupView,
  "script/PrivacyView": PrivacyView,
  "script/PrivacyView2": PrivacyView2,
  "script/SignView": SignView,

  "script/component/AttkBtn": AttkBtn,
  "script/component/CdBtn": CdBtn,
  "script/component/ExHideBtn": ExHideBtn,
  "script/component/FailGame": FailGame,
  "script/component/HideBtn": HideBtn,
  "script/component/InstallBtn": InstallBtn,
  "script/component/monstIcon": monstIcon,
  "script/component/PickBtn": PickBtn,
  "script/component/Rocker": Rocker,
  "script/component/roleSelfSkill": roleSelfSkill,
  "script/component/SkillBtn": SkillBtn,
  "script/component/TractionBtn": TractionBtn,
  "script/component/TransferBtn": TransferBtn,
  "script/component/TreatBtn": TreatBtn,

  "script/item/ageTip": ageTip,
  "script/item/Announcement": AnnouncementView,
  "script/item/CurrencyItem": CurrencyItem,
  "script/item/DiamondBox": DiamondBox,
  "script/item/GatePass": GatePass,
  "script/item/GoldBox": GoldBox,
  "script/item/IconListCell": IconListCell,
  "script/item/itemPathTipView": itemPathTipView,
  "script/item/OfficialAccountsView": OfficialAccountsView,
  "script/item/SaoGuangBtn": SaoGuangBtn,
  "script/item/TakePropTip": TakePropTip,
};
