/*
 * Turns tables of texts into pictures of buttons, titles, tabs and labels. A table maps a path to
 * its text, in some cases with a material, and a drawing function gives the whole table one style.
 * `mapValues` and `inPairs` join the two into functions that wait for a brush, and `captions`
 * merges the results with a few pictures that have their own code. Nothing is drawn while the
 * module loads. Sizes mostly follow the brush's width and height, but several styles use fixed
 * pixel positions and so suit only pictures of about their present size.
 */
import { Brush } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { flame } from "../kit/flame.ts";
import type { MaterialName } from "../kit/materials.ts";
import { box, caption, DARK, disc, film, OUTLINE, plate, polygon, rivet } from "../kit/parts.ts";

/** Plates with a caption: material and text. "▶" adds a film strip, "✓" a tick. */
const buttons: Record<string, readonly [MaterialName, string]> = {
  "commercializeIV/popup_button.png": ["gold", "确 定"],
  "commercializeIV/tip_button_enter.png": ["violet", "直接进入"],
  "commercializeIV/tip_button_props.png": ["gold", "选择道具"],
  "commercializeIV/official_accounts_button.png": ["gold", "去关注"],
  "commercializeIV/task_button_1.png": ["ash", "未达成"],
  "commercializeIV/task_button_2.png": ["gold", "领 取"],
  "commercializeIV/task_button_3.png": ["violet", "前 往"],
  "commercializeIV/task_button_5.png": ["ash", "已领取"],
  "commercializeIV/role_i_button_1.png": ["gold", "合 成"],
  "commercializeIV/role_i_button_2.png": ["violet", "获取途径"],
  "commercializeiii/money_button.png": ["gold", "领 取"],
  "loading/logo_button.png": ["gold", "进入古堡"],
  "loading/logo_button_first.png": ["gold", "第一次来访"],
  "gameiii/dream_button.png": ["gold", "开 始"],
  "commercializeIV/obtain_button_3.png": ["gold", "确 定"],
  "commercializeIV/obtain_button_2.png": ["violet", "▶金币双倍"],
  "commercializeIV/video_try_button.png": ["gold", "▶视频试用"],
  "commercializeIV/use_card_button.png": ["gold", "使 用"],
  "game/skip_1.png": ["violet", "跳 过"],
  "commercializeiii/settlement_determine.png": ["gold", "继 续"],
  "commercializeiii/settlement_share.png": ["violet", "分 享"],
  "commercializeiii/cg_return.png": ["gold", "继 续"],
  "commercializeIV/warehouse_use.png": ["gold", "使 用"],
  "commercializeIV/warehouse_sell.png": ["violet", "出 售"],
  "commercializeiii/change_head_button_1.png": ["gold", "使 用"],
  "commercializeiii/change_head_button_2.png": ["ash", "使用中"],
  "commercializeIV/divine_home_button.png": ["gold", "开始占卜"],
  "commercializeIV/demon_drive_away.png": ["gold", "赶走恶魔"],
  "commercializeIV/demon_stop_1.png": ["gold", "▶赶走恶魔"],
  "commercializeIV/shop_panacea_2.png": ["poison", "抽一次"],
  "commercializeIV/shop_box_2.png": ["gold", "抽一次"],
  "commercializeIV/shop_artifact_2.png": ["violetWax", "抽一次"],
};

/**
 * The plate goes first because the text lies on it. A leading sign is cut off and drawn
 * separately, to the left of a caption that moves right to make room; other captions leave
 * position and size to `caption`.
 */
function button(brush: Brush, material: MaterialName, words: string): void {
  const { width, height } = brush;
  plate(brush, material);
  const sign = words[0];
  if (sign === "▶" || sign === "✓") {
    const text = words.slice(1);
    const size = height * 0.4;
    const shift = size * 0.72;
    // Estimates the text's width as one font size per character, which suits Chinese. On a plate
    // of 300 by 100 with four characters, `size` is 40 and `shift` 28.8, so the sign goes to x
    // 54.16 and the caption to 178.8.
    const left = width / 2 - (text.length * size) / 2 - shift * 0.55;
    if (sign === "▶") film(brush, left, height / 2 - 1, size * 1.25);
    else brush.text("✓", "moon", { x: left, size, y: height / 2 - 1 });
    caption(brush, text, material, width / 2 + shift, size);
  } else caption(brush, words, material);
}

