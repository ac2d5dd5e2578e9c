import { BackPackView } from "./BackPackView.ts";
import { BackTipView } from "./BackTipView.ts";
import { DrawContinueView } from "./DrawContinueView.ts";
import { DrawEmoView } from "./DrawEmoView.ts";
import { DrawGetSuiPian } from "./DrawGetSuiPian.ts";
import { DrawMainView } from "./DrawMainView.ts";
import { DrawStartView } from "./DrawStartView.ts";
import { GetRewardView } from "./GetRewardView.ts";
import { GetRoleView } from "./GetRoleView.ts";
import { HeadIconView } from "./HeadIconView.ts";
import { IndexView } from "./IndexView.ts";
import { AddCollectAward } from "./item/AddCollectAward.ts";
import { AddDesktopView } from "./item/AddDesktopView.ts";
import { AnnouncementView } from "./item/AnnouncementView.ts";
import { CurrencyItem } from "./item/CurrencyItem.ts";
import { DiamondBox } from "./item/DiamondBox.ts";
import { GatePass } from "./item/GatePass.ts";
import { GoldBox } from "./item/GoldBox.ts";
import { IconListCell } from "./item/IconListCell.ts";
import { itemPathTipView } from "./item/itemPathTipView.ts";
import { LevelIcon } from "./item/LevelIcon.ts";
import { LevelPanelItem } from "./item/LevelPanelItem.ts";
import { MoneyTaskList } from "./item/MoneyTaskList.ts";
import { OfficialAccountsView } from "./item/OfficialAccountsView.ts";
import { RoleDataAttribute } from "./item/RoleDataAttribute.ts";
import { RoleDataInfo } from "./item/RoleDataInfo.ts";
import { RoleDatastory } from "./item/RoleDatastory.ts";
import { SaoGuangBtn } from "./item/SaoGuangBtn.ts";
import { ShopList } from "./item/ShopList.ts";
import { TakePropTip } from "./item/TakePropTip.ts";
import { TaskList } from "./item/TaskList.ts";
import { taskTip } from "./item/taskTip.ts";
import { LevelsView } from "./LevelsView.ts";
import { NickNameView } from "./NickNameView.ts";
import { NoviceGiftView } from "./NoviceGiftView.ts";
import { PanaceaView } from "./PanaceaView.ts";
import { PopupView } from "./PopupView.ts";
import { RoleDataView } from "./RoleDataView.ts";
import { roleShopView } from "./roleShopView.ts";
import { SignView } from "./SignView.ts";
import { TaskMgrView } from "./TaskMgrView.ts";

/** Runtime classes of the lobby and its screens. */
export const lobbyScripts = {
  "script/BackPackView": BackPackView,
  "script/BackTipView": BackTipView,
  "script/DrawContinueView": DrawContinueView,
  "script/DrawEmoView": DrawEmoView,
  "script/DrawGetSuiPian": DrawGetSuiPian,
  "script/DrawMainView": DrawMainView,
  "script/DrawStartView": DrawStartView,
  "script/GetRewardView": GetRewardView,
  "script/GetRoleView": GetRoleView,
  "script/HeadIconView": HeadIconView,
  "script/IndexView": IndexView,
  "script/LevelsView": LevelsView,
  "script/NickNameView": NickNameView,
  "script/NoviceGiftView": NoviceGiftView,
  "script/PanaceaView": PanaceaView,
  "script/PopupView": PopupView,
  "script/RoleDataView": RoleDataView,
  "script/roleShopView": roleShopView,
  "script/SignView": SignView,
  "script/TaskList": TaskList,
  "script/TaskMgrView": TaskMgrView,
  "script/item/AddCollectAward": AddCollectAward,
  "script/item/AddDesktopView": AddDesktopView,
  "script/item/Announcement": AnnouncementView,
  "script/item/CurrencyItem": CurrencyItem,
  "script/item/DiamondBox": DiamondBox,
  "script/item/GatePass": GatePass,
  "script/item/GoldBox": GoldBox,
  "script/item/IconListCell": IconListCell,
  "script/item/itemPathTipView": itemPathTipView,
  "script/item/LevelIcon": LevelIcon,
  "script/item/LevelPanelItem": LevelPanelItem,
  "script/item/MoneyTaskList": MoneyTaskList,
  "script/item/OfficialAccountsView": OfficialAccountsView,
  "script/item/RoleDataAttribute": RoleDataAttribute,
  "script/item/RoleDataInfo": RoleDataInfo,
  "script/item/RoleDatastory": RoleDatastory,
  "script/item/SaoGuangBtn": SaoGuangBtn,
  "script/item/ShopList": ShopList,
  "script/item/TakePropTip": TakePropTip,
  "script/item/TaskList": TaskList,
  "script/item/taskTip": taskTip,
};
