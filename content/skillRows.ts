import { readFileSync } from "node:fs";
import type { SkillRow } from "../src/core/tables/skill.ts";

/** The table of skills, by id. */
export const skillRows = JSON.parse(readFileSync(new URL("../cfg/skill.json", import.meta.url), "utf8")) as Readonly<Record<number, SkillRow>>;