/** Titles of dialogs, on an iron plate over the panel's upper edge. */
const heads: Record<string, string> = {
  "commercializeIV/age_tip_head.png": "适龄提示",
  "commercializeIV/announcement_head.png": "公 告",
  "commercializeIV/tips_head.png": "提 示",
  "commercializeIV/collect_head_1.png": "收藏有礼",
  "commercializeIV/desktop_head_1.png": "桌面有礼",
  "commercializeIV/hide_oneself_head_1.png": "躲藏成功",
  "commercializeIV/grail_head_1.png": "水晶点亮",
  "commercializeIV/transform_head_1.png": "转化完成",
  "commercializeIV/hit_head_1.png": "命中目标",
  "commercializeIV/down_head_1.png": "击倒目标",
  "commercializeIV/sell_head.png": "出 售",
  "commercializeIV/change_head_head.png": "更换头像",
  "commercializeIV/nickname_head.png": "修改昵称",
  "commercializeiii/achieve_tasks_head.png": "等级之路",
};

/**
 * Two nested hexagons: the dark one is inset by 16 pixels at the points and 6 above and below,
 * which leaves an iron border. The plate runs from y 5 to `height - 7`, so its centre, and that of
 * the title, is one pixel above the picture's.
 */
function head(brush: Brush, title: string): void {
  const { width, height } = brush;
  const middle = height / 2;
  brush.fill("iron", polygon(4, middle, 26, 5, width - 26, 5, width - 4, middle, width - 26, height - 7, 26, height - 7), OUTLINE);
  brush.fill("darkIron", polygon(20, middle, 35, 11, width - 35, 11, width - 20, middle, width - 35, height - 13, 35, height - 13));
  // At x 15 the rivet lies in the iron between the outer point at 4 and the inner one at 20.
  for (const x of [15, width - 15]) rivet(brush, x, middle, 3, "gold");
  brush.text(title, "paleGold", { title: true, size: 37, y: middle - 1, width: width - 90, outline: [DARK, 1.6] });
}

/** Titles in worn gold before rays of candlelight. */
const titles: Record<string, string> = {
  "commercializeiii/obtain_head.png": "获得奖励",
  "commercializeIV/obtain_role_head.png": "新的房客",
  "commercializeiii/settlement_head.png": "今夜的结局",
  "gameiii/js2_head.png": "本局收获",
};

function title(brush: Brush, words: string): void {
  const { width, height, context } = brush;
  context.save();
  context.translate(width / 2, height / 2);
  // Keeps the rays inside the picture.
  context.scale(1, height / width);
  // The rays are 0.3, 0.39 and 0.48 of the width long in turn. The longest stays below half the
  // width, and the vertical scale turns that into 0.48 of the height. Each is 0.1 radians wide,
  // about a third of the step between two rays, and its gradient reaches zero at the tip, so no
  // hard end shows.
  for (let i = 0; i < 22; i += 1) {
    const angle = (i / 22) * Math.PI * 2;
    const reach = width * (0.3 + (i % 3) * 0.09);
    const shade = context.createRadialGradient(0, 0, 10, 0, 0, reach);
    shade.addColorStop(0, "rgba(255, 205, 110, 0.34)");
    shade.addColorStop(1, "rgba(255, 190, 90, 0)");
    context.fillStyle = shade;
    context.beginPath();
    context.moveTo(0, 0);
    context.lineTo(Math.cos(angle - 0.05) * reach, Math.sin(angle - 0.05) * reach);
    context.lineTo(Math.cos(angle + 0.05) * reach, Math.sin(angle + 0.05) * reach);
    context.fill();
  }
  // Ends the shift and the squeeze before the text is drawn, which would otherwise be flattened
  // and displaced.
  context.restore();
  brush.glow(width / 2, height / 2, width * 0.4, "#e09a3a", 0.28, 0.3);
  brush.text(words, "gold", { title: true, size: height * 0.7, width: width * 0.76, outline: ["#1a0c04", 2.4], shadow: 3 });
  for (const side of [-1, 1]) {
    // The ornaments stand 0.44 of the width from the middle. The text may take 0.76 of the width,
    // or 0.38 to each side, so they stay clear of it.
    const x = width / 2 + side * width * 0.44;
    brush.fill("gold", polygon(x - 5, height / 2, x, height / 2 - 8, x + 5, height / 2, x, height / 2 + 8), { outline: ["#1a0c04", 1.2] });
  }
}

/** Results of a match, in hasty handwriting. */
const outcomes: Record<string, readonly [MaterialName, string]> = {
  "commercializeiii/settlement_won.png": ["gold", "胜利"],
  "commercializeiii/settlement_lost.png": ["red", "失败"],
};

/**
 * The glow follows the material: amber for gold, red for anything else. It is drawn first so that
 * it lies behind the words.
 */
