import { cruise, type ICruiseResult, type IForbiddenRuleType } from "dependency-cruiser";
import extractTSConfig from "dependency-cruiser/config-utl/extract-ts-config";

/** Layers from bottom to top. At run time each may only import itself and lower ones. */
const layers = ["engine", "core", "account", "framework", "systems", "ai", "skills", "world", "modes", "ui", "script"];

const tests = "\\.test\\.ts$";
const atRunTime = { dependencyTypesNot: ["type-only" as const] };

const upward = layers.slice(0, -1).map((folder, index): IForbiddenRuleType => {
  const above = layers.slice(index + 1).join("|");
  return {
    name: `${folder} imports what lies above it`,
    from: { path: `^src/${folder}/`, pathNot: tests },
    to: { path: `^src/((${above})/|main\\.ts)`, ...atRunTime },
  };
});

/** Matches run without screens and with their own clock. Only these files connect them with the rest of the game. */
const match = "^src/(framework|systems|ai|skills|world|modes)/";
const mediators = "^src/world/(GameMgr|openPlace|openNamedPlace|serverClock|notices)\\.ts$";

const forbidden: IForbiddenRuleType[] = [
  ...upward,
  {
    name: "match reaches a screen, the save or the game's clock by itself: see `MatchServices`, `matchTimer`",
    from: { path: match, pathNot: `${mediators}|${tests}` },
    to: {
      path: "^src/(core/UIManager|core/screens/.*|account/.*|engine/time/(timer|tweens|runningTimer|runningClock))\\.ts$",
      pathNot: "^src/account/(UmengPlatform|StageReport|platform|CurrencyId|isFirstSkin)\\.ts$",
      ...atRunTime,
    },
  },
  { name: "cycle", from: {}, to: { circular: true, viaOnly: atRunTime } },
  {
    // Table schemas use the library that validates them.
    name: "library outside the platform layer",
    from: { path: "^src/", pathNot: `^src/(engine|core/tables)/|${tests}` },
    to: { path: "node_modules", ...atRunTime },
  },
  {
    name: "layout with logic",
    from: { path: "^src/ui/", pathNot: tests },
    to: { path: "^src/(account|framework|systems|ai|skills|world|modes)/", ...atRunTime },
  },
  {
    name: "server or content uses more of the game than ciphers and table schemas",
    from: { path: "^(server|content)/", pathNot: tests },
    to: {
      path: "^src/",
      pathNot: "^src/(engine/cipher/|account/server/\\w*Cipher\\.ts|core/tables/|core/CfgPath\\.ts)",
      ...atRunTime,
    },
  },
  {
    name: "game imports a tool",
    from: { path: "^src/", pathNot: tests },
    to: { path: "^(server|content|dev|bench|scripts|tests)/", ...atRunTime },
  },
];

const options = {
  ruleSet: { forbidden },
  validate: true,
  tsPreCompilationDeps: "specify" as const,
  doNotFollow: { path: "node_modules" },
};
const resolving = {
  extensions: [".ts", ".js", ".mjs", ".json"],
  conditionNames: ["import", "node", "default"],
  exportsFields: ["exports"],
};
const { output } = await cruise(["src", "server", "content"], options, resolving, {
  tsConfig: extractTSConfig("tsconfig.json"),
});
const { modules, summary } = output as ICruiseResult;

for (const { rule, from, to, cycle } of summary.violations) {
  console.error(`${rule.name}: ${from} -> ${cycle?.map((step) => step.name).join(" -> ") ?? to}`);
}
console.log(`imports: ${modules.length} modules, ${summary.violations.length} forbidden imports`);
// Also fails if no module was found.
process.exitCode = summary.violations.length || !modules.length ? 1 : 0;
