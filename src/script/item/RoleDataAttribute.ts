/*
 * Fills a character page with six graded abilities and their radar chart, a hunter's skill, and
 * the ways to get the skin. `init` drives it all and tells hiders from hunters by whether the row
 * has an `ifBeRole` key. The goods row is kept in a field because the list renderer and the press
 * handlers read it later. Explanations are visible while an ability is held down, and the skill
 * text is dragged with listeners that stay on the stage only until the button is released.
 */
import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { Folder } from "../../core/Folder.ts";
import { ScreenTable } from "../../core/ScreenTable.ts";
import type { BuffRow } from "../../core/tables/buff.ts";
import type { CharacterRow } from "../../core/tables/CharacterRow.ts";
import type { GoodsRow } from "../../core/tables/goods.ts";
import type { MonsterRow } from "../../core/tables/monster.ts";
import type { SkinRow } from "../../core/tables/SkinRow.ts";
import { UIManager } from "../../core/UIManager.ts";
import { assign } from "../../engine/base/assign.ts";
import type { Label } from "../../engine/stage/Label.ts";
import { Node2D } from "../../engine/stage/Node2D.ts";
import { stage } from "../../engine/stage/stage.ts";
import { RoleDataAttributeUI } from "../../ui/item/RoleDataAttributeUI.ts";
import { GameMgr } from "../../world/GameMgr.ts";
import { writeTitle } from "../characters/writeTitle.ts";

/**
 * Counted from 1 because the numbers are also the endings of member names such as `property1` and
 * `box1`; arrays are read at `axis - 1`.
 */
const AXES = [1, 2, 3, 4, 5, 6] as const;
/** Letters by grade. */
const GRADES = ["", "E", "D", "C", "B", "A", "S"];
const BEST_GRADE = 6;
const CHART = { fill: "#c9a227", line: "#ffffff", opacity: 0.7 };
const SKILL_PREFIX = "专属技能：";

/** Corners of the chart relative to its centre, clockwise from the top: x0, y0, x1, … `step`: pixels per grade. */
export function chartPoints(values: readonly number[], step: number): number[] {
  return AXES.flatMap((axis) => {
    // Missing grades count as 0 and others are limited to 0 to 6, so no corner leaves the chart.
    // With a step of 10, grade 3 on axis 2 lies 30 pixels out at 60 degrees, at about (26, -15).
    const distance = step * Math.min(BEST_GRADE, Math.max(0, values[axis - 1] ?? 0));
    const angle = ((axis - 1) * Math.PI) / 3;
    // Screen y grows downwards, so the cosine is negated to put the first axis at the top.
    return [distance * Math.sin(angle), -distance * Math.cos(angle)];
  });
}

/** Duration of a hunter's skill, from its buff or that of its first bullet. */
function buffOfSkill(catcher: MonsterRow): BuffRow | undefined {
  // Goes from the hunter's first skin to its first skill and that skill's first buff. Only if
  // there is no such buff row does it go on to the skill's first bullet and the buff which that
  // creates.
  const { instance: tables } = ConfigMgr;
  const skill = tables.getSkillById(tables.getSkinMonsterCfgById(catcher.skinID[0])?.skillID[0] ?? "");
  const own = tables.getBuffCfgById(skill?.buffID[0] ?? "");
  return own ?? tables.getBuffCfgById(tables.getBulletCfg(skill?.bulletID[0] ?? "")?.createBuffID[0] ?? "");
}

/** Page with six abilities, a hunter's skill, and ways to get the character. */
export class RoleDataAttribute extends RoleDataAttributeUI {
  private goods: GoodsRow | undefined;
  private prevY = 0;

  init(character: CharacterRow, skin: SkinRow): void {
    writeTitle(this, character.name, skin);
    this.showAttribute(character);
    this.skill.visible = !("ifBeRole" in character);
    // The key is tested again because the `in` check narrows the row to the hunter type that
    // `showSkill` takes.
    if (!("ifBeRole" in character)) this.showSkill(character);
    // Must be set before the list gets its array, as `showWay` takes the captions from this row.
    // Without a goods row the list is empty.
    this.goods = ConfigMgr.instance.getGoodsCfgById(skin.id);
    this.accessList.renderHandler = this.showWay.bind(this);
    this.accessList.array = this.goods?.gainPathway ?? [];
  }