function outcome(brush: Brush, material: MaterialName, words: string): void {
  const { width, height } = brush;
  brush.glow(width / 2, height / 2, width * 0.5, material === "gold" ? "#ffb040" : "#ff2a1a", 0.5, 0.6);
  brush.text(words, material, { title: true, size: height * 0.78, width: width * 0.9, outline: ["#140806", 3.4], shadow: 4 });
}

/** Text without a plate: material, text, and whether it has a dark outline. */
const words: Record<string, readonly [MaterialName, string]> = {
  "commercializeiii/select_role_skill.png": ["moon", "技能"],
  "commercializeiii/select_role_cooling.png": ["moon", "冷却"],
  "commercializeiii/confirm_order_head.png": ["ink", "试用一下"],
  "commercializeiii/role_age.png": ["moon", "年龄"],
  "commercializeiii/role_height.png": ["moon", "身高"],
  "commercializeiii/role_weight.png": ["moon", "体重"],
  "commercializeiii/role_birthday.png": ["moon", "生日"],
  "commercializeiii/role_constellation.png": ["moon", "星座"],
  "commercializeiii/role_blood.png": ["moon", "血型"],
  "commercializeIV/role_i_age.png": ["bone", "年龄"],
  "commercializeIV/role_i_height.png": ["bone", "身高"],
  "commercializeIV/role_i_birthday.png": ["bone", "生日"],
  "commercializeIV/role_i_blood.png": ["bone", "血型"],
  "commercializeIV/role_i_weight.png": ["bone", "体重"],
  "commercializeIV/role_i_constellation.png": ["bone", "星座"],
  "commercializeIV/role_i_attribute.png": ["bone", "种族"],
  "commercializeIV/role_i_catcher_1.png": ["bone", "性别"],
  "commercializeIV/role_i_catcher_2.png": ["bone", "故乡"],
  "commercializeIV/role_i_catcher_3.png": ["bone", "主场"],
  "commercializeIV/role_i_catcher_4.png": ["bone", "喜好"],
  "commercializeIV/role_i_catcher_5.png": ["bone", "称号"],
  "commercializeiii/settlement_role.png": ["moon", "角色"],
  "commercializeiii/settlement_name.png": ["moon", "昵称"],
  "commercializeiii/settlement_score.png": ["moon", "得分"],
  "commercializeiii/settlement_achieve.png": ["moon", "成就"],
  "commercializeiii/money_cumulative.png": ["paleGold", "累计"],
  "commercializeiii/zb_hdjl_.png": ["paleGold", "已经赢得"],
  "commercializeIV/divine_home_title.png": ["paleGold", "翻到恶魔，赢来的全归它：见好就收！"],
  "commercializeIV/shop_panacea_1.png": ["gold", "灵药"],
  "commercializeIV/shop_box_1.png": ["gold", "圣物"],
  "commercializeIV/shop_artifact_1.png": ["gold", "神器"],
  "game/game_start.png": ["gold", "开 始"],
  "game/impact_perfect_1.png": ["gold", "完美"],
  "game/impact_perfect_2.png": ["gold", "完美 ×2"],
  "game/impact_perfect_3.png": ["gold", "完美连击"],
  "game/impact_miss_1.png": ["red", "失误"],
  "game/impact_miss_2.png": ["red", "失误 ×2"],
  "game/impact_miss_3.png": ["red", "失误 ×3"],
  "commercializeIV/demon_wenan1.png": ["fire", "你翻到了恶魔！"],
};

function plainWords(brush: Brush, material: MaterialName, text: string): void {
  // Leaves at least 6 pixels of height for the outline. That limit applies below a height of about
  // 33: at 24 the size is 18 instead of 19.7, while at 50 the factor gives 41.
  const size = Math.min(brush.height * 0.82, brush.height - 6);
  const line = Math.max(1, brush.height * 0.035);
  // For "ink" the spread adds no key, so that text gets no outline.
  brush.text(text, material, { size, width: brush.width - 4, ...(material !== "ink" && { outline: ["#0a0810", line] }) });
}

/** Instructions over the view of the match, legible before bright walls, too. */
const callouts: Record<string, string> = {
  "commercializeiii/impact_wenan.png": "指针进入亮区时点击",
  "game/guide_caption_1.png": "滑动屏幕，看看四周",
  "game/guide_caption_2.png": "推动摇杆，走一走",
  "game/guide_caption_3.png": "点一下，放轻脚步",
  "game/guide_caption_6.png": "点一下，启动水晶机关",
};

function callout(brush: Brush, text: string): void {
  brush.text(text, "paleGold", { size: brush.height - 6, width: brush.width - 6, outline: ["#0a0810", 2.2], shadow: 2 });
}

