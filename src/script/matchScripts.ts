import { AttkBtn } from "./component/AttkBtn.ts";
import { BuffBox } from "./component/BuffBox.ts";
import { CdBtn } from "./component/CdBtn.ts";
import { CircleHeadIconContainer } from "./component/CircleHeadIconContainer.ts";
import { CircleHeadIconContainerCatcher } from "./component/CircleHeadIconContainerCatcher.ts";
import { ExHideBtn } from "./component/ExHideBtn.ts";
import { FailGame } from "./component/FailGame.ts";
import { GameMsgBox } from "./component/GameMsgBox.ts";
import { GamePuzzleView } from "./component/GamePuzzleView.ts";
import { HideBtn } from "./component/HideBtn.ts";
import { InstallBtn } from "./component/InstallBtn.ts";
import { monstIcon } from "./component/monstIcon.ts";
import { PickBtn } from "./component/PickBtn.ts";
import { PropBox } from "./component/PropBox.ts";
import { Rocker } from "./component/Rocker.ts";
import { roleSelfSkill } from "./component/roleSelfSkill.ts";
import { SkillBtn } from "./component/SkillBtn.ts";
import { StruggleTapView } from "./component/StruggleTapView.ts";
import { TractionBtn } from "./component/TractionBtn.ts";
import { TransferBtn } from "./component/TransferBtn.ts";
import { TreatBtn } from "./component/TreatBtn.ts";
import { GameView } from "./GameView.ts";
import { GuideView } from "./GuideView.ts";
import { FallBossindicationView } from "./item/FallBossindicationView.ts";
import { GameToolView } from "./item/GameToolView.ts";
import { IconIndicationView } from "./item/IconIndicationView.ts";
import { indicationView } from "./item/indicationView.ts";
import { PerceiveView } from "./item/PerceiveView.ts";
import { RoleindicationView } from "./item/RoleindicationView.ts";

/** Runtime classes of the match screen and its widgets. */
export const matchScripts = {
  "script/component/AttkBtn": AttkBtn,
  "script/component/BuffBox": BuffBox,
  "script/component/CdBtn": CdBtn,
  "script/component/CircleHeadIconContainer": CircleHeadIconContainer,
  "script/component/CircleHeadIconContainerCatcher": CircleHeadIconContainerCatcher,
  "script/component/ExHideBtn": ExHideBtn,
  "script/component/FailGame": FailGame,
  "script/component/GameMsgBox": GameMsgBox,
  "script/component/GamePuzzleView": GamePuzzleView,
  "script/component/HideBtn": HideBtn,
  "script/component/InstallBtn": InstallBtn,
  "script/component/monstIcon": monstIcon,
  "script/component/PickBtn": PickBtn,
  "script/component/PropBox": PropBox,
  "script/component/Rocker": Rocker,
  "script/component/roleSelfSkill": roleSelfSkill,
  "script/component/SkillBtn": SkillBtn,
  "script/component/StruggleTapView": StruggleTapView,
  "script/component/TractionBtn": TractionBtn,
  "script/component/TransferBtn": TransferBtn,
  "script/component/TreatBtn": TreatBtn,
  "script/GameView": GameView,
  "script/GuideView": GuideView,
  "script/item/FallBossindicationView": FallBossindicationView,
  "script/item/GameToolView": GameToolView,
  "script/item/IconIndicationView": IconIndicationView,
  "script/item/indicationView": indicationView,
  "script/item/PerceiveView": PerceiveView,
  "script/item/RoleindicationView": RoleindicationView,
};
