import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { Duel } from "../../dev/duels/Duel.ts";
import { openHud } from "../../dev/openHud.ts";
import { isSeen } from "../../dev/touch/isSeen.ts";
import { dropProps } from "../../src/ai/props/dropProps.ts";
import { EventName } from "../../src/core/EventName.ts";
import { GlobalEvents } from "../../src/core/GlobalEvents.ts";
import { ScreenTable } from "../../src/core/ScreenTable.ts";
import { UIManager } from "../../src/core/UIManager.ts";
import { keyboard } from "../../src/engine/device/keyboard.ts";
import { fixedVector } from "../../src/engine/space/fixedVector.ts";
import type { Vector3 } from "../../src/engine/space/Vector3.ts";
import type { Node2D } from "../../src/engine/stage/Node2D.ts";
import { ticks } from "../../src/engine/time/ticks.ts";
import { PropId } from "../../src/framework/records/PropId.ts";
import { skillRecords } from "../../src/framework/records/skillRecords.ts";
import { giveProp } from "../../src/modes/build/giveProp.ts";
import { PlayerOrders } from "../../src/modes/play/PlayerOrders.ts";
import type { GameViewMgr } from "../../src/script/GameViewMgr.ts";
import { SkillAction } from "../../src/skills/actions/SkillAction.ts";
import { GameMgr } from "../../src/world/GameMgr.ts";
import { playInNode } from "../playInNode.ts";
import { handsOnStage } from "./handsOnStage.ts";
import { throwStick } from "./throwStick.ts";

const DETECTIVE = 100_502;
const SPADE_BEARER = 200_102;
const [BLOW, STRINGS, CHAIN] = [200_101, 205, 30_304];
const SKILLS = new Set<Name>(["attk_btn", "skill_btn", "selfSkill_btn", "transfer_btn", "traction_btn", "prop"]);
const BESIDE = fixedVector(0.8, 0, 0);
const FAR = fixedVector(0, 0, -12);
const ORDERS = [
  "SelSkill",
  "roleSelfSkill",
  "TargetHidePoint",
  "ExTargetHidePoint",
  "TreatTarget",
  "PickProp",
  "TargetMahine",
  "CallEntity",
] as const;
/** ms in which a late effect of a refused press would show. */
const WAITING_TIME = 6000;

let hud: GameViewMgr;
let duel: Duel;
const thumb = handsOnStage();

beforeAll(async () => {
  await playInNode.open();
  hud = await openHud();
});
afterEach(() => {
  thumb({ kind: "lift" });
  GameMgr.instance.leaveMatch();
  UIManager.closeUIWithoutAny(ScreenTable.GameView);
  vi.restoreAllMocks();
});

const buttons = () => {
  const { attk_btn, skill_btn, selfSkill_btn, call_btn, transfer_btn, traction_btn, propBox } = hud.view;
  const { hide_btn, exhide_btn, install_btn, pick_btn, treat_btn, sneak_btn } = hud.view;
  const resting = { attk_btn, skill_btn, selfSkill_btn, call_btn, transfer_btn, traction_btn };
  return {
    resting,
    all: { ...resting, hide_btn, exhide_btn, install_btn, pick_btn, treat_btn, sneak_btn, prop: propBox.icon1 },
  };
};
type Name = keyof ReturnType<typeof buttons>["all"];

const struck = (skill: number) => duel.user.skillSystem.beAttack(skillRecords.ofSkill(skill, duel.foe)!);

async function press(name: Name): Promise<void> {
  const button = buttons().all[name];
  if (isSeen(button)) await playInNode.tap(button);
}

/** Button → brings the player into a situation that shows it. */
const places: Partial<Record<Name, () => unknown>> = {
  hide_btn: () => goTo(duel.started.match.hidePoints[0].checkPos),
  install_btn: () => goTo(duel.started.match.machines.find(({ ismachine }) => ismachine)!.checkPos),
  pick_btn: () => {
    const friend = duel.started.match.hiderEntities[2];
    giveProp(friend, PropId.Mirror, 0);
    friend.transform.position = duel.user.transform.position;
    dropProps(friend);
    friend.transform.position = FAR;
  },
  treat_btn: () => {
    const { hiderEntities } = duel.started.match;
    hiderEntities[1].attrSystem.setHp(0);
    hiderEntities[1].transform.position = duel.user.transform.position.add(BESIDE);
  },
  exhide_btn: async () => {
    await places.hide_btn!();
    await ticks.step();
    await press("hide_btn");
    await ticks.stepMs(3000);
  },
  traction_btn: () => duel.foe.attrSystem.setHp(0),
};

