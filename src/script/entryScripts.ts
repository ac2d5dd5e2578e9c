import { CGView } from "./CGView.ts";
import { FinishView } from "./FinishView.ts";
import { GuidePropView } from "./GuidePropView.ts";
import { GuideSelectRoleView } from "./GuideSelectRoleView.ts";
import { RoleDataSkin } from "./item/RoleDataSkin.ts";
import { RoleSelectCell } from "./item/RoleSelectCell.ts";
import { RoleSkinItem } from "./item/RoleSkinItem.ts";
import { skinItem } from "./item/skinItem.ts";
import { MatchView } from "./MatchView.ts";
import { PrivacyView } from "./PrivacyView.ts";
import { PrivacyView2 } from "./PrivacyView2.ts";
import { RankGetRewardView } from "./RankGetRewardView.ts";
import { RankView } from "./RankView.ts";
import { ResLoadView } from "./ResLoadView.ts";
import { SelMapView } from "./SelMapView.ts";
import { SelMonsterView } from "./SelMonsterView.ts";
import { SelRoleView } from "./SelRoleView.ts";
import { UseItemTipView } from "./UseItemTipView.ts";

/** Runtime classes from the start screen to the match, and from its end to the lobby. */
export const entryScripts = {
  "script/CGView": CGView,
  "script/FinishView": FinishView,
  "script/GuidePropView": GuidePropView,
  "script/GuideSelectRoleView": GuideSelectRoleView,
  "script/MatchView": MatchView,
  "script/PrivacyView": PrivacyView,
  "script/PrivacyView2": PrivacyView2,
  "script/RankGetRewardView": RankGetRewardView,
  "script/RankView": RankView,
  "script/ResLoadView": ResLoadView,
  "script/SelMapView": SelMapView,
  "script/SelMonsterView": SelMonsterView,
  "script/SelRoleView": SelRoleView,
  "script/UseItemTipView": UseItemTipView,
  "script/item/RoleDataSkin": RoleDataSkin,
  "script/item/RoleSelectCell": RoleSelectCell,
  "script/item/RoleSkinItem": RoleSkinItem,
  "script/item/skinItem": skinItem,
};
