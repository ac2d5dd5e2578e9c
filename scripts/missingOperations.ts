import data, { type CompatStatement, type Identifier } from "@mdn/browser-compat-data/forLegacyNode";
import { oldestBrowsers } from "./oldestBrowsers.ts";

/** All of the oldest browsers have it, and under this name. */
const isKnown = ({ support }: CompatStatement): boolean =>
  oldestBrowsers.every(({ name, version }) =>
    [support[name] ?? []].flat().some((since) => {
      const isWhole = !since.flags && !since.prefix && !since.alternative_name;
      return isWhole && parseFloat(String(since.version_added).replace("≤", "")) <= version;
    }),
  );

const isMissing = ({ __compat }: Identifier): boolean => __compat !== undefined && !isKnown(__compat);

const partsOf = (thing: Identifier): [string, Identifier][] =>
  Object.entries(thing as Record<string, Identifier>).filter(([name]) => name !== "__compat");

/** What some of the oldest browsers lack of what scripts can call: an object's name, and perhaps one of its members. */
export function missingOperations(): [owner: string, member?: string][] {
  return [data.javascript.builtins, data.api].flatMap(partsOf).flatMap(([owner, thing]): [string, string?][] => {
    if (isMissing(thing)) return [[owner]];
    const missing = partsOf(thing).filter(([, part]) => isMissing(part));
    return missing.map(([member]) => [owner, member.replace(/_static$/, "")]);
  });
}
