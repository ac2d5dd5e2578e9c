import config from "../vite.config.ts";

type Name = "chrome" | "firefox" | "safari";

/** Oldest supported browsers, from the build settings. */
export const oldestBrowsers = (config.build!.target as string[]).map((target) => {
  const [, name, version] = /^([a-z]+)([\d.]+)$/.exec(target)!;
  return { name: name as Name, version: Number(version) };
});
