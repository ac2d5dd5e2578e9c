import { fractalNoise } from "../../noise.ts";
import type { Brush } from "../kit/Brush.ts";
import type { Drawings } from "../kit/Drawings.ts";
import { mix, rgb } from "../kit/Rgb.ts";
import { fadingStrip } from "../kit/fadingStrip.ts";
import { frameShape } from "../kit/frameShape.ts";
import type { MaterialName } from "../kit/materials.ts";
import { all, box, DARK, disc, fadingLine, OUTLINE, polygon, ring, rivet, stroke, wax } from "../kit/parts.ts";
import { perPixel } from "../kit/perPixel.ts";
import { star } from "../kit/star.ts";
import { wardrobe } from "../kit/wardrobe.ts";

const THIN_OUTLINE = { outline: [DARK, 1.4] } as const;

/** A button of the match: an iron ring and a dark blue face with a pale symbol. */
const round =
  (symbol: string, material: MaterialName = "moon", metal: MaterialName = "iron", share = 0.64) =>
  (brush: Brush): void => {
    const [x, y, radius] = [brush.width / 2, Math.min(brush.width, brush.height) / 2, Math.min(brush.width, brush.height) / 2 - 1];
    ring(brush, x, y, radius, metal, metal === "red" ? "darkRed" : "night");
    brush.symbol(symbol, material, x, y, radius * 2 * share, { outline: [DARK, 2], shadow: 2 });
  };

/** A hider who holds its breath between the doors. */
function hideInside(brush: Brush): void {
  ring(brush, 64, 64, 63, "iron", "night");
  wardrobe(brush);
  brush.glow(64, 58, 26, "#ffd87a", 0.35);
  brush.fill("freshPaper", all(disc(54, 57, 8.5), disc(74, 57, 8.5)));
  brush.fill("ink", all(disc(56, 58.5, 4), disc(76, 58.5, 4)));
}

/** A hider who runs out of the wardrobe. */
function leaveWardrobe(brush: Brush): void {
  ring(brush, 64, 64, 63, "iron", "night");
  wardrobe(brush);
  brush.symbol("run", "freshPaper", 64, 68, 88, { outline: [DARK, 3], shadow: 3 });
}

const stick =
  (material: MaterialName) =>
  (brush: Brush): void => {
    brush.fill(material, disc(54, 54, 46), { shadow: 4, opacity: 0.9 });
    brush.fill(material, disc(54, 54, 34), { opacity: 0.9 });
    for (let i = 0; i < 5; i += 1) {
      const angle = i * 2.4;
      brush.context.fillStyle = "rgba(20, 16, 40, 0.16)";
      brush.context.beginPath();
      brush.context.arc(54 + Math.cos(angle) * (8 + i * 4), 54 + Math.sin(angle) * (8 + i * 4), 3 + (i % 3) * 2, 0, Math.PI * 2);
      brush.context.fill();
    }
  };

const stickFloor =
  (colour: string, material: MaterialName) =>
  (brush: Brush): void => {
    const { context } = brush;
    context.fillStyle = `${colour}38`;
    context.beginPath();
    context.arc(114, 114, 106, 0, Math.PI * 2);
    context.fill();
    brush.fill(material, disc(114, 114, 109, 104), { opacity: 0.7 });
    for (let i = 0; i < 4; i += 1) {
      context.save();
      context.translate(114, 114);
      context.rotate((i * Math.PI) / 2);
      context.fillStyle = "rgba(235, 232, 255, 0.6)";
      context.beginPath();
      context.moveTo(0, -98);
      context.lineTo(9, -86);
      context.lineTo(-9, -86);
      context.fill();
      context.restore();
    }
  };

const healthRing =
  (material: MaterialName, x: number, y: number, radius: number, width = 9) =>
  (brush: Brush): void =>
    brush.fill(material, disc(x, y, radius, radius - width), { outline: [DARK, 0.7] });

