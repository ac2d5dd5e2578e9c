import { UserData } from "../../account/UserData.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { PropId } from "../../framework/records/PropId.ts";

/** Types of props that can be carried into a match, and props of these types that are only found there. */
const CARRIED_TYPES = new Set([2, 3, 4]);
const FOUND_ONLY = new Set<number>([PropId.Eye, PropId.Mirror]);

/** Props that the player carries into the next match. A filled slot holds the prop's id, "_" and a number. */
export const carriedProps = {
  /** Ids of all props that can be carried, in ascending order. */
  choices(): number[] {
    const props = Object.values(ConfigMgr.instance.getPropCfg());
    return props.filter(({ id, type }) => CARRIED_TYPES.has(type) && !FOUND_ONLY.has(id)).map(({ id }) => id);
  },

  /** Prop id by slot; undefined for an empty slot. */
  ids(): (number | undefined)[] {
    return UserData.instance.suiProps.map((key) => (key ? Number(key.split("_")[0]) : undefined));
  },

  count(id: number): number {
    return carriedProps.ids().filter((carried) => carried === id).length;
  },

  /** Whether the player owns a prop that can be carried. */
  hasAny(): boolean {
    return carriedProps.choices().some((id) => UserData.instance.hasProp(id));
  },
};
