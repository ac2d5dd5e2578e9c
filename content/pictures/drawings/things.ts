import type { Brush } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { chest } from "../kit/chest.ts";
import { flame } from "../kit/flame.ts";
import type { MaterialName } from "../kit/materials.ts";
import { box, DARK, polygon, ring } from "../kit/parts.ts";
import { pass } from "../kit/pass.ts";
import { family } from "./family.ts";

/** An item as a symbol: its material, the material that fills its holes, and the colour of its glow. */
type Thing = readonly [symbol: string, material: MaterialName, ground: MaterialName, glow?: string, turn?: number];

const GLOW_COLOURS = { gold: "#ffb84d", violet: "#9a6cff", red: "#ff4a32", green: "#63e05a", blue: "#5ab8ff", mint: "#7cf0cc", pale: "#c8ccff" };

/** Props and gems, `gameiii/prop_<id>.png`. */
const props: Record<string, Thing> = {
  30101: ["health-potion", "red", "darkRed", GLOW_COLOURS.red],
  30102: ["round-bottom-flask", "water", "night", GLOW_COLOURS.blue],
  30104: ["potion-of-madness", "crystal", "violet", GLOW_COLOURS.violet],
  30105: ["square-bottle", "poison", "night", GLOW_COLOURS.green],
  30202: ["carnival-mask", "violetWax", "gold", GLOW_COLOURS.violet],
  30203: ["cross-shield", "gold", "leather", GLOW_COLOURS.gold],
  30205: ["sunken-eye", "paleGold", "red", GLOW_COLOURS.gold],
  30206: ["voodoo-doll", "bone", "leather", GLOW_COLOURS.gold],
  30303: ["sands-of-time", "wind", "leather", GLOW_COLOURS.mint],
};

/** Skills of hiders and hunters, `gameiii/skill_<name>.png`. */
const skills: Record<string, Thing> = {
  901: ["wingfoot", "paleGold", "leather"],
  1001: ["vintage-robot", "moon", "iron"],
  1002: ["hood", "crystal", "darkIron"],
  1003: ["biceps", "fire", "darkRed"],
  1004: ["meditation", "water", "night"],
  1005: ["magnifying-glass", "gold", "water"],
  1006: ["sing", "paleGold", "red"],
  1007: ["first-aid-kit", "freshPaper", "red"],
  1008: ["healing", "poison", "night"],
  1009: ["gears", "gold", "leather"],
  1010: ["contortionist", "bone", "leather"],
  1011: ["shamrock", "poison", "night"],
  1012: ["prayer", "paleGold", "leather"],
  1013: ["snowflake-1", "water", "night"],
  1014: ["flame", "fire", "darkRed"],
  1015: ["vortex", "crystal", "cloth"],
  2001: ["battle-axe", "moon", "darkRed"],
  2002: ["human-ear", "bone", "darkRed"],
  2003: ["wood-club", "bone", "leather"],
  2004: ["card-joker", "bone", "darkRed"],
  2005: ["marionette", "bone", "leather"],
  2008: ["sunken-eye", "poison", "darkIron"],
  call: ["ringing-bell", "paleGold", "leather"],
  trans: ["marionette", "bone", "leather"],
  traction: ["harpoon-chain", "moon", "iron"],
};

const goods: Record<string, Thing> = {
  goods_51: ["scroll-quill", "paper", "leather", GLOW_COLOURS.gold],
  obtain_exp: ["stars-stack", "paleGold", "leather", GLOW_COLOURS.gold],
};

const chests: Record<string, readonly [MaterialName, MaterialName]> = {
  goods_901001: ["leather", "iron"],
  goods_901002: ["night", "moon"],
  goods_901003: ["violet", "gold"],
};

function thing(brush: Brush, [symbol, material, ground, glow, turn]: Thing): void {
  const { width, height } = brush;
  const size = Math.min(width, height);
  if (glow) brush.glow(width / 2, height / 2, size * 0.5, glow, 0.55);
  brush.filledSymbol(symbol, material, ground, width / 2, height / 2, size * 0.8, { outline: [DARK, size * 0.018], shadow: size * 0.02, turn });
}

/** Skills are round buttons like the others of the match: dark blue for hiders, red for hunters. */
function skill(brush: Brush, [symbol, material, ground]: Thing, name: string): void {
  // The layout shows the hiders' common skill a little higher than wide, which this offset compensates.
  const y = brush.height === 128 ? 64 : 65;
  if (/^(2|\D)/.test(name)) ring(brush, 64, y, 63, "red", "darkRed");
  else ring(brush, 64, y, 63, "iron", "night");
  brush.filledSymbol(symbol, material, ground, 64, y, 80, { outline: [DARK, 2.4], shadow: 2.5 });
}

