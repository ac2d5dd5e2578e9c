/** A clip of a character. */
export interface AnimationEntry {
  readonly name: string;
  /** Length in ms. */
  readonly time: number;
  readonly loop: boolean;
}

function clips<Looping extends string, Once extends string>(
  looping: Readonly<Record<Looping, number>>,
  once: Readonly<Record<Once, number>>,
): Readonly<Record<Looping | Once, AnimationEntry>> {
  const entries = (lengths: Record<string, number>, loop: boolean) =>
    Object.entries(lengths).map(([name, time]) => [name, { name, time, loop }]);
  return Object.fromEntries([...entries(looping, true), ...entries(once, false)]) as Record<
    Looping | Once,
    AnimationEntry
  >;
}

/** Lengths of the clips in ms, by kind of character. Looping clips come first. */
export const AnimationTable = {
  role: clips(
    {
      run: 800,
      walk1: 1067,
      walk_squat: 1000,
      walk_crawl: 1600,
      walk_qianyin: 1333,
      stand: 1600,
      squat: 2600,
      operate: 2000,
      fall: 1333,
      absorb: 1067,
      stun: 2000,
      mourn: 3600,
      cheer: 2400,
    },
    {
      drink: 4000,
      drink_squat: 4000,
      usedrug: 4000,
      putdown: 1500,
      useartifact: 1833,
      userelic: 2433,
      usersmoke: 1567,
      userflash: 400,
      treat_self: 3800,
      treat_else: 6700,
      pickup: 4367,
      gems_mount: 3267,
      hide: 1533,
      wardrobe_in: 1533,
      wardrobe_single_in: 1533,
      leave: 3267,
      hit1: 1500,
      hit_down: 1500,
      slip: 1500,
    },
  ),
  monster: clips(
    { walk: 1333, walk_qianyin: 1333, stand: 4000, relax: 2600 },
    {
      attack1: 1300,
      attack_qianyin: 1333,
      catch: 1333,
      absorb1: 1867,
      summon: 1333,
      taunt: 2900,
      appear: 2900,
      scare: 2600,
      fail: 2967,
    },
  ),
  robot: clips({ stand: 4000, run: 800 }, {}),
  /** Camera flights: the hiders enter, the catcher is born, the gate opens. */
  camera: clips({}, { walk_in: 11_000, born: 9000, end_cam: 3500 }),
};
