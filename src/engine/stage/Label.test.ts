/*
 * Checks text measuring, line breaking, height and input limits on labels and text fields, without
 * drawing them.
 */
import { expect, test } from "vitest";
import { Label } from "./Label.ts";
import { TextField } from "./TextField.ts";

/**
 * Later values win, so a test can override the font size of 30.
 */
const make = (values: Partial<Label>) => Object.assign(new Label(), { fontSize: 30 }, values);

// Widths measured in a browser with this font.
test.each([
  ["躲猫猫 Hide", false, 163.5],
  ["躲猫猫 Hide", true, 165.39],
  ["古堡 123", false, 118.05],
])("%s is as wide as in the browser (bold: %s)", (text, bold, width) => {
  expect(make({ text, bold }).width).toBeCloseTo(width, 1);
});

test("breaks lines between Chinese characters, between words, and inside long words", () => {
  const lines = (text: string, width: number) => make({ text, width, wordWrap: true }).lines;
  expect(lines("一二三四五，六七", 150)).toEqual(["一二三四", "五，六七"]);
  expect(lines("run to the door", 150)).toEqual(["run to the", "door"]);
  expect(lines(" extraordinary", 150)[0]).toMatch(/^extra/);
  expect(lines("一二\n三", 25)).toEqual(["一", "二", "三"]);
  // Without `wordWrap` a width of 50 doesn't break the line.
  expect(make({ text: "一二三四五", width: 50 }).lines).toEqual(["一二三四五"]);
});

test("height follows lines, leading and padding", () => {
  const label = make({ text: "一\n二", leading: 4, padding: "2,0,3,0" });
  // Two lines of 30 × 1.2 = 36, one leading of 4 between them, and padding of 2 above and 3 below
  // give 81.
  expect(label.height).toBe(36 * 2 + 4 + 5);
  label.text = "";
  expect(label.textHeight).toBe(0);
});

test("a text field limits length and lines", () => {
  const field = Object.assign(new TextField(), { maxChars: 3, prompt: "请输入昵称" });
  const heard: string[] = [];
  field.on("input", heard, () => heard.push(field.text));
  // The first character takes two UTF-16 units but counts as one. The line break is dropped, and
  // the fourth character exceeds the limit.
  field.type("𠮷一\n二三");
  expect([heard, field.showsPrompt]).toEqual([["𠮷一二"], false]);
});
