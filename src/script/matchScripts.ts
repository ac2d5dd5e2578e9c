import { AttkBtn } from "./component/AttkBtn.ts";
import { CdBtn } from "./component/CdBtn.ts";
import { ExHideBtn } from "./component/ExHideBtn.ts";
import { FailGame } from "./component/FailGame.ts";
import { HideBtn } from "./component/HideBtn.ts";
import { InstallBtn } from "./component/InstallBtn.ts";
import { monstIcon } from "./component/monstIcon.ts";
import { PickBtn } from "./component/PickBtn.ts";
import { Rocker } from "./component/Rocker.ts";
import { roleSelfSkill } from "./component/roleSelfSkill.ts";
import { SkillBtn } from "./component/SkillBtn.ts";
import { TractionBtn } from "./component/TractionBtn.ts";
import { TransferBtn } from "./component/TransferBtn.ts";
import { TreatBtn } from "./component/TreatBtn.ts";

/** The match screen and its widgets. */
export const matchScripts = {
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
};