/** A glowing symbol on a dark patch, visible before any wall. */
const noticed =
  (symbol: string) =>
  (brush: Brush): void => {
    const shade = brush.context.createRadialGradient(44, 44, 20, 44, 44, 44);
    shade.addColorStop(0, "rgba(18, 4, 6, 0.85)");
    shade.addColorStop(0.75, "rgba(18, 4, 6, 0.7)");
    shade.addColorStop(1, "rgba(18, 4, 6, 0)");
    brush.context.fillStyle = shade;
    brush.context.fillRect(0, 0, 88, 88);
    brush.symbol(symbol, "fire", 44, 44, 64, { outline: [DARK, 2], shadow: 2 });
  };

/** Smoke at the edges of the screen. The corners stay clear for texts. */
const vignette =
  (colour: string, dark: string) =>
  (brush: Brush): void => {
    const [light, deep] = [rgb(colour), rgb(dark)];
    perPixel(brush, (u, v) => {
      const edge = Math.min(u, 1 - u, v, 1 - v) * 2;
      const curl = fractalNoise(u + fractalNoise(u, v, 4, 9) * 0.1, v, 6, 3, 5);
      const wisp = 1 - Math.abs(curl - 0.5) * 5;
      const corner = Math.max(0, 1 - Math.hypot(Math.min(u, 1 - u) * 3.2, Math.min(v, 1 - v) * 2.4));
      const dense = Math.max(0, Math.min(1, 1.15 - edge * (5.6 + curl * 4.4))) * (1 - 0.8 * corner ** 0.6);
      return [mix(deep, light, wisp * 0.75 + (1 - dense) * 0.3), dense ** 1.25];
    });
  };

/** A ring of the dial that is revealed piece by piece. It is centred on the dial, not on the picture. */
const dialRing =
  (material: MaterialName) =>
  (brush: Brush): void => {
    brush.fill(material, disc(197, 199, 190, 156), { outline: [DARK, 1] });
    for (let i = 0; i < 60; i += 1) {
      const angle = (i / 60) * Math.PI * 2;
      brush.context.fillStyle = "rgba(0, 0, 0, 0.22)";
      brush.context.save();
      brush.context.translate(197, 199);
      brush.context.rotate(angle);
      brush.context.fillRect(158, -0.8, i % 5 ? 11 : 29, 1.6);
      brush.context.restore();
    }
  };

const RUNES = [
  "rune-stone",
  "all-seeing-eye",
  "moon",
  "sun",
  "pentacle",
  "triquetra",
  "ankh",
  "gemini",
  "scorpio",
  "aquarius",
  "candle-flame",
  "key",
];

/** The zone in which a press counts: hot gold that lights up what is beside it. */
function brightZone(brush: Brush): void {
  const { context } = brush;
  const shade = context.createRadialGradient(197, 199, 140, 197, 199, 199);
  for (const [at, colour] of [
    [0, "rgba(255, 190, 60, 0)"],
    [0.27, "rgba(255, 190, 60, 0.55)"],
    [0.28, "#ffb02a"],
    [0.56, "#fff4c4"],
    [0.84, "#ffb02a"],
    [0.85, "rgba(255, 190, 60, 0.6)"],
    [1, "rgba(255, 190, 60, 0)"],
  ] as const)
    shade.addColorStop(at, colour);
  context.fillStyle = shade;
  context.fillRect(0, 0, 400, 400);
}

/** Crystal light in the groove round the dial. The game shows the part that corresponds to the machine's progress. */
function charge({ context }: Brush): void {
  for (const [width, colour] of [
    [14, "rgba(120, 230, 255, 0.35)"],
    [8, "#8fe6ff"],
    [3, "#ffffff"],
  ] as const) {
    context.lineWidth = width;
    context.strokeStyle = colour;
    context.beginPath();
    context.arc(220, 220, 211, 0, Math.PI * 2);
    context.stroke();
  }
}

