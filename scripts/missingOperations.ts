import data, { type CompatStatement, type Identifier } from "@mdn/browser-compat-data/forLegacyNode";
import { oldestBrowsers } from "./oldestBrowsers.ts";

/** Whether all of the oldest browsers support a feature, without a prefix or flag. */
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

/** Objects, or members of them, that some of the oldest browsers lack. */
export function missingOperations(): [owner: string, member?: string][] {
  return [data.javascript.builtins, data.api].flatMap(partsOf).flatMap(([owner, thing]): [string, string?][] => {
    if (isMissing(thing)) return [[owner]];
    const missing = partsOf(thing).filter(([, part]) => isMissing(part));
    return missing.map(([member]) => [owner, member.replace(/_static$/, "")]);
  });
}
