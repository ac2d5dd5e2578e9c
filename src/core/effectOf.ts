/*
 * Pairs an effect's name with its file's address for skills, buffs and bullets, by asking the
 * shared `ConfigMgr` instance twice with the same id.
 */
import type { Id } from "./config/tableStore.ts";
import { ConfigMgr } from "./ConfigMgr.ts";

/**
 * Both parts are strings, so the compiler won't notice if they are swapped.
 */
type Effect = [name: string, path: string];

/**
 * Read once when the module loads; an instance set later wouldn't be seen here.
 */
const { instance: tables } = ConfigMgr;

/** Name and address of the effects in table rows. Both are empty if there is none. */
export const effectOf = {
  skillRelease: (id: Id): Effect => [tables.getSkillReleaseEffectNameById(id), tables.getSkillReleaseEffectUrlById(id)],
  skillPerform: (id: Id): Effect => [tables.getSkillperformEffectNameById(id), tables.getSkillperformEffectUrlById(id)],
  skillHit: (id: Id): Effect => [tables.getSkillHitEffectNameById(id), tables.getSkillHitEffectUrlById(id)],
  buff: (id: Id): Effect => [tables.getBuffEffectName(id), tables.getBuffEffectUrl(id)],
  buffStart: (id: Id): Effect => [tables.getbuffStartEffectNameById(id), tables.getbuffStartEffectUrlById(id)],
  buffEnd: (id: Id): Effect => [tables.getBuffEndEffectName(id), tables.getbuffEndEffectUrlById(id)],
  bullet: (id: Id): Effect => [tables.getBulletEffectNameById(id), tables.getBulletEffectNameUrlById(id)],
};