/** The dial: iron and runes round an open hub, and a groove outside them. */
function dial(brush: Brush): void {
  brush.fill("ink", disc(220, 220, 217, 205), { outline: [DARK, 1.5] });
  brush.fill("darkIron", disc(220, 220, 200, 120), { outline: [DARK, 2] });
  brush.fill("iron", disc(220, 220, 204, 190), { outline: [DARK, 1.5] });
  brush.fill("gold", all(disc(220, 220, 156, 152), disc(220, 220, 122, 118)), THIN_OUTLINE);
  // Light of the crystal on the inner edge.
  brush.shadedDisc(118, [220, 220, 84], [220, 220, 118], { 0: "rgba(154, 108, 255, 0)", 1: "rgba(154, 108, 255, 0.4)" });
  RUNES.forEach((rune, i) => {
    const angle = (i / RUNES.length) * Math.PI * 2;
    brush.symbol(rune, "paleGold", 220 + Math.cos(angle) * 137, 220 + Math.sin(angle) * 137, 22, { opacity: 0.85 });
  });
  for (let i = 0; i < 12; i += 1) {
    const angle = ((i + 0.5) / 12) * Math.PI * 2;
    rivet(brush, 220 + Math.cos(angle) * 197, 220 + Math.sin(angle) * 197, 4, "gold");
  }
}

/** The button of a gait: a figure in a small ring, with a caption below. */
const gait =
  (symbol: string, word: string, lit: boolean) =>
  (brush: Brush): void => {
    ring(brush, 38.5, 38.5, 37, lit ? "gold" : "iron", lit ? "violet" : "night");
    brush.symbol(symbol, lit ? "paleGold" : "moon", 38.5, 34, 46, THIN_OUTLINE);
    brush.text(word, lit ? "paleGold" : "moon", { y: 71, size: 22, outline: [DARK, 2] });
  };

const marker = (brush: Brush): void => {
  brush.fill(
    "fire",
    (context) => {
      context.beginPath();
      context.arc(34, 33, 31, Math.PI * 0.83, Math.PI * 0.17);
      context.lineTo(34, 74);
      context.fill();
    },
    THIN_OUTLINE,
  );
  brush.fill("darkIron", disc(34, 33, 26));
};

/** Marks over a darkened portrait that show a hider's state. */
const became =
  (symbol: string, material: MaterialName) =>
  (brush: Brush): void =>
    brush.symbol(symbol, material, 31.5, 31.5, 50, { outline: [DARK, 2.4], shadow: 1.5 });

/** The symbol beside a message. */
const gem =
  (material: MaterialName) =>
  (brush: Brush): void => {
    brush.fill(material, polygon(20, 3, 36, 17, 30, 38, 20, 45, 10, 38, 4, 17), { outline: [DARK, 2], shadow: 1.5 });
    brush.fill("moon", polygon(20, 8, 12, 18, 17, 32), { opacity: 0.55 });
  };

