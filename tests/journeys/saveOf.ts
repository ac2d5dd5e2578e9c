/** A save as the device keeps it, of somebody who knows the game and has seen today's news. */
export function saveOf(fields: Readonly<Record<string, unknown>> = {}): Record<string, string> {
  const known = {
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
  const save = { roleSkins: "[100102]", monsterSkins: "[200102]", ...known, ...fields };
  return Object.fromEntries(Object.entries(save).map(([field, value]) => [`KTMZ_${field}`, String(value)]));
}