/** A badge: an iron shield with a symbol and, if it has one, a name. */
const badge =
  (symbol: string, material: MaterialName, word = "", metal: MaterialName = "iron") =>
  (brush: Brush): void => {
    const { width: w, height: h } = brush;
    const foot = word ? h * 0.74 : h * 0.97;
    const shield = (inset: number) => (context: Brush["context"]) => {
      const [left, right, top, bottom] = [w / 2 - foot * 0.46 + inset, w / 2 + foot * 0.46 - inset, h * 0.03 + inset, foot - inset * 1.3];
      context.beginPath();
      context.moveTo(left, top + foot * 0.06);
      context.quadraticCurveTo(w / 2, top - foot * 0.06, right, top + foot * 0.06);
      context.bezierCurveTo(right, bottom * 0.68, w / 2 + foot * 0.2, bottom * 0.9, w / 2, bottom);
      context.bezierCurveTo(w / 2 - foot * 0.2, bottom * 0.9, left, bottom * 0.68, left, top + foot * 0.06);
      context.fill();
    };
    brush.fill(metal, shield(0), { outline: [DARK, 1.4], shadow: 2 });
    brush.fill("night", shield(foot * 0.055));
    brush.symbol(symbol, material, w / 2, foot * 0.47, foot * 0.6, { outline: [DARK, 1.4] });
    if (word) brush.text(word, "paleGold", { y: h * 0.85, size: h * 0.27, outline: [DARK, 1.8] });
  };

/** Buttons of the lobby, with captions. */
const lobby: Record<string, readonly [string, ...Thing]> = {
  "commercializeiii/home_treasure.png": ["炼金屋", "bubbling-flask", "poison", "night", GLOW_COLOURS.green],
  "commercializeiii/home_trtujian.png": ["房客名册", "evil-book", "leather", "gold", GLOW_COLOURS.gold],
  "commercializeiii/home_career_tasks.png": ["任务", "tied-scroll", "paper", "redWax", GLOW_COLOURS.gold],
  "commercializeiii/home_backpack.png": ["背包", "knapsack", "leather", "gold", GLOW_COLOURS.gold],
  "commercializeiii/home_sign_in.png": ["签到", "calendar", "paper", "redWax"],
  "commercializeiii/home_draw.png": ["占卜", "crystal-ball", "crystal", "gold", GLOW_COLOURS.violet],
  "commercializeiii/home_more_game.png": ["更多游戏", "rolling-dices", "bone", "ink"],
  "commercializeiii/home_contact_customer_service.png": ["客服", "ringing-bell", "gold", "leather"],
  "commercializeiii/home_official_accounts.png": ["关注", "raven", "moon", "darkIron", GLOW_COLOURS.pale],
  "commercializeiii/home_collect_award.png": ["收藏有礼", "star-medal", "gold", "redWax"],
  "commercializeiii/home_redeem_gift_package.png": ["兑换礼包", "present", "violetWax", "gold"],
  "commercializeIV/home_add_desktop.png": ["加到桌面", "wooden-door", "wood", "gold"],
};

function lobbyThing(brush: Brush, [name, ...[symbol, material, ground, glow]]: readonly [string, ...Thing]): void {
  const { width: w, height: h } = brush;
  const letter = Math.min(h * 0.27, (w * 0.98) / name.length, 25);
  const room = h - letter * 0.9;
  if (glow) brush.glow(w / 2, room * 0.52, room * 0.55, glow, 0.5);
  brush.filledSymbol(symbol, material, ground, w / 2, room * 0.5, room * 0.94, { outline: [DARK, 1.8], shadow: 3 });
  brush.text(name, "freshPaper", { y: h - letter * 0.58, size: letter, width: w - 4, outline: [DARK, 2.8] });
}

const ways: Record<string, readonly [string, string]> = {
  warehouse_richangrenwu: ["tied-scroll", "日常任务"],
  way_sign: ["calendar", "七日签到"],
  way_task: ["tied-scroll", "日常任务"],
  way_hide: ["lantern-flame", "躲藏者"],
  way_hunt: ["claw-slashes", "追捕者"],
  way_divination: ["crystal-ball", "占卜屋"],
  way_catalogue: ["evil-book", "房客名册"],
  way_medicine: ["bubbling-flask", "炼金屋"],
};

const byName = <T>(folder: string, list: Record<string, T>, draw: (brush: Brush, value: T, name: string) => void): Drawings =>
  Object.fromEntries(Object.entries(list).map(([name, value]) => [`${folder}${name}.png`, (brush: Brush) => draw(brush, value, name)]));

