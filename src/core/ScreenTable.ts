/** A screen, for all who open, find or close it. Screens are told apart by their entry, not by `id`. */
export interface ScreenEntry {
  readonly id: number;
  /** Registered name of the screen's class. */
  readonly class: string;
  /** Dims what lies beneath while the screen is the top one. */
  readonly mask?: true;
  /** Grows when it opens and shrinks when it closes. */
  readonly popTween?: true;
}

const screen = (id: number, name: string): ScreenEntry => ({ id, class: `script/${name}` });

export const ScreenTable = {
  LoadingView: screen(0, "LoadingView"),
  GameView: screen(1, "GameView"),
  IndexView: screen(2, "IndexView"),
  MatchView: screen(3, "MatchView"),
  SelRoleView: screen(4, "SelRoleView"),
  SelMapView: screen(6, "SelMapView"),
  ResLoadView: screen(7, "ResLoadView"),
  LogoView: screen(8, "LogoView"),
  FinishView: screen(9, "FinishView"),
  RankView: screen(10, "RankView"),
  CGView: screen(11, "CGView"),
  SelMonsterView: screen(12, "SelMonsterView"),
  DrawMainView: screen(13, "DrawMainView"),
  DrawStartView: screen(14, "DrawStartView"),
  DrawEmoView: screen(15, "DrawEmoView"),
  DrawGetSuiPian: screen(16, "DrawGetSuiPian"),
  GetRewardView: screen(17, "GetRewardView"),
  GuideSelectRoleView: screen(18, "GuideSelectRoleView"),
  RankGetRewardView: screen(19, "RankGetRewardView"),
  BackPackView: screen(20, "BackPackView"),
  roleShopView: screen(21, "roleShopView"),
  RoleDataView: screen(22, "RoleDataView"),
  ShopTipsView: screen(23, "ShopTipsView"),
  TaskList: screen(24, "TaskList"),
  TaskMgrView: screen(25, "TaskMgrView"),
  NickNameView: screen(26, "NickNameView"),
  OfficialAccountsView: screen(27, "item/OfficialAccountsView"),
  UseItemTipView: screen(28, "UseItemTipView"),
  Announcement: screen(29, "item/Announcement"),
  SignView: screen(30, "SignView"),
  GetRoleView: screen(31, "GetRoleView"),
  PanaceaView: screen(32, "PanaceaView"),
  BackTipView: screen(33, "BackTipView"),
  HeadIconView: screen(34, "HeadIconView"),
  NoviceGiftView: screen(35, "NoviceGiftView"),
  DrawContinueView: screen(35, "DrawContinueView"),
  AddDesktopView: screen(36, "item/AddDesktopView"),
  AddCollectAward: screen(37, "item/AddCollectAward"),
  GetVipView: screen(38, "item/getVip"),
  sureBuy: screen(38, "sureBuy"),
  itemPathTipView: screen(39, "item/itemPathTipView"),
  GuidePropView: screen(40, "GuidePropView"),
  TakePropTip: screen(41, "item/TakePropTip"),
  PrivacyView: screen(42, "PrivacyView"),
  PrivacyView2: screen(43, "PrivacyView2"),
  ageTip: screen(44, "item/ageTip"),
  PopupView: screen(100, "PopupView"),
} as const;
