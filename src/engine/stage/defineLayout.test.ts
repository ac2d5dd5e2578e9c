/*
 * Builds small layouts from records and checks the resulting members, sizes, list cells and the
 * order of lifecycle hooks. `button` contains `shine` by its registered name, so one view covers
 * nesting, alignment, animation and list templates. The tests share the stage, which is resized
 * before and emptied after each of them.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { classRegistry } from "../base/classRegistry.ts";
import { ticks } from "../time/ticks.ts";
import { createView } from "./createView.ts";
import { defineLayout } from "./defineLayout.ts";
import type { LayoutRecord } from "./LayoutRecord.ts";
import { Node2D } from "./Node2D.ts";
import { Picture } from "./Picture.ts";
import { pictures } from "./pictures.ts";
import { stage } from "./stage.ts";
import { View } from "./View.ts";

// Gives the picture a size of 40 × 30 without an image, which the alignment below relies on.
pictures.setManifest({ "game/eye.png": [40, 30] });

const shine = {
  type: "View",
  compId: 2,
  props: { width: 20, height: 20, visible: false },
  child: [{ type: "Image", compId: 3, props: { var: "ring", alpha: 0.5 } }],
  animations: [
    {
      name: "ani1",
      frameRate: 30,
      action: 2,
      nodes: [
        {
          target: 3,
          keyframes: {
            alpha: [
              [0, 1],
              [10, 0],
            ],
          },
        },
      ],
    },
  ],
} as const satisfies LayoutRecord;
/**
 * The name must equal the `runtime` in `button`, through which the nested layout is found.
 */
const ShineUI = defineLayout("ui.ani.test_shineUI", View, shine);

const button = {
  type: "View",
  compId: 2,
  props: { width: 128, height: 100, runtime: "script/component/TestBtn" },
  child: [
    {
      type: "Box",
      props: { name: "frame", right: 0, top: 0 },
      child: [
        { type: "Image", props: { var: "icon", skin: "game/eye.png" } },
        { type: "Label", props: { var: "caption", text: "x1", centerX: 0, y: 32 } },
      ],
    },
    { type: "test_shine", props: { var: "shine_ani", runtime: "ui.ani.test_shineUI", x: 9, visible: true } },
    {
      type: "List",
      props: { var: "list", width: 100, height: 100, repeatX: 1, repeatY: 2 },
      child: [
        {
          type: "Box",
          props: { renderType: "render", width: 50, height: 50 },
          child: [{ type: "Image", props: { name: "pic", skin: "game/eye.png" } }],
        },
      ],
    },
  ],
} as const satisfies LayoutRecord;
const TestBtnUI = defineLayout("ui.item.test_BtnUI", View, button);

/**
 * Collects its hooks in the order of the calls, so that a test can compare the whole sequence.
 */
class TestBtn extends TestBtnUI {
  /** Initialised after the constructor of the layout. */
  presses = 0;
  hooks: string[] = [];
  protected override onAwake(): void {
    // Reading the caption here shows that the members exist before the view awakes.
    this.hooks.push(`awake, ${this.caption.text}`);
  }
  protected override onEnable(): void {
    this.hooks.push("enable");
  }
  protected override onDisable(): void {
    this.hooks.push("disable");
  }
  protected override onDestroy(): void {
    this.hooks.push("destroy");
  }
}

beforeEach(() => stage.resize(1334, 750));
afterEach(() => stage.removeChildren());

test("members can be nested, and a box without size aligns by its content", () => {
  const view = createView(TestBtn);
  expect(view.icon).toBeInstanceOf(Picture);
  expect(view.icon.parent).toBe(view.getChildByName("frame"));
  // The box has no width of its own and takes the icon's 40. With `right: 0` in a view 128 wide,
  // its x is 128 - 40 = 88.
  expect([view.icon.width, view.icon.parent!.x]).toEqual([40, 88]);
  expect(view.caption.x).toBeCloseTo((40 - view.caption.width) / 2);
  // The box, the nested layout and the list are the three children.
  expect([view.width, view.childCount]).toEqual([128, 3]);
});