export const match: Drawings = {
  "gameiii/game_attack.png": round("claw-slashes", "moon", "red", 0.7),
  "gameiii/game_call.png": (brush) => {
    ring(brush, 64, 66, 63, "red", "darkRed");
    brush.symbol("ringing-bell", "paleGold", 64, 66, 92, { outline: [DARK, 2.2], shadow: 2 });
  },
  "gameiii/game_hide_oneself.png": hideInside,
  "gameiii/game_hide_leave.png": leaveWardrobe,
  "gameiii/game_cracking.png": (brush) => {
    ring(brush, 64, 64, 63, "iron", "night");
    brush.symbol("cog", "gold", 38, 76, 54, THIN_OUTLINE);
    brush.symbol("cog", "gold", 91, 50, 44, THIN_OUTLINE);
    brush.glow(64, 60, 44, "#a87cff", 0.7);
    brush.fill("crystal", polygon(64, 20, 80, 40, 76, 92, 64, 106, 52, 92, 48, 40), { outline: [DARK, 2.2], shadow: 2 });
    brush.fill("moon", polygon(64, 28, 56, 44, 59, 82, 66, 50), { opacity: 0.8 });
  },
  "gameiii/game_pickup.png": (brush) => {
    ring(brush, 64, 64, 63, "iron", "night");
    brush.symbol("round-potion", "poison", 58, 92, 48, THIN_OUTLINE);
    brush.symbol("hand-of-god", "moon", 66, 46, 84, { outline: [DARK, 2], shadow: 2 });
  },
  "gameiii/game_treat.png": (brush) => {
    ring(brush, 64, 64, 63, "iron", "night");
    brush.symbol("shaking-hands", "moon", 64, 64, 92, { outline: [DARK, 2], shadow: 2, turn: -35 });
  },
  "gameiii/game_icon_traction.png": round("harpoon-chain", "moon", "red", 0.68),
  "gameiii/game_icon_transfer.png": (brush) => {
    ring(brush, 63.5, 68, 62, "red", "darkRed");
    brush.glow(63.5, 68, 50, "#8b5cff", 1);
    brush.symbol("pentagram-rose", "crystal", 63.5, 67, 96, { opacity: 0.75 });
    brush.symbol("crawler", "fire", 63.5, 67, 80, { outline: [DARK, 2.6], shadow: 2 });
  },
  "gameiii/game_gallop.png": (brush) => brush.symbol("running-shoe", "paleGold", 38.5, 42, 72, { outline: [DARK, 2.2], shadow: 2 }),
  "gameiii/select_role_prop.png": (brush) => ring(brush, 42.5, 42.5, 41, "gold", "night"),
  "gameiii/select_role_prop_plus.png": (brush) => brush.fill("gold", all(stroke(7, 20, 7, 20, 33), stroke(7, 7, 20, 33, 20)), OUTLINE),
  "gameiii/rocker_floor.png": stickFloor("#3a3e78", "moon"),
  "gameiii/rocker_floor_boss.png": stickFloor("#7a1420", "red"),
  "gameiii/rocker_stick.png": stick("moon"),
  "gameiii/rocker_stick_boss.png": stick("red"),
  "gameiii/game_look.png": noticed("bleeding-eye"),
  "gameiii/game_hear.png": noticed("human-ear"),
  "gameiii/game_gemstone_hearing_floor.png": marker,
  "gameiii/game_pocket.png": (brush) => {
    const dashes = Array.from({ length: 12 }, (_, i) => (i * Math.PI) / 6);
    const at = (turn: number) => [42.5 + 37 * Math.cos(turn), 42.5 + 37 * Math.sin(turn)] as const;
    brush.fill("paleGold", all(...dashes.map((turn) => stroke(3, ...at(turn), ...at(turn + 0.14), ...at(turn + 0.28)))), { opacity: 0.5 });
    brush.symbol("knapsack", "paleGold", 42.5, 42, 40, { opacity: 0.4 });
  },
  "gameiii/game_sound.png": (brush) => {
    brush.fill("fire", all(disc(32, 34, 27), polygon(48, 12, 66, 34, 48, 56)), { outline: [DARK, 2.5], shadow: 3 });
    brush.fill("night", disc(32, 34, 22));
    brush.fill("fire", all(disc(32, 34, 5), disc(32, 34, 12, 8.5), disc(32, 34, 19, 15.5)));
  },
  "gameiii/blue_gem_2.png": gem("water"),
  "gameiii/red_gem_2.png": gem("red"),
  "gameiii/yellow_gem_2.png": gem("gold"),
  "gameiii/cyan_gem_2.png": gem("wind"),
  "gameiii/game_msg_self.png": (brush) => brush.fill("gold", star(13, 13, 11.5), { outline: [DARK, 1.2] }),
  "gameiii/game_fail.png": (brush) => {
    brush.fill(
      "darkIron",
      (context) => {
        context.beginPath();
        for (let i = 0; i <= 60; i += 1)
          context.lineTo(20 + (i / 60) * 624, 30 + Math.sin(i * 1.7) * 7 + Math.sin(i * 4.1) * 5 + Math.abs(i - 30) * 0.7);
        for (let i = 60; i >= 0; i -= 1)
          context.lineTo(20 + (i / 60) * 624, 128 + Math.sin(i * 2.3) * 9 + Math.sin(i * 5.2) * 8 - Math.abs(i - 30) * 0.7);
        context.fill();
      },
      { opacity: 0.93, shadow: 4 },
    );
    fadingLine(brush, 332, 44, 480, 1.5, "#c93a30");
    fadingLine(brush, 332, 114, 480, 1.5, "#c93a30");
    brush.text("你出局了", "red", { title: true, size: 80, outline: [DARK, 2.5], shadow: 3 });
  },
  "gameiii/game_zhe_cheng.png": vignette("#b0601a", "#241004"),
  "gameiii/game_zhe_hong.png": vignette("#86100f", "#240104"),
  "gameiii/game_zhe_zi.png": vignette("#4da83a", "#0a2408"),
  "gameiii/game_awareness_button.png": (brush) => {
    ring(brush, 74, 74, 73, "gold", "night");
    brush.symbol("breaking-chain", "moon", 74, 92, 96, THIN_OUTLINE);
    brush.symbol("fist", "paleGold", 74, 60, 78, { outline: [DARK, 2.4], shadow: 3 });
  },
  "gameiii/game_awareness_frame.png": (brush) => {
    brush.context.fillStyle = "rgba(8, 6, 14, 0.75)";
    brush.context.fillRect(6, 10, 84, 19);
    brush.fill(
      "iron",
      (context) => {
        context.lineWidth = 4;
        context.strokeStyle = "white";
        context.strokeRect(5, 9, 86, 21);
      },
      THIN_OUTLINE,
    );
    for (const x of [7, 89]) brush.fill("gold", polygon(x, 6, x + 7, 19.5, x, 33, x - 7, 19.5), { outline: [DARK, 1] });
  },
  "gameiii/game_awareness_fill.png": ({ context }) => {
    const shade = context.createLinearGradient(0, 0, 544, 0);
    shade.addColorStop(0, "#6a3ad0");
    shade.addColorStop(0.5, "#c876c8");
    shade.addColorStop(1, "#ffd87a");
    context.fillStyle = shade;
    for (let i = 0; i < 12; i += 1) {
      context.globalAlpha = 0.05;
      context.fillRect(0, 6 + i, 544, 40 - i * 2);
    }
    context.globalAlpha = 1;
    context.fillRect(0, 17.5, 544, 17);
    context.fillStyle = "rgba(255, 255, 255, 0.45)";
    context.fillRect(0, 19.5, 544, 3);
  },
  "gameiii/game_awareness_floor.png": ({ context }) => {
    context.fillStyle = "#ffffff";
    context.fillRect(0, 0, 544, 52);
  },
  "gameiii/impact_floor_2.png": ({ context }) => {
    context.fillStyle = "#6d6880";
    context.roundRect(0, 0, 24, 10, 5);
    context.fill();
    context.fillStyle = "#0b0910";
    context.beginPath();
    context.roundRect(1.2, 1.2, 21.6, 7.6, 3.8);
    context.fill();
  },
  "game/game_avatar_base_plate_1.png": (brush) => {
    brush.fill("darkIron", disc(35.5, 36, 33));
    brush.fill("iron", disc(35.5, 36, 35, 32.5));
  },
  "game/game_avatar_base_plate_2.png": (brush) => {
    brush.fill("darkIron", disc(31, 31, 28));
    brush.fill("iron", disc(31, 31, 30, 27.5));
  },
  "gameiii/game_avatar_blood_bar_lv.png": healthRing("poison", 38.5, 36, 35),
  "gameiii/game_avatar_blood_bar_2_lv.png": healthRing("poison", 31.5, 31.5, 30.5),
  "gameiii/game_head_floor_2.png": healthRing("poison", 31.5, 31.5, 30.5),
  "gameiii/game_head_huang.png": healthRing("gold", 31.5, 31.5, 30.5),
  "gameiii/game_head_hong.png": healthRing("red", 31.5, 31.5, 30.5),
  "gameiii/game_jineng_zhe.png": ({ context }) => {
    context.fillStyle = "rgba(4, 3, 8, 0.6)";
    context.arc(31.5, 31.5, 31, 0, Math.PI * 2);
    context.fill();
  },
  "gameiii/game_condition_puppet.png": became("marionette", "crystal"),
  "gameiii/game_condition_escape.png": became("run", "poison"),
  "gameiii/game_condition_fall.png": became("crawler", "fire"),
  "gameiii/select_role_head_floor_1.png": (brush) => headFrame(brush, "iron"),
  "gameiii/select_role_head_floor_2.png": (brush) => headFrame(brush, "gold"),
  "gameiii/select_role_name_tag.png": (brush) => brush.fill("iron", polygon(3, 19, 18, 3, 116, 3, 116, 35, 18, 35), OUTLINE),
  "gameiii/select_role_skin_floor.png": (brush) => brush.fill("darkIron", box(2, 2, 76, 76, 6), { outline: [DARK, 1] }),
  "game/check_box.png": (brush) => {
    brush.context.fillStyle = "rgba(12, 9, 20, 0.7)";
    brush.context.fillRect(2, 2, 16, 16);
    brush.fill("gold", frameShape(brush, 2, 2));
  },
  "commercializeiii/impact_floor_1.png": dial,
  "commercializeiii/impact_floor_3.png": dialRing("violet"),
  "game/impact_floor_4.png": brightZone,
  "game/impact_charge.png": charge,
  "commercializeiii/impact_pointer.png": (brush) => {
    // A clock hand from the hub to the ring. The layout shows it at a third of its size.
    brush.shadedDisc(48, [50, 60, 6], [50, 60, 48], { 0: "rgba(255, 214, 110, 0.7)", 1: "rgba(255, 214, 110, 0)" });
    brush.fill("paleGold", all(polygon(50, 8, 84, 96, 60, 84, 60, 262, 40, 262, 40, 84, 16, 96), disc(50, 196, 22, 9)), { outline: [DARK, 8] });
  },
  "commercializeiii/impact_button_1.png": (brush) => {
    ring(brush, 61, 61, 60, "gold", "violet");
    brush.symbol("crystal-growth", "crystal", 56, 78, 58, THIN_OUTLINE);
    brush.symbol("flat-hammer", "paleGold", 66, 48, 66, { outline: [DARK, 2], shadow: 2 });
  },
  "commercializeiii/impact_button_2.png": round("exit-door", "moon", "iron", 0.6),
  "gameiii/game_sneak_off.png": gait("walk", "步行", false),
  "gameiii/game_sneak_on.png": gait("hooded-figure", "潜行", true),
  "gameiii/game_floor_3.png": (brush) => {
    brush.fill("darkIron", polygon(0, -8, 286, -8, 262, 64, 24, 64), { shadow: 3, opacity: 0.92 });
    brush.fill("iron", all(stroke(4, 0, -6, 23, 63, 263, 63, 286, -6)), { outline: [DARK, 1] });
    for (const x of [38, 248]) rivet(brush, x, 56, 2.6, "gold");
  },
  "gameiii/game_crystal_fill.png": (brush) => {
    const { context } = brush;
    for (let i = 0; i < 7; i += 1) {
      context.fillStyle = "rgba(154, 108, 255, 0.12)";
      context.fillRect(0, 1 + i, 40, 19 - i * 2);
    }
    context.fillStyle = "#a47bf5";
    context.fillRect(0, 6.5, 40, 8);
    context.fillStyle = "rgba(255, 255, 255, 0.6)";
    context.fillRect(0, 7.5, 40, 2);
  },
  "gameiii/game_grail.png": (brush) => brush.symbol("jeweled-chalice", "gold", 20, 20, 38, { outline: [DARK, 1.4] }),
  "gameiii/game_head_floor_1.png": (brush) => {
    // Thorns round the portrait, which covers a disc of radius 46.
    const thorns = Array.from({ length: 12 }, (_, i) => {
      const [x, y] = [Math.cos((i * Math.PI) / 6), Math.sin((i * Math.PI) / 6)];
      return polygon(25.5 + x * 26, 26 + y * 26, 25.5 + x * 22 - y * 3, 26 + y * 22 + x * 3, 25.5 + x * 22 + y * 3, 26 + y * 22 - x * 3);
    });
    brush.fill("red", all(disc(25.5, 26, 24, 21), ...thorns), { outline: [DARK, 0.8] });
    brush.fill("darkIron", disc(25.5, 26, 21.5));
  },
  "gameiii/game_floor_6.png": ({ context }) => {
    context.fillStyle = "rgba(120, 112, 140, 0.55)";
    context.roundRect(0.5, 0.5, 23, 4, 2);
    context.fill();
  },
  "gameiii/game_floor_5.png": (brush) => brush.fill("fire", box(0.5, 0.5, 23, 4, 2)),
  "game/game_tips_floor.png": (brush) => fadingStrip(brush, "rgba(4, 3, 8, 0.85)", "rgba(200, 160, 90, 0.35)"),
  "game/game_frame.png": (brush) => {
    const tear = (grow: number) =>
      all((context) => {
        context.beginPath();
        for (let i = 0; i <= 40; i += 1)
          context.lineTo(8 - grow + (i / 40) * (566 + grow * 2), 9 - grow + Math.sin(i * 2.1) * 2 + Math.sin(i * 5.3) * 1.5);
        for (let i = 40; i >= 0; i -= 1)
          context.lineTo(8 - grow + (i / 40) * (566 + grow * 2), 84 + grow + Math.sin(i * 1.7) * 2 + Math.sin(i * 4.7) * 1.5);
        context.fill();
      });
    brush.fill("gold", tear(2), { shadow: 3 });
    brush.fill("darkIron", tear(0));
  },
  "game/guide_arrow_2.png": (brush) => brush.fill("gold", polygon(4, 26, 38, 3, 38, 16, 69, 16, 69, 37, 38, 37, 38, 50), OUTLINE),
  "game/guide_hand.png": (brush) => brush.symbol("pointing", "moon", 42, 56, 76, { outline: [DARK, 2], shadow: 3, turn: -127 }),
  "game/pointer_hand.png": (brush) => brush.symbol("pointing", "moon", 48, 54, 88, { outline: [DARK, 2], shadow: 3, turn: 180 }),
  "game/guide_slide_floor.png": ({ context }) => {
    context.fillStyle = "rgba(225, 222, 245, 0.4)";
    context.roundRect(1, 1, 94, 69, 34.5);
    context.fill();
  },
  "game/angle_selection_x.png": (brush) => {
    brush.fill("darkIron", disc(12, 12, 11));
    brush.fill("red", all(stroke(3.4, 7.5, 7.5, 16.5, 16.5), stroke(3.4, 16.5, 7.5, 7.5, 16.5)));
  },
  "commercializeiii/sign_in_red.png": (brush) => {
    wax(brush, 15, 15, 12, "redWax", { outline: ["#f3d9b0", 1.4] });
  },
};

function headFrame(brush: Brush, material: MaterialName): void {
  brush.fill("darkIron", box(6, 6, 98, 98, 6), { opacity: 0.9 });
  brush.fill(material, frameShape(brush, 6), OUTLINE);
  for (const x of [8, 102]) for (const y of [8, 102]) rivet(brush, x, y, 3, material);
}
