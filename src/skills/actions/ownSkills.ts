import type { SkillArea } from "../SkillArea.ts";
import { calming } from "./calming.ts";
import { MonsterResetSkill } from "./MonsterResetSkill.ts";
import { OwnSkillAction } from "./OwnSkillAction.ts";
import { PatrolPathSkill } from "./PatrolPathSkill.ts";
import { ReleaseSkill700101 } from "./ReleaseSkill700101.ts";
import { ReleaseSkill700201 } from "./ReleaseSkill700201.ts";
import { ReleaseSkill700301 } from "./ReleaseSkill700301.ts";
import { ReleaseSkill700501 } from "./ReleaseSkill700501.ts";
import { ReleaseSkill700601 } from "./ReleaseSkill700601.ts";
import { ReleaseSkill700801 } from "./ReleaseSkill700801.ts";
import { ReleaseSkill701201 } from "./ReleaseSkill701201.ts";
import { ReleaseSkill701301 } from "./ReleaseSkill701301.ts";
import { ReleaseSkill701401 } from "./ReleaseSkill701401.ts";
import { RobotFollowSkill } from "./RobotFollowSkill.ts";

/** What each hider can do, the dash of all, and the called robot's hold. */
export const ownSkills: SkillArea = {
  actions: {
    901: MonsterResetSkill,
    902: RobotFollowSkill,
    700101: ReleaseSkill700101,
    700201: ReleaseSkill700201,
    700301: ReleaseSkill700301,
    700401: OwnSkillAction,
    700501: ReleaseSkill700501,
    700601: ReleaseSkill700601,
    700701: OwnSkillAction,
    700801: ReleaseSkill700801,
    700901: OwnSkillAction,
    701001: calming(5000),
    701101: calming(5000),
    701201: ReleaseSkill701201,
    701301: ReleaseSkill701301,
    701401: ReleaseSkill701401,
    701501: PatrolPathSkill,
  },
};