function goTo(place: Vector3): void {
  duel.user.transform.position = place;
}

/** Brings the player into the situation in which a button is pressed. */
type Moment = () => unknown;

/** `offset`: ticks from the end of a move to the press. */
const atEndOf =
  (name: Name, offset: number): Moment =>
  async () => {
    const acts = () => new PlayerOrders(duel.user).isActing;
    await press(name);
    let length = 0;
    for (; acts(); length++) await ticks.step();
    await setUp();
    await press(name);
    await ticks.step(length + offset);
  };

const hiderMoments: Record<string, Moment> = {
  standing: () => {},
  running: async () => {
    const { rocker } = hud.view;
    const { x, y } = rocker.localToStage({ x: rocker.radius, y: 10 });
    thumb({ kind: "push", at: { x, y } });
    await ticks.stepMs(500);
  },
  "in the tick of a blow": () => struck(BLOW),
  reeling: async () => {
    struck(BLOW);
    await ticks.stepMs(300);
  },
  falling: async () => {
    duel.user.attrSystem.setHp(1);
    struck(BLOW);
    await ticks.stepMs(300);
  },
  lying: async () => {
    duel.user.attrSystem.setHp(0);
    await ticks.stepMs(2000);
  },
  led: async () => {
    struck(STRINGS);
    await ticks.stepMs(1000);
    GlobalEvents.instance.event(EventName.BossControl);
    await ticks.stepMs(500);
  },
  stunned: async () => {
    throwStick(duel.started.match);
    await ticks.stepMs(3000);
  },
  "using a prop": async () => {
    await press("prop");
    await ticks.stepMs(500);
  },
  "climbing into a hide point": async () => {
    await places.hide_btn!();
    await ticks.step();
    await press("hide_btn");
    await ticks.stepMs(200);
  },
  "climbing out of a hide point": async () => {
    await places.exhide_btn!();
    await press("exhide_btn");
    await ticks.stepMs(300);
  },
  "working at a machine": async () => {
    await places.install_btn!();
    await ticks.step();
    await press("install_btn");
    await ticks.stepMs(2500);
  },
  "helping a friend": async () => {
    await places.treat_btn!();
    await ticks.stepMs(500);
    await press("treat_btn");
    await ticks.stepMs(1000);
  },
  sneaking: async () => {
    await press("sneak_btn");
    await ticks.stepMs(500);
  },
  dashing: () => press("skill_btn"),
  "using its own skill": () => press("selfSkill_btn"),
  "two ticks before the end of its own skill": atEndOf("selfSkill_btn", -2),
  "one tick before the end of its own skill": atEndOf("selfSkill_btn", -1),
  "at the end of its own skill": atEndOf("selfSkill_btn", 0),
};

const catcherMoments: Record<string, Moment> = {
  standing: () => {},
  striking: () => press("attk_btn"),
  "using its skill": () => press("skill_btn"),
  "laying the circle": () => press("transfer_btn"),
  calling: () => press("call_btn"),
  "in chains": async () => {
    struck(CHAIN);
    await ticks.stepMs(2000);
  },
  "one tick before the end of a blow": atEndOf("attk_btn", -1),
  "at the end of a blow": atEndOf("attk_btn", 0),
};

/** Restores both characters, gives the player a prop, and resets all buttons. */
async function setUp(): Promise<void> {
  const {
    user,
    started: { match },
  } = duel;
  thumb({ kind: "lift" });
  hud.showControlMachineView(false);
  match.hiderEntities[1].attrSystem.setHpByRatio(1);
  await ticks.stepMs(1000);
  if (user.stateSystem.isFall) GlobalEvents.instance.event(EventName.RoleTreatSuc, user);
  duel.prepare();
  for (const order of ORDERS) new PlayerOrders(user).takeBack(order);
  if (match.keyBoardInput.click_SneakBtn) await press("sneak_btn");
  // This prop can't be used while running.
  giveProp(user, PropId.StealthPotion, 0);
  hud.updatePropBox(user.propSystem.suitPropEntities);
  for (const button of Object.values(buttons().resting)) {
    button.lastUseTime = -Infinity;
    button.clearTw();
    button.skillMask.visible = button.time_txt.visible = false;
  }
  await ticks.stepMs(500);
}