  private showAttribute(character: CharacterRow): void {
    const texts = ConfigMgr.instance.getGlobalCfg();
    const isHider = "ifBeRole" in character;
    const names = (isHider ? texts.hiderDimensionsNoun : texts.hunterDimensionsNoun).value;
    const explanations = (isHider ? texts.hiderDimensionsNounExplain : texts.hunterDimensionsNounExplain).value;
    const values = character.propertyDimension ?? [];
    for (const axis of AXES) {
      this[`property${axis}`].text = this[`AttributeName${axis}`].text = names[axis - 1];
      // Grade 6 gives "S" and 1 gives "E". A missing value, or one outside the table, leaves the
      // label blank.
      this[`propertyValue${axis}`].text = GRADES[values[axis - 1]] ?? "";
      const cell = this[`box${axis}`];
      cell.on("mousedown", this, this.onAttributeDesc, [cell, explanations[axis - 1]]);
      // Leaving the cell counts as letting go; otherwise a release outside it would leave the
      // explanation open.
      for (const end of ["mouseup", "mouseout"]) cell.on(end, this, this.upAttributeDesc);
    }
    this.drawChart(values);
  }

  private drawChart(values: readonly number[]): void {
    const { width, height } = this.Attributebg;
    const chart = assign(new Node2D(), { x: width / 2, y: height / 2, alpha: CHART.opacity });
    // Half the height is divided among six grades, so the best grade just reaches the top edge: a
    // height of 240 gives 20 pixels per grade and 120 for grade 6.
    chart.graphics.fillPolygon(chartPoints(values, height / 2 / BEST_GRADE), CHART.fill, CHART.line);
    this.Attributebg.addChild(chart);
  }

  private onAttributeDesc(cell: Node2D, text: string): void {
    this.Attributedesc.text = text;
    assign(this.box_Attributedesc, { visible: true, x: cell.x + 60, y: cell.y + 10 });
  }

  private upAttributeDesc(): void {
    this.box_Attributedesc.visible = false;
  }

  private showSkill(catcher: MonsterRow): void {
    this.SkillIcon.skin = Folder.icons + catcher.skillIcon;
    this.skillName.text = catcher.skillName ?? "";
    const duration = buffOfSkill(catcher)?.buffDuration;
    const text = catcher.skillText ?? "";
    // The first "*" in the text stands for the duration in whole seconds, so 8500 ms is written as
    // 8. Without a buff the text is shown as it is.
    this.skilldesc.text =
      SKILL_PREFIX + (duration === undefined ? text : text.replace("*", String(Math.floor(duration / 1000))));
    this.skilldesc.on("mousedown", this, this.startScrollText);
  }

  private startScrollText(): void {
    this.prevY = stage.mouseY;
    // These listeners are on the stage, not on the label, so that the drag goes on and ends
    // properly when the pointer has left the text.
    stage.on("mousemove", this, this.scrollText);
    stage.on("mouseup", this, this.finishScrollText);
  }

  private scrollText(): void {
    // The text follows the pointer: moving up from 200 to 190 adds 10 to `scrollY`. `prevY` is
    // then renewed, so each move adds just its own distance.
    this.skilldesc.scrollY += this.prevY - stage.mouseY;
    this.prevY = stage.mouseY;
  }

  private finishScrollText(): void {
    stage.off("mousemove", this, this.scrollText);
    stage.off("mouseup", this, this.finishScrollText);
  }

  private showWay(cell: Node2D, index: number): void {
    (cell.getChildAt(1) as Label).text = this.goods?.gainWayText[index] ?? "";
    this.regClick(cell, () => this.leaveFor(this.goods?.gainPathway[index]));
  }

  /** Closes this page if the target is the catalogue below it. */
  private leaveFor(place = ""): void {
    if (place === "roleShopView") UIManager.closeUI(ScreenTable.RoleDataView);
    else GameMgr.instance.openViewByName(place, undefined, undefined, this.goods?.id);
  }
}
