/*
 * Turns a table of sentences into pictures that hold nothing but one line of text, all in the same
 * title style.
 */
import type { Brush } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";

/** Texts over the pictures that tell how a night ended. */
const lines: Record<string, string> = {
  "0-1": "很久以前，这座城堡有一位主人。",
  "0-2": "他点亮蜡烛，等待客人。",
  "0-3": "客人从未离开。",
  "6-1": "最后一道封印碎了。",
  "6-2": "大门在晨光里缓缓打开。",
  "6-3": "他们奔跑，不敢回头。",
  "1-4": "身后的笑声越来越远……",
  "6-5": "天亮了。",
  "6-4": "只有那面镜子里，还留着一个影子。",
  "2-1": "钟声敲过十二下，",
  "2-2": "城堡重新合上了眼睛。",
  "2-3": "脚步声一个一个远去，",
  "2-4": "没有人回头找你。",
  "2-5": "今夜结束了。",
  "3-1": "灯灭了。",
  "3-2": "身后的脚步停了下来。",
  "3-3": "你没能走出大门。",
  "3-4": "那声尖叫，很久才散。",
  "3-5": "城堡又多了一个影子。",
  "5-1": "烛火一支一支地灭了。",
  "5-2": "长廊里只剩你的影子。",
  "5-3": "跑得慢的人，都留了下来，",
  "5-4": "成了城堡的新藏品。",
  "5-5": "今夜，属于你。",
  "7-1": "雾散了。",
  "7-2": "城堡只剩下一座空壳。",
  "7-3": "可钥匙还在你手里。",
  font_01: "你醒来时，大门已经锁上。",
  font_02: "有什么东西正在找你。",
  font_03: "躲起来，点亮水晶，逃出去。",
};

/**
 * The key becomes the file name, so "0-1" yields cg/0-1.png. The width limit is worked out when
 * the drawing runs, from that picture's own brush: a brush 600 wide gives the text 592.
 */
export const story: Drawings = Object.fromEntries(
  Object.entries(lines).map(([name, line]) => [
    `cg/${name}.png`,
    (brush: Brush) => brush.text(line, "freshPaper", { title: true, size: 46, width: brush.width - 8, outline: ["#0a0712", 2.4], shadow: 2 }),
  ]),
);
