/*
 * Checks where nodes end up: placed by edges or centre in their parent, sized by their children,
 * and converted through nested transforms. `make` creates a node and adds it to a parent if there
 * is one. `box` then measures it through stage coordinates, so that scale, pivot and mirroring
 * count in the expected numbers.
 */
import { describe, expect, test } from "vitest";
import { Label } from "./Label.ts";
import { Node2D } from "./Node2D.ts";

const make = (values: Partial<Node2D>, parent?: Node2D) => {
  const node = Object.assign(new Node2D(), values);
  return parent ? parent.addChild(node) : node;
};

/** Bounds of a node in its parent. */
function box(node: Node2D): number[] {
  // Subtracting the origin removes only the parent's position, so the parent must be neither
  // scaled nor rotated.
  const origin = node.parent!.localToStage({ x: 0, y: 0 });
  const [a, b] = [node.localToStage({ x: 0, y: 0 }), node.localToStage({ x: node.width, y: node.height })];
  // Mirroring swaps the corners, so they are sorted to get the smaller coordinate first.
  const xs = [a.x - origin.x, b.x - origin.x].toSorted((p, q) => p - q);
  const ys = [a.y - origin.y, b.y - origin.y].toSorted((p, q) => p - q);
  return [xs[0], ys[0], xs[1], ys[1]].map((value) => Math.round(value * 1000) / 1000);
}

describe("relative placement in a parent of 400 x 300", () => {
  // Expected are left, top, right and bottom. With right -10 and width 50, the node spans 360 to
  // 410 in a parent of 400.
  const cases: [string, Partial<Node2D>, number[]][] = [
    ["left and top", { left: 10, top: 20, width: 50, height: 40 }, [10, 20, 60, 60]],
    ["right and bottom, partly outside", { right: -10, bottom: 20, width: 50, height: 40 }, [360, 240, 410, 280]],
    ["stretched", { left: 10, right: 30, top: 5, bottom: 15 }, [10, 5, 370, 285]],
    ["stretched at half size", { scaleX: 0.5, left: 0, right: 0, height: 40 }, [0, 0, 400, 40]],
    ["centred", { centerX: 10, centerY: -5, width: 50, height: 40 }, [185, 125, 235, 165]],
    [
      "centred, the pivot elsewhere",
      { centerX: 0, centerY: 0, width: 50, height: 40, anchorX: 1, pivotY: 7 },
      [175, 130, 225, 170],
    ],
    ["mirrored at the right edge", { right: 10, width: 50, height: 40, scaleX: -1, anchorX: 0.2 }, [340, 0, 390, 40]],
    ["an edge wins over x", { x: 99, left: 10, width: 50, height: 40 }, [10, 0, 60, 40]],
  ];
  test.each(cases)("%s", (_, values, expected) => {
    const parent = make({ width: 400, height: 300 });
    expect(box(make(values, parent))).toEqual(expected);
  });

  test("updates when the parent or the node changes", () => {
    const parent = make({ width: 400, height: 300 });
    const [stretched, centred, text] = [
      make({ left: 0, right: 0, height: 10 }, parent),
      make({ centerX: 0, width: 100, height: 10 }, parent),
      parent.addChild(Object.assign(new Label(), { right: 10, fontSize: 20 })),
    ];
    parent.width = 600;
    expect([box(stretched), box(centred)]).toEqual([
      [0, 0, 600, 10],
      [250, 0, 350, 10],
    ]);
    // Centring counts the scaled width: 200 of 600 leaves 200 on each side.
    centred.scaleX = 2;
    // The label's width follows from its text, so a longer text has to move x to keep the right
    // edge at 600 - 10 = 590.
    text.text = "一二三";
    expect(box(centred)).toEqual([200, 0, 400, 10]);
    expect(text.x + text.width).toBe(590);
  });

  test("an unset edge doesn't count any more", () => {
    const parent = make({ width: 400, height: 300 });
    const icon = make({ right: 20, width: 50, height: 50 }, parent);
    // NaN unsets an edge. If right still counted, x would be 400 - 20 - 50 = 330 or the node would
    // be stretched.
    icon.right = NaN;
    icon.left = 15;
    expect(icon.x).toBe(15);
  });
});

test("a node without a size fits its children", () => {
  const parent = make({});
  make({ x: 20, width: 60, height: 30 }, parent);
  make({ x: 50, y: 50, width: 100, height: 20, anchorX: 0.5, scaleY: 2 }, parent);
  make({ x: 500, width: 100, height: 100, visible: false }, parent);
  // The second child spans 0 to 100 around its anchor and, at double height, 50 to 90. The hidden
  // one at 500 adds nothing.
  expect([parent.width, parent.height]).toEqual([100, 90]);
});

test("converts points through rotation, scale, skew and pivot", () => {
  const parent = make({ x: 100, y: 50, rotation: 90, scaleX: 2 });
  const child = make({ x: 10, y: 5, width: 20, height: 10, anchorX: 0.5, anchorY: 0.5, skewX: 20, scaleY: -1 }, parent);
  // Scaling makes the 10 a 20, and the turn by 90° points it down: 50 + 20 = 70.
  expect(parent.localToStage({ x: 10, y: 0 })).toEqual({ x: 100, y: 70 });
  const back = child.stageToLocal(child.localToStage({ x: 3, y: 4 }));
  expect(back.x).toBeCloseTo(3);
  expect(back.y).toBeCloseTo(4);
});
