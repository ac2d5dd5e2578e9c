import { UserData } from "../../account/UserData.ts";
import { AppConfig } from "../../core/AppConfig.ts";
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import type { GoodsRow } from "../../core/tables/goods.ts";

/** Goods by their id, and how many. */
export interface RewardEntry {
  id: number;
  num: number;
  /** A short message comes with it. */
  tip?: boolean;
}

export interface GrantedRewards {
  /** Sounds that fit what was given. */
  voices: string[];
  /** What the last skin was turned into that the player had already. */
  exchanged?: RewardEntry;
  /** The last skin that is new to him. */
  newSkin?: number;
}

const balances = { 1: "gold", 2: "diamond", 4: "jetton" } as const;
const CHESTS = new Set([901001, 901002, 901003]);
/** Given by their events, not here. */
const EVENT_GOODS = new Set([11, 13, 51]);
const CLOVERS = new Set([14, 15]);

const Kind = { roleSkin: 202, monsterSkin: 302, fragment: 204, trialCard: 901, pass: 103, prop: 402 } as const;

/** In the order in which one of them is picked. Which sound a prop has stands in its table. */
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
  [Kind.trialCard]: "trialCard",
  [Kind.fragment]: "fragment",
  [Kind.pass]: "pass",
  [Kind.prop]: "prop",
};

/** Adds all of them to the player's goods. */
export function grantRewards(entries: readonly RewardEntry[]): GrantedRewards {
  const granted: GrantedRewards = { voices: [] };
  const heard = new Map<Voice, string>();
  const hear = (voice: Voice | undefined, sound = voice && voices[voice]) => voice && heard.set(voice, sound ?? "");
  for (const { id, num } of entries) {
    const goods = ConfigMgr.instance.getGoodsCfgById(id);
    if (id in balances) {
      const balance = balances[id as keyof typeof balances];
      UserData.instance[balance] += num;
      hear(balance);
    } else if (CLOVERS.has(id)) hear("clover");
    else if (EVENT_GOODS.has(id)) continue;
    else if (goods?.goodType === Kind.roleSkin || goods?.goodType === Kind.monsterSkin) grantSkin(goods, granted);
    else {
      UserData.instance.addProp(id, num);
      if (id === AppConfig.zhanbuchangeOne || id === AppConfig.zhanbuchangeTwo) UserData.instance.changehasFull(id);
      if (CHESTS.has(id)) hear("chest");
      else if (goods?.goodType === Kind.prop) hear("prop", ConfigMgr.instance.getPropCfgById(id)?.peripheralSound);
      else hear(voiceOfKind[goods?.goodType ?? 0]);
    }
  }
  const inOrder = Object.keys(voices) as Voice[];
  granted.voices = inOrder.flatMap((voice) => heard.get(voice) ?? []);
  GlobalEvents.instance.event(EventName.RED_POINT_REFRESH);
  return granted;
}

/** A skin that the player has already is turned into its price. */
function grantSkin({ id, goodType, repeatGainDecomposeToId, coinPrice, diamondPrice }: GoodsRow, granted: GrantedRewards): void {
  const player = UserData.instance;
  if (player.hasSkin(id)) {
    granted.exchanged = repeatGainDecomposeToId[0] === 1 ? { id: 1, num: coinPrice } : { id: 2, num: diamondPrice };
    player.addProp(granted.exchanged.id, granted.exchanged.num);
    return;
  }
  granted.newSkin = id;
  if (goodType === Kind.roleSkin) player.addRoleSkin(id);
  else player.addMonsterSkin(id);
}
