import { expect, test } from "vitest";
import { stage } from "../stage/stage.ts";
import { Camera3D } from "./Camera3D.ts";
import { Component3D } from "./Component3D.ts";
import { Node3D } from "./Node3D.ts";
import { PointLight3D } from "./PointLight3D.ts";
import { Scene3D } from "./Scene3D.ts";
import { Vector4 } from "./Vector4.ts";

class Diary extends Component3D {
  lines: string[] = [];
  override onAwake = () => void this.lines.push("awake");
  override onEnable = () => void this.lines.push(`on in ${this.node.scene?.name}`);
  override onDisable = () => void this.lines.push("off");
  override onDestroy = () => void this.lines.push("end");
}

const read = ({ lines }: Diary) => lines.splice(0).join(", ");

test("components are notified when their node joins or leaves a scene, and when it or a parent is (de)activated", () => {
  const [first, second] = [new Scene3D("first"), new Scene3D("second")];
  const [room, other] = [first.addChild(new Node3D("room")), first.addChild(new Node3D("other"))];
  const diary = new Node3D("desk").addComponent(Diary);
  expect(read(diary)).toBe("awake");
  room.addChild(diary.node);
  expect(read(diary)).toBe("on in first");
  other.addChild(diary.node);
  expect(read(diary)).toBe("");
  other.active = false;
  diary.node.active = false;
  other.active = true;
  expect(read(diary)).toBe("off");
  diary.node.active = true;
  second.addChild(other);
  expect(read(diary)).toBe("on in first, off, on in second");
  second.destroy();
  expect(read(diary)).toBe("off, end");
  expect(diary.node.transform).toBeUndefined();
});

test("finds children before grandchildren, in order, and never the node itself", () => {
  const tree = (name: string, ...below: Node3D[]) => {
    const node = new Node3D(name);
    for (const child of below) node.addChild(child);
    return node;
  };
  const deep = tree("x");
  const direct = tree("x");
  const root = tree("x", tree("a", tree("b", deep)), tree("c", tree("x")));
  expect(root.findByName("x")).toBe(deep);
  root.addChild(direct);
  expect(root.findByName("x")).toBe(direct);
  expect(deep.findByName("x")).toBeUndefined();
});

test("a node has one parent, and the index that was asked for", () => {
  const [one, two] = [new Node3D("one"), new Node3D("two")];
  const [a, b, c] = ["a", "b", "c"].map((name) => one.addChild(new Node3D(name)));
  one.addChildAt(c, 0);
  two.addChild(b);
  expect(one.children.map(({ name }) => name)).toEqual(["c", "a"]);
  expect(b.parent).toBe(two);
  expect(() => a.addChild(one)).toThrow("own child");
});

test("the last enabled camera is active, and only enabled lights count", () => {
  const scene = new Scene3D();
  const [main, shot] = [scene.addChild(new Camera3D("main")), scene.addChild(new Camera3D("shot"))];
  const lamp = scene.addChild(new PointLight3D());
  expect(scene.activeCamera).toBe(shot);
  shot.active = false;
  lamp.active = false;
  expect([scene.activeCamera, scene.pointLights.size]).toEqual([main, 0]);
});

test.each([
  { point: [0, 0, -5], x: 0.5, y: 0.5, front: true },
  { point: [0, 5, -5], x: 0.5, y: 0, front: true },
  { point: [5, 0, -5], x: 0.75, y: 0.5, front: true },
  { point: [1, 0, 5], x: 0.45, y: 0.5, front: false },
])("projects $point to the page, from its top left", ({ point: [px, py, pz], x, y, front }) => {
  stage.resize(1600, 800);
  const camera = new Scene3D().addChild(new Camera3D());
  camera.fieldOfView = 90;
  camera.transform.position = { x: 0, y: 1, z: 2 };
  const out = camera.project({ x: px, y: py + 1, z: pz + 2 }, new Vector4());
  expect([out.x / 1600, out.y / 800, out.w > 0]).toEqual([expect.closeTo(x), expect.closeTo(y), front]);
  stage.resize(1334, 750);
});
