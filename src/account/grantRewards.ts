import { CurrencyId } from "./CurrencyId.ts";
import { UserData } from "./UserData.ts";
import { AppConfig } from "../core/AppConfig.ts";
import { ConfigMgr } from "../core/ConfigMgr.ts";
import { EventName } from "../core/EventName.ts";
import { GlobalEvents } from "../core/GlobalEvents.ts";
import { GoodsType } from "../core/GoodsType.ts";
import type { GoodsRow } from "../core/tables/goods.ts";

/** Id and number of goods. */
export interface RewardEntry {
  id: number;
  num: number;
  /** Whether a tip is shown. */
  tip?: boolean;
}

export interface GrantedRewards {
  /** Sounds for the rewards. */
  voices: string[];
  /** Rewards that replace skins the player owned already. */
  exchanged: Map<RewardEntry, RewardEntry>;
  /** The last new skin. */
  newSkin?: number;
}

const currencies = Object.keys(CurrencyId) as (keyof typeof CurrencyId)[];
const CHESTS = new Set([901001, 901002, 901003]);
/** Granted by their events instead. */
const EVENT_GOODS = new Set([11, 13, 51]);
const CLOVERS = new Set([14, 15]);

/** Sounds in order of priority. Props have their own in the table. */
const voices = {
  gold: "rewardMoney",
  diamond: "rewardCrystal",
  jetton: "rewardJetton",
  chest: "rewardChest",
  fragment: "rewardFragment",
  trialCard: "rewardTrial",
  prop: "",
  pass: "rewardPass",
  clover: "rewardClover",
};
type Voice = keyof typeof voices;

const voiceOfKind: Readonly<Record<number, Voice>> = {
  [GoodsType.trialCard]: "trialCard",
  [GoodsType.hiderFragment]: "fragment",
  [GoodsType.gatePass]: "pass",
  [GoodsType.prop]: "prop",
};

/** Adds the rewards to the player's goods. */
export function grantRewards(entries: readonly RewardEntry[]): GrantedRewards {
  const granted: GrantedRewards = { voices: [], exchanged: new Map() };
  const sounds = new Map<Voice, string>();
  for (const entry of entries) {
    const voice = grant(entry, granted);
    if (voice) sounds.set(voice, voice === "prop" ? soundOfProp(entry) : voices[voice]);
  }
  const inOrder = Object.keys(voices) as Voice[];
  granted.voices = inOrder.flatMap((voice) => sounds.get(voice) ?? []);
  GlobalEvents.instance.event(EventName.RED_POINT_REFRESH);
  return granted;
}

const soundOfProp = ({ id }: RewardEntry): string => ConfigMgr.instance.getPropCfgById(id)?.peripheralSound ?? "";

/** Adds a reward. Returns the kind of its sound. */
function grant(entry: RewardEntry, granted: GrantedRewards): Voice | undefined {
  const { id, num } = entry;
  const player = UserData.instance;
  const currency = currencies.find((name) => CurrencyId[name] === id);
  if (currency) {
    player[currency] += num;
    return currency;
  }
  if (CLOVERS.has(id)) return "clover";
  if (EVENT_GOODS.has(id)) return undefined;
  const goods = ConfigMgr.instance.getGoodsCfgById(id);
  if (goods?.goodType === GoodsType.hiderSkin || goods?.goodType === GoodsType.catcherSkin) {
    grantSkin(entry, goods, granted);
    return undefined;
  }
  player.addProp(id, num);
  if (id === AppConfig.zhanbuchangeOne || id === AppConfig.zhanbuchangeTwo) player.changehasFull(id);
  return CHESTS.has(id) ? "chest" : voiceOfKind[goods?.goodType ?? 0];
}

/** Adds a skin, or its price if the player owns it. */
function grantSkin(entry: RewardEntry, goods: GoodsRow, granted: GrantedRewards): void {
  const { id, goodType, repeatGainDecomposeToId, coinPrice, diamondPrice } = goods;
  const player = UserData.instance;
  if (player.hasSkin(id)) {
    const isGold = repeatGainDecomposeToId[0] === CurrencyId.gold;
    const price = isGold ? { id: CurrencyId.gold, num: coinPrice } : { id: CurrencyId.diamond, num: diamondPrice };
    granted.exchanged.set(entry, price);
    grant(price, granted);
    return;
  }
  granted.newSkin = id;
  if (goodType === GoodsType.hiderSkin) player.addRoleSkin(id);
  else player.addMonsterSkin(id);
}
