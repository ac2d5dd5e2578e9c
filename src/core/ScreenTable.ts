import type { BackPackView } from "../script/BackPackView.ts";
import type { BackTipView } from "../script/BackTipView.ts";
import type { CGView } from "../script/CGView.ts";
import type { DrawContinueView } from "../script/DrawContinueView.ts";
import type { DrawEmoView } from "../script/DrawEmoView.ts";
import type { DrawGetSuiPian } from "../script/DrawGetSuiPian.ts";
import type { DrawMainView } from "../script/DrawMainView.ts";
import type { DrawStartView } from "../script/DrawStartView.ts";
import type { FinishView } from "../script/FinishView.ts";
import type { GameView } from "../script/GameView.ts";
import type { GetRewardView } from "../script/GetRewardView.ts";
import type { GetRoleView } from "../script/GetRoleView.ts";
import type { GuidePropView } from "../script/GuidePropView.ts";
import type { GuideSelectRoleView } from "../script/GuideSelectRoleView.ts";
import type { HeadIconView } from "../script/HeadIconView.ts";
import type { IndexView } from "../script/IndexView.ts";
import type { AddCollectAward } from "../script/item/AddCollectAward.ts";
import type { AddDesktopView } from "../script/item/AddDesktopView.ts";
import type { ageTip } from "../script/item/ageTip.ts";
import type { AnnouncementView } from "../script/item/AnnouncementView.ts";
import type { itemPathTipView } from "../script/item/itemPathTipView.ts";
import type { OfficialAccountsView } from "../script/item/OfficialAccountsView.ts";
import type { TakePropTip } from "../script/item/TakePropTip.ts";
import type { TaskList } from "../script/item/TaskList.ts";
import type { LevelsView } from "../script/LevelsView.ts";
import type { LoadingView } from "../script/LoadingView.ts";
import type { LogoView } from "../script/LogoView.ts";
import type { MatchView } from "../script/MatchView.ts";
import type { NickNameView } from "../script/NickNameView.ts";
import type { NoviceGiftView } from "../script/NoviceGiftView.ts";
import type { PanaceaView } from "../script/PanaceaView.ts";
import type { PopupView } from "../script/PopupView.ts";
import type { PrivacyView } from "../script/PrivacyView.ts";
import type { PrivacyView2 } from "../script/PrivacyView2.ts";
import type { RankGetRewardView } from "../script/RankGetRewardView.ts";
import type { RankView } from "../script/RankView.ts";
import type { ResLoadView } from "../script/ResLoadView.ts";
import type { RoleDataView } from "../script/RoleDataView.ts";
import type { roleShopView } from "../script/roleShopView.ts";
import type { SelMapView } from "../script/SelMapView.ts";
import type { SelMonsterView } from "../script/SelMonsterView.ts";
import type { SelRoleView } from "../script/SelRoleView.ts";
import type { SignView } from "../script/SignView.ts";
import type { TaskMgrView } from "../script/TaskMgrView.ts";
import type { UseItemTipView } from "../script/UseItemTipView.ts";
import type { UIBaseView } from "./UIBaseView.ts";

/** Entry of a screen. It identifies the screen; an `id` may occur twice. */
export interface ScreenEntry<View extends UIBaseView = UIBaseView> {
  readonly id: number;
  /** Registered name of the screen's class. */
  readonly class: string;
  /** Whether to darken the background while the screen is on top. */
  readonly mask?: true;
  /** Whether the screen is scaled up when it opens and down when it closes. */
  readonly popTween?: true;
  /** Only for types: the class of the screen. */
  readonly view?: View;
}

const screen = <View extends UIBaseView>(id: number, name: string): ScreenEntry<View> => ({
  id,
  class: `script/${name}`,
});

export const ScreenTable = {
  LoadingView: screen<LoadingView>(0, "LoadingView"),
  GameView: screen<GameView>(1, "GameView"),
  IndexView: screen<IndexView>(2, "IndexView"),
  MatchView: screen<MatchView>(3, "MatchView"),
  SelRoleView: screen<SelRoleView>(4, "SelRoleView"),
  SelMapView: screen<SelMapView>(6, "SelMapView"),
  ResLoadView: screen<ResLoadView>(7, "ResLoadView"),
  LogoView: screen<LogoView>(8, "LogoView"),
  FinishView: screen<FinishView>(9, "FinishView"),
  RankView: screen<RankView>(10, "RankView"),
  CGView: screen<CGView>(11, "CGView"),
  SelMonsterView: screen<SelMonsterView>(12, "SelMonsterView"),
  DrawMainView: screen<DrawMainView>(13, "DrawMainView"),
  DrawStartView: screen<DrawStartView>(14, "DrawStartView"),
  DrawEmoView: screen<DrawEmoView>(15, "DrawEmoView"),
  DrawGetSuiPian: screen<DrawGetSuiPian>(16, "DrawGetSuiPian"),
  GetRewardView: screen<GetRewardView>(17, "GetRewardView"),
  GuideSelectRoleView: screen<GuideSelectRoleView>(18, "GuideSelectRoleView"),
  RankGetRewardView: screen<RankGetRewardView>(19, "RankGetRewardView"),
  BackPackView: screen<BackPackView>(20, "BackPackView"),
  roleShopView: screen<roleShopView>(21, "roleShopView"),
  RoleDataView: screen<RoleDataView>(22, "RoleDataView"),
  ShopTipsView: screen(23, "ShopTipsView"),
  TaskList: screen<TaskList>(24, "TaskList"),
  TaskMgrView: screen<TaskMgrView>(25, "TaskMgrView"),
  NickNameView: screen<NickNameView>(26, "NickNameView"),
  OfficialAccountsView: screen<OfficialAccountsView>(27, "item/OfficialAccountsView"),
  UseItemTipView: screen<UseItemTipView>(28, "UseItemTipView"),
  Announcement: screen<AnnouncementView>(29, "item/Announcement"),
  SignView: screen<SignView>(30, "SignView"),
  GetRoleView: screen<GetRoleView>(31, "GetRoleView"),
  PanaceaView: screen<PanaceaView>(32, "PanaceaView"),
  BackTipView: screen<BackTipView>(33, "BackTipView"),
  HeadIconView: screen<HeadIconView>(34, "HeadIconView"),
  NoviceGiftView: screen<NoviceGiftView>(35, "NoviceGiftView"),
  DrawContinueView: screen<DrawContinueView>(35, "DrawContinueView"),
  AddDesktopView: screen<AddDesktopView>(36, "item/AddDesktopView"),
  AddCollectAward: screen<AddCollectAward>(37, "item/AddCollectAward"),
  GetVipView: screen(38, "item/getVip"),
  sureBuy: screen(38, "sureBuy"),
  itemPathTipView: screen<itemPathTipView>(39, "item/itemPathTipView"),
  GuidePropView: screen<GuidePropView>(40, "GuidePropView"),
  TakePropTip: screen<TakePropTip>(41, "item/TakePropTip"),
  PrivacyView: screen<PrivacyView>(42, "PrivacyView"),
  PrivacyView2: screen<PrivacyView2>(43, "PrivacyView2"),
  ageTip: screen<ageTip>(44, "item/ageTip"),
  LevelsView: screen<LevelsView>(45, "LevelsView"),
  PopupView: screen<PopupView>(100, "PopupView"),
} as const;
