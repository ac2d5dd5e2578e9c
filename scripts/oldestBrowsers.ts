import config from "../vite.config.ts";

type Name = "chrome" | "firefox" | "safari";

/** The oldest browsers in which the game has to run: those for which it is built. */
export const oldestBrowsers = (config.build!.target as string[]).map((target) => {
  const [, name, version] = /^([a-z]+)([\d.]+)$/.exec(target)!;
  return { name: name as Name, version: Number(version) };
});