/** Badges for achievements in a match. */
const badges: Record<string, readonly [string, MaterialName]> = {
  liansheng: ["laurels", "gold"],
  shousheng: ["trophy", "gold"],
  xinshou: ["key", "moon"],
  mvp: ["queen-crown", "gold"],
  shengcun: ["heart-beats", "red"],
  jiemi: ["crystal-growth", "crystal"],
  jiuyuan: ["shaking-hands", "bone"],
  qianzhi: ["wrecking-ball", "moon"],
  zhuzai: ["sunken-eye", "fire"],
  zhuanhua: ["marionette", "bone"],
  jidao: ["crawler", "fire"],
  yazhi: ["fist", "fire"],
};

/** A candlestick with some flames. More flames mean a more precious metal. */
const candlestick =
  (candles: number, metal: MaterialName) =>
  (brush: Brush): void => {
    brush.glow(64, 40, 60, GLOW_COLOURS.gold, 0.35 + candles * 0.08);
    const line = { outline: [DARK, 1.8] as const };
    if (candles > 1) {
      const half = (candles - 1) * 11.5;
      brush.fill(
        metal,
        (context) => {
          context.lineWidth = 6;
          context.strokeStyle = "white";
          context.lineCap = "round";
          for (let reach = half; reach > 0; reach -= 23) {
            context.beginPath();
            context.moveTo(64 - reach, 66);
            context.bezierCurveTo(64 - reach, 96, 64 + reach, 96, 64 + reach, 66);
            context.stroke();
          }
        },
        line,
      );
      brush.fill(metal, polygon(60, 62, 68, 62, 67, 106, 90, 116, 90, 121, 38, 121, 38, 116, 61, 106), { ...line, shadow: 3 });
    } else brush.fill(metal, polygon(36, 92, 92, 92, 82, 112, 46, 112), { ...line, shadow: 3 });
    for (let i = 0; i < candles; i += 1) {
      const x = 64 + (i - (candles - 1) / 2) * 23;
      const [top, foot] = candles > 1 ? [42, 66] : [44, 94];
      const wide = candles > 1 ? 5 : 11;
      brush.fill("bone", box(x - wide, top, wide * 2, foot - top, 2), line);
      brush.fill(metal, box(x - wide - 2.5, foot - 3, wide * 2 + 5, 5, 2), { outline: [DARK, 1.2] });
      flame(brush, x, top - (candles > 1 ? 10 : 14), candles > 1 ? 8 : 13);
    }
  };

const STICK_MATERIALS: readonly MaterialName[] = ["wood", "iron", "moon", "gold", "crystal"];

export const things: Drawings = {
  ...byName("gameiii/prop_", props, thing),
  ...byName("gameiii/skill_", skills, skill),
  ...byName("commercializeiii/", goods, thing),
  ...byName("commercializeiii/", chests, (brush, [wood, metal]) => chest(brush, wood, metal)),
  ...Object.fromEntries(Object.entries(lobby).map(([path, value]) => [path, (brush: Brush) => lobbyThing(brush, value)])),
  ...byName("commercializeIV/", ways, (brush, [symbol, word]) => {
    brush.fill("darkIron", box(1.5, 1.5, 111, 26, 4), { outline: [DARK, 1] });
    brush.symbol(symbol, "gold", 16, 14.5, 22, { outline: [DARK, 1] });
    brush.text(word, "bone", { x: 69, size: 19, width: 80 });
  }),
  ...Object.fromEntries(
    Object.entries(badges).map(([name, [symbol, material]]) => [`commercializeIV/${name}_1.png`, badge(symbol, material, "", "gold")]),
  ),
  ...Object.fromEntries(STICK_MATERIALS.map((metal, i) => [`commercializeIV/mastery_${i + 1}.png`, candlestick(i + 1, metal)])),
  "commercializeiii/goods_1.png": family["commercializeiii/home_money_1_1.png"],
  "commercializeiii/goods_2.png": family["commercializeiii/home_money_2_1.png"],
  "commercializeiii/goods_50.png": (brush) => pass(brush, 64, 64, 112),
  "commercializeiii/boss_pass_check.png": (brush) => pass(brush, 64, 64, 112),
  "commercializeiii/boss_pass_check_2.png": (brush) => pass(brush, 81, 54, 136, -8),
  "commercializeiii/chihou_1.png": badge("lantern-flame", "gold", "斥候"),
  "commercializeiii/qianzhi_1.png": badge("wrecking-ball", "moon", "牵制"),
  "commercializeiii/jiuzhi_1.png": badge("shaking-hands", "bone", "救治"),
  "commercializeiii/fuzhu_1.png": badge("skeleton-key", "gold", "辅助"),
  "commercializeiii/kangya_1.png": badge("cross-shield", "water", "抗压"),
  "commercializeIV/role_i_job_1.png": badge("run", "moon"),
};