/** Captions of tabs in a panel, bright when selected. */
const tabWords: Record<string, string> = {
  "commercializeIV/warehouse_all": "全部",
  "commercializeIV/warehouse_card": "道具",
  "commercializeIV/warehouse_prop": "碎片",
  "commercializeIV/role_i_attribute": "属性",
  "commercializeIV/role_i_story_tab": "故事",
};

function tabWord(brush: Brush, text: string, chosen: boolean): void {
  // `as const` keeps the outline a pair of colour and width; without it the type would widen to an
  // array of strings or numbers.
  const look = { size: brush.height * 0.9, outline: ["#0a0810", 1] } as const;
  if (chosen) brush.text(text, "paleGold", look);
  else brush.text(text, "moon", { ...look, opacity: 0.6 });
}

/** Headings of a character's page: a small candle, then the text. */
const candleHeads: Record<string, string> = {
  "commercializeIV/role_i_positioning_2.png": "定位",
  "commercializeIV/role_i_talent_2.png": "天赋",
  "commercializeIV/role_i_access_2.png": "获取途径",
  "commercializeIV/role_i_profile_2.png": "档案",
  "commercializeIV/role_i_story_2.png": "故事",
  "commercializeiii/select_head_floor_3.png": "档案",
  "commercializeiii/select_head_floor_4.png": "故事",
};

/**
 * Laid out from the left edge in fixed pixels: the candle spans x 8 to 14, and the flame and glow
 * share its centre at 11. The text starts at 25 and keeps 5 pixels free at the right, so only its
 * room depends on the picture's width.
 */
function candleHead(brush: Brush, text: string): void {
  brush.glow(11, 9, 14, "#ffb347", 0.7);
  brush.fill("bone", box(8, 13, 6, 13, 1.5), { outline: [DARK, 1] });
  flame(brush, 11, 8, 5);
  brush.text(text, "paleGold", { x: 25, align: "left", size: 22, width: brush.width - 30, outline: [DARK, 1.2] });
}

/** Tabs of whole screens, bright when selected. */
const tabs: Record<string, string> = {
  "commercializeIV/task_tab_daily": "每日任务",
  "commercializeIV/task_tab_bounty": "悬赏任务",
  "commercializeIV/task_tab_achieve": "成就",
  "commercializeIV/role_i_tab_hide_oneself": "躲藏者",
  "commercializeIV/role_i_tab_hunt": "追捕者",
};

function tab(brush: Brush, text: string, chosen: boolean): void {
  const { width, height } = brush;
  // The right edge is cut in by 9 pixels at half height, like the end of a ribbon. The text moves
  // 3 pixels left to balance this, equally in both states, so it doesn't jump when the tab is
  // selected.
  const notch = width - 12;
  brush.fill(chosen ? "gold" : "darkIron", polygon(3, 4, width - 3, 4, notch, height / 2, width - 3, height - 6, 3, height - 6), OUTLINE);
  if (chosen) brush.text(text, "ink", { size: 28, width: width - 38, x: width / 2 - 3 });
  else brush.text(text, "moon", { size: 28, width: width - 38, x: width / 2 - 3, opacity: 0.6 });
}

/** "Back" buttons: iron signs that hang from the left edge of the screen. */
const backs: Record<string, string> = {
  "gameiii/dream_close.png": "",
  "commercializeIV/divine_home_close.png": "",
  "commercializeIV/task_head.png": "任务",
  "commercializeIV/warehouse_head.png": "背包",
};

function back(brush: Brush, text: string): void {
  const { width, height } = brush;
  const middle = height / 2;
  brush.fill("iron", polygon(3, 7, width - 26, 7, width - 5, middle, width - 26, height - 9, 3, height - 9), OUTLINE);
  rivet(brush, width - 22, middle - 1, 3.2, "gold");
  // With text, the arrow spans x 18 to 58 and the text has 90 pixels around x 122, from 77 to 167,
  // so the sign must be wider than that. Without text, the arrow moves near the middle, a little
  // left because the plate's right end is pointed.
  const x = text ? 40 : width / 2 - 14;
  brush.fill(
    "paleGold",
    polygon(x - 22, middle - 1, x, middle - 18, x, middle - 7, x + 18, middle - 7, x + 18, middle + 5, x, middle + 5, x, middle + 16),
    {
      outline: [DARK, 1.4],
    },
  );
  if (text) brush.text(text, "paleGold", { title: true, x: 122, y: middle - 1, size: 38, width: 90, outline: [DARK, 1.4] });
}