test("a nested layout builds its own nodes, and outer properties override its own", () => {
  const nested = createView(TestBtn).shine_ani as InstanceType<typeof ShineUI>;
  // The width of 20 comes from the nested record, while x and `visible` come from the outer one,
  // which replaces `visible: false`.
  expect([nested.width, nested.x, nested.visible]).toEqual([20, 9, true]);
  // The ring's alpha of 0.5 has given way to the first keyframe, 1, because the animation starts
  // while the layout is built.
  expect([nested.ring.alpha, nested.ani1.isPlaying]).toEqual([1, true]);
});

test("list cells are created from the template", () => {
  const { list } = createView(TestBtn);
  // The template alone adds nothing to the list; cells come with the data.
  expect(list.childCount).toBe(0);
  list.array = [1, 2];
  const icons = list.cells.map((cell) => cell.getChildByName<Picture>("pic")!);
  expect(icons.map(({ skin }) => skin)).toEqual(["game/eye.png", "game/eye.png"]);
  expect(icons[0]).not.toBe(icons[1]);
});

test("lifecycle hooks of a view", async () => {
  const view = createView(TestBtn);
  const playing = (view.shine_ani as InstanceType<typeof ShineUI>).ani1;
  stage.addChild(view);
  view.removeSelf();
  stage.addChild(view);
  view.destroy();
  view.destroy();
  // Awakes once but is enabled on each of the two additions. Destroying it on the stage disables
  // it first, and the second `destroy` adds no entry.
  expect(view.hooks).toEqual(["awake, x1", "enable", "disable", "enable", "disable", "destroy"]);
  await ticks.step(2);
  // Only the outer view was destroyed, yet the nested one's animation has stopped, too.
  expect(playing.isPlaying).toBe(false);
});

test("a view that another one destroys in `onAwake` isn't awoken", () => {
  const [first, second] = [createView(TestBtn), createView(TestBtn)];
  const box = new Node2D();
  for (const view of [first, second]) box.addChild(view);
  // The first view's hook now destroys the second while the box is still entering the stage. The 0
  // stands in for the length that `push` returns.
  vi.spyOn(first.hooks, "push").mockImplementation(() => (second.destroy(), 0));
  stage.addChild(box);
  // Neither awoken nor enabled, and without `onAwake` there is no `onDestroy` either.
  expect(second.hooks).toEqual([]);
});

test("a view that was never on the stage is destroyed without hooks", () => {
  const view = createView(TestBtn);
  view.destroy();
  expect(view.hooks).toEqual([]);
});

test("layouts are registered by name, and an unknown class is reported and left empty", () => {
  // The subclass `TestBtn` doesn't register itself, so the name still leads to the layout's own
  // class.
  expect(classRegistry.get("ui.item.test_BtnUI")).toBe(TestBtnUI);
  const report = vi.spyOn(console, "error").mockImplementation(() => {});
  const Broken = defineLayout("ui.item.test_brokenUI", View, {
    type: "View",
    child: [
      { type: "Gone", props: { var: "gone", runtime: "script/Gone.ts", x: 5 } },
      { type: "Label", props: { var: "after" } },
    ],
  });
  const view = createView(Broken);
  // A plain node takes the place of the unknown class. It still gets its properties and its
  // member, and the siblings after it are built.
  expect([view.gone.x, view.after.text]).toEqual([5, ""]);
  // Names already reported are remembered for the whole module, so this one mustn't be used by an
  // earlier test.
  expect(report).toHaveBeenCalledOnce();
  report.mockRestore();
});

test("a tab stack shows one child", () => {
  const Tabs = defineLayout("ui.item.test_tabsUI", View, {
    type: "View",
    child: [{ type: "TabStack", props: { var: "tabs", selectedIndex: 1 }, child: [{ type: "Box" }, { type: "Box" }] }],
  });
  const { tabs } = createView(Tabs);
  const shown = () => tabs.children.map(({ visible }) => visible);
  // Properties are applied before children are built, so the index of 1 was set while the stack
  // was still empty.
  expect(shown()).toEqual([false, true]);
  tabs.selectedIndex = 0;
  expect(shown()).toEqual([true, false]);
});
