import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { PropId } from "../../framework/records/PropId.ts";

/** Kinds of props that a hider can take along (all but orbs), and those of them that only lie about in the castle. */
const KINDS = new Set([2, 3, 4]);
const FOUND_ONLY = new Set<number>([PropId.Eye, PropId.Mirror]);

/** The three places for props that go into the match. A taken one holds the prop's id, "_" and a number. */
export const carriedProps = {
  /** Ids of all props that may go along, in ascending order. */
  choices(): number[] {
    const props = Object.values(ConfigMgr.instance.getPropCfg());
    return props.filter(({ id, type }) => KINDS.has(type) && !FOUND_ONLY.has(id)).map(({ id }) => id);
  },

  /** The prop in each place; undefined for a free one. */
  ids(): (number | undefined)[] {
    return UserData.instance.suiProps.map((key) => (key ? Number(key.split("_")[0]) : undefined));
  },

  count(id: number): number {
    return carriedProps.ids().filter((carried) => carried === id).length;
  },

  /** Whether the player has something that he could take along. */
  hasAny(): boolean {
    return carriedProps.choices().some((id) => UserData.instance.hasProp(id));
  },
};