/** Two pictures for each text: unselected and selected. */
const inPairs = (list: Record<string, string>, draw: (brush: Brush, text: string, chosen: boolean) => void): Drawings =>
  Object.fromEntries(
    Object.entries(list).flatMap(([path, text]) => [
      [`${path}_1.png`, (brush: Brush) => draw(brush, text, true)],
      [`${path}_2.png`, (brush: Brush) => draw(brush, text, false)],
    ]),
  );

/**
 * Keeps the paths and binds each value to its drawing function. Styles that need a material and a
 * text unpack the pair in the callback; those with a single text are passed as they are.
 */
const mapValues = <T>(list: Record<string, T>, draw: (brush: Brush, value: T) => void): Drawings =>
  Object.fromEntries(Object.entries(list).map(([path, value]) => [path, (brush: Brush) => draw(brush, value)]));

/**
 * Paths must differ between the tables, since a later spread replaces an earlier one. `inPairs`
 * appends `_1.png` for the selected state and `_2.png` for the other, so "role_i_attribute" in
 * `tabWords` does not collide with "role_i_attribute.png" in `words`.
 */
export const captions: Drawings = {
  ...mapValues(buttons, (brush, [material, text]) => button(brush, material, text)),
  ...mapValues(heads, head),
  ...mapValues(titles, title),
  ...mapValues(outcomes, (brush, [material, text]) => outcome(brush, material, text)),
  ...mapValues(words, (brush, [material, text]) => plainWords(brush, material, text)),
  ...mapValues(callouts, callout),
  ...mapValues(candleHeads, candleHead),
  ...mapValues(backs, back),
  ...inPairs(tabs, tab),
  ...inPairs(tabWords, tabWord),
  ...Object.fromEntries(
    [1, 2, 3, 4, 5].map((number) => [
      `game/${number}.png`,
      (brush: Brush) => brush.text(String(number), "gold", { size: 170, outline: ["#1a0c04", 3], shadow: 4 }),
    ]),
  ),
  "commercializeIV/role_i_owned.png": (brush) => {
    const { width, height, context } = brush;
    context.fillStyle = "rgba(232, 200, 119, 0.7)";
    // A line of 40 pixels on each side, 4 from the edge. With the 104 for the text, this needs a
    // width of at least 192.
    for (const x of [4, width - 44]) context.fillRect(x, height / 2, 40, 1.5);
    brush.text("已拥有", "paleGold", { size: 30, width: 104, outline: [DARK, 1.2] });
  },
  "commercializeIV/warehouse_huoqutujing.png": (brush) => {
    const { width, context } = brush;
    context.fillStyle = "rgba(49, 44, 33, 0.7)";
    for (const x of [4, width - 64]) context.fillRect(x, 14, 60, 1.5);
    brush.text("获取途径", "ink", { y: 14, size: 24, width: 104 });
  },
  "commercializeiii/select_role_title.png": (brush) => {
    const { width, height, context } = brush;
    // The text is written level on a canvas with width and height swapped, then turned a quarter
    // clockwise. The turn maps (x, y) to (width - y, x), so the line reads downwards and fills the
    // picture exactly; without the shift by `width` it would land left of the visible area.
    const turned = new Brush(height, width);
    turned.text("今晚，你是谁？", "gold", { title: true, size: 46, outline: ["#1a0c04", 1.8], shadow: 2 });
    context.save();
    context.translate(width, 0);
    context.rotate(Math.PI / 2);
    context.drawImage(turned.canvas, 0, 0, height, width);
    context.restore();
  },
  "commercializeIV/sign_in_tomorrow_collar.png": (brush) => {
    // A ribbon notched by 7 pixels at both ends. Between the notches, from x 9 to 103, there are
    // 94 pixels, enough for the text's 84.
    brush.fill("violetWax", polygon(2, 3, 110, 3, 103, 15, 110, 28, 2, 28, 9, 15), { outline: ["#1c0a33", 1.2], shadow: 1.5 });
    brush.text("明日可领", "freshPaper", { size: 19, width: 84, y: 15 });
  },
  "game/pick_in_use.png": (brush) => {
    const { width, height } = brush;
    brush.fill("darkIron", box(2, 2, width - 4, height - 4, 5), { outline: [DARK, 1.4] });
    brush.text("已带上", "paleGold", { size: 21, width: width - 10 });
  },
  "commercializeIV/role_i_fragment.png": (brush) => {
    brush.fill("moon", polygon(5, 9, 18, 2, 29, 13, 21, 30, 9, 24), { outline: [DARK, 1.4] });
    // Lies wholly inside the pale shard, which stays visible around it as a rim.
    brush.fill("violet", polygon(16, 7, 24, 13, 18, 25, 13, 15));
    brush.fill("moon", disc(17, 14, 2));
  },
};
