/** Stored save of a player who has finished the tutorial and seen today's news. */
export function saveOf(fields: Readonly<Record<string, unknown>> = {}): Record<string, string> {
  const defaults = {
    isFirstGuide: false,
    isHideModeFirst: false,
    isBossModeFirst: false,
    is20230714first: false,
    issurestartgame: true,
    sign: 3,
    canSign: false,
    lastGameDate: Date.now(),
    actGameTimes: 3,
  };
  const save = { roleSkins: "[100102]", monsterSkins: "[200102]", ...defaults, ...fields };
  return Object.fromEntries(Object.entries(save).map(([field, value]) => [`KTMZ_${field}`, String(value)]));
}