/** Orders and settings that change only after a press. */
const told = () => {
  const {
    user,
    started: { match },
  } = duel;
  return [match.keyBoardInput.click_SneakBtn, ...ORDERS.map((order) => new PlayerOrders(user).get(order))];
};
const usedUp = () => [
  duel.user.propSystem.suitProps[0],
  ...Object.values(buttons().resting).map(({ lastUseTime }) => lastUseTime),
];

/** Whether the button looks disabled. */
function looksDisabled(name: Name): boolean {
  const { resting, all } = buttons();
  if (name === "prop") return hud.view.propBox.mask1.visible;
  return name in resting && (resting[name as keyof typeof resting].skillMask.visible || (all[name] as Node2D).gray);
}

/** Presses a button, and describes the fault if the press is neither carried out nor visibly refused. */
async function tryOut(name: Name, moment: Moment): Promise<string | undefined> {
  await setUp();
  await places[name]?.();
  await ticks.stepMs(500);
  await moment();
  const node = buttons().all[name];
  if (!isSeen(node)) return undefined;
  const isCovered = looksDisabled(name);
  const begin = vi.spyOn(SkillAction.prototype, "enter").mockClear();
  const tips = vi.spyOn(UIManager, "showTips").mockClear();
  const [before, owned] = [told(), usedUp()];
  await press(name);
  let shakes = false;
  for (let tick = 0; tick < 3; tick++) {
    await ticks.step();
    shakes ||= "btn" in node && node.btn.rotation !== 0;
  }
  const isTold = told().some((order, i) => order !== before[i] && order !== undefined);
  const isDone = isTold && (SKILLS.has(name) ? begin.mock.calls.length > 0 : !duel.user.skillSystem.lastBeAttkSkill);
  const isRefused = tips.mock.calls.length > 0 || shakes || isCovered || (!isDone && !isSeen(node));
  if (isDone === isRefused) return `${name}: ${isDone ? "done and refused" : "nothing happens"}`;
  if (isDone) return undefined;
  if (usedUp().some((thing, i) => thing !== owned[i])) return `${name}: refused, and used up`;
  const running = new Set(told());
  for (let passed = 0; passed < WAITING_TIME; passed += 50) {
    await ticks.stepMs(50);
    if (told().some((order) => order && !running.has(order))) return `${name}: refused, and done later`;
  }
  return undefined;
}

test.each([
  ...Object.entries(hiderMoments).map(([name, moment]) => ["a hider", name, DETECTIVE, moment] as const),
  ...Object.entries(catcherMoments).map(([name, moment]) => ["a catcher", name, SPADE_BEARER, moment] as const),
])("every press of %s while %s is carried out or visibly refused", async (_, __, skin, moment) => {
  hud.showView(true);
  duel = await Duel.start(skin, { hud, screens: UIManager });
  const faults: (string | undefined)[] = [];
  for (const name of Object.keys(buttons().all) as Name[]) faults.push(await tryOut(name, moment));
  expect(faults.filter(Boolean)).toEqual([]);
});

test.each([0, 1400, 2700, 2800, 4000])(
  "a potion is either used or kept if its user is struck after %i ms",
  async (ms) => {
    hud.showView(true);
    duel = await Duel.start(DETECTIVE, { hud, screens: UIManager });
    const { propSystem, attrSystem } = duel.user;
    await setUp();
    giveProp(duel.user, PropId.HealthPotion, 0);
    hud.updatePropBox(propSystem.suitPropEntities);
    attrSystem.setHpByRatio(0.6);
    await press("prop");
    await ticks.stepMs(ms);
    const tips = vi.spyOn(UIManager, "showTips").mockClear();
    struck(BLOW);
    await ticks.step(3);
    const isKept = Boolean(propSystem.suitPropEntities[0]);
    expect([isKept, attrSystem.hasBuff(PropId.HealthPotion), tips.mock.calls.length]).toEqual(
      ms < 2800 ? [true, false, 1] : [false, true, 0],
    );
  },
);

test("a key strikes when it is pressed, not when it is released", async () => {
  hud.showView(true);
  duel = await Duel.start(SPADE_BEARER, { hud, screens: UIManager });
  await setUp();
  for (const { transform } of duel.started.match.hiderEntities) transform.position = FAR;
  const strike = "E".charCodeAt(0);
  keyboard.press(strike);
  await ticks.step(2);
  keyboard.release(strike);
  expect(new PlayerOrders(duel.user).get("SelSkill")?.skillCfg?.id).toBe(BLOW);
});
