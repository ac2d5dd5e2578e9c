import { Document, NodeIO } from "@gltf-transform/core";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { loader } from "../device/loader.ts";
import { ticks } from "../time/ticks.ts";
import { Animator3D } from "./Animator3D.ts";
import { BodyLean } from "./BodyLean.ts";
import { Camera3D } from "./Camera3D.ts";
import { Collider3D } from "./Collider3D.ts";
import { HeadTurn } from "./HeadTurn.ts";
import { Node3D } from "./Node3D.ts";
import { prefabs } from "./prefabs.ts";
import { Scene3D } from "./Scene3D.ts";
import { SkinnedMeshNode3D } from "./SkinnedMeshNode3D.ts";
import { Vector3 } from "./Vector3.ts";

type Clip = {
  name: string;
  x: number;
  loop?: boolean;
  habit?: { clip: string; after: number };
  leadIn?: Record<string, string>;
};

/** A model: doll > body > (arm > "hand 1", skin). Its clips move the hand to `x` within a second. */
async function doll(clips: Clip[], extras: object = {}, inHand: object = {}): Promise<ArrayBuffer> {
  const file = new Document();
  const buffer = file.createBuffer();
  const list = (type: "SCALAR" | "VEC3" | "VEC4" | "MAT4", values: Float32Array | Uint8Array) =>
    file.createAccessor().setType(type).setArray(values).setBuffer(buffer);
  const hand = file
    .createNode("hand 1")
    .setTranslation([1, 0, 0])
    .setExtras({ ...inHand });
  const arm = file.createNode("arm").addChild(hand);
  const shape = file
    .createPrimitive()
    .setMaterial(file.createMaterial("cloth").setBaseColorFactor([1, 0.2140411, 0, 1]))
    .setAttribute("POSITION", list("VEC3", new Float32Array([0, 0, 0, 1, 0, 0, 0, 1, 0])))
    .setAttribute("JOINTS_0", list("VEC4", new Uint8Array(12)))
    .setAttribute("WEIGHTS_0", list("VEC4", new Float32Array([1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0])));
  const bones = file.createSkin().addJoint(arm).addJoint(hand);
  const skin = file
    .createNode("arm")
    .setMesh(file.createMesh("arm").addPrimitive(shape))
    .setSkin(bones)
    .setExtras({ collider: "box" });
  const body = file.createNode("body").addChild(arm).addChild(skin);
  const marks: Record<string, object> = {};
  for (const { name, x, ...mark } of clips) {
    const sampler = file
      .createAnimationSampler()
      .setInput(list("SCALAR", new Float32Array([0, 1])))
      .setOutput(list("VEC3", new Float32Array([0, 0, 0, x, 0, 0])));
    const channel = file.createAnimationChannel().setTargetNode(hand).setTargetPath("translation").setSampler(sampler);
    file.createAnimation(name).addSampler(sampler).addChannel(channel);
    marks[name] = { ...mark, events: [{ at: 0.5, name: "step" }] };
  }
  file
    .createScene()
    .addChild(file.createNode("doll").addChild(body))
    .setExtras({ clips: marks, ...extras });
  const bytes = await new NodeIO().writeBinary(file);
  return bytes.buffer;
}

beforeAll(async () => {
  const files: Record<string, ArrayBuffer> = {
    "doll.lh": await doll([
      { name: "wave", x: 10, loop: true },
      { name: "fall", x: -20 },
    ]),
    "idler.lh": await doll([
      { name: "wait", x: 10, loop: true, habit: { clip: "yawn", after: 2 } },
      { name: "yawn", x: -20 },
    ]),
    "runner.lh": await doll([
      { name: "run", x: 10, loop: true },
      { name: "stand", x: 1, loop: true, leadIn: { run: "halt" } },
      { name: "halt", x: -20 },
    ]),
    "guest.lh": await doll([], { clipsFrom: "doll.lh" }),
    "host.lh": await doll([], {}, { instance: "doll.lh" }),
    "lens.lh": await doll([{ name: "wave", x: 10 }], {}, { camera: {} }),
  };
  loader.source = async (url) => files[url];
  await loader.load(Object.keys(files).map((url) => ({ url, type: "prefab" })));
});

const scenes: Scene3D[] = [];
afterEach(() => scenes.splice(0).forEach((scene) => scene.destroy()));

function show(address: string): { model: Node3D; hand: Node3D; animator: Animator3D } {
  const scene = new Scene3D();
  scenes.push(scene);
  const model = scene.addChild(prefabs.instantiate(address)!);
  return { model, hand: model.findByName("hand 1")!, animator: model.children[0].getComponent(Animator3D)! };
}

const reach = ({ hand, animator }: ReturnType<typeof show>) => {
  animator.pose();
  return hand.transform.localPosition.x;
};

test("a model keeps its hierarchy, names and material", () => {
  const { model } = show("doll.lh");
  const [body] = model.children;
  expect([model.name, body.name, ...body.children.map(({ name }) => name)]).toEqual(["doll", "body", "arm", "arm"]);
  const skin = body.children[1];
  if (!(skin instanceof SkinnedMeshNode3D)) throw new Error("The last child has the skin");
  const { x, y, z, w } = skin.renderer.sharedMaterial.albedoColor;
  expect([x, y, z, w].map((value) => Math.round(value * 100) / 100)).toEqual([1, 0.5, 0, 1]);
  expect(skin.mesh.indices).toEqual([0, 1, 2]);
  expect(skin.getComponent(Collider3D)?.shape).toMatchObject({ kind: "box", size: [1, 1, 0], centre: [0.5, 0.5, 0] });
});

test("copies are independent, and destroying one leaves the others and the file", () => {
  const [first, second] = [show("doll.lh"), show("doll.lh")];
  first.hand.transform.localPosition = { x: 7, y: 0, z: 0 };
  first.animator.play("fall");
  expect(reach(second)).toBe(1);
  first.model.destroy();
  expect([first.model.transform, first.hand.transform]).toEqual([undefined, undefined]);
  expect(reach(second)).toBe(1);
  expect(reach(show("doll.lh"))).toBe(1);
});

test("a clip moves a camera as it moves other nodes", async () => {
  const doll = show("lens.lh");
  expect(doll.hand).toBeInstanceOf(Camera3D);
  doll.animator.play("wave");
  await ticks.step(30);
  expect(reach(doll)).toBeCloseTo(5, 1);
});

test("a copy of another file is added where a file asks for it", () => {
  const { hand } = show("host.lh");
  expect(hand.children.map(({ name }) => name)).toEqual(["doll"]);
  expect(hand.children[0].children[0].getComponent(Animator3D)?.clipNames).toEqual(["wave", "fall"]);
});

test("a file that isn't loaded gives undefined, and is reported once", () => {
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  expect([prefabs.instantiate("none.lh"), prefabs.instantiate("none.lh")]).toEqual([undefined, undefined]);
  expect(log).toHaveBeenCalledTimes(1);
  log.mockRestore();
});

test("models share the clips of another file", async () => {
  const guest = show("guest.lh");
  expect(guest.animator.clipNames).toEqual(["wave", "fall"]);
  expect(guest.animator.length("fall")).toBe(1000);
  guest.animator.play("wave");
  await ticks.step(30);
  expect(reach(guest)).toBeCloseTo(5);
});

test("clips loop or stop at their end, and unknown clips are ignored", async () => {
  const [waving, falling] = [show("doll.lh"), show("doll.lh")];
  waving.animator.play("wave", 0.5);
  falling.animator.play("fall", 0.5);
  falling.animator.play("fly");
  expect(reach(falling)).toBeCloseTo(-10);
  await ticks.step(36);
  expect(reach(waving)).toBeCloseTo(1);
  expect(reach(falling)).toBeCloseTo(-20);
  waving.animator.play("wave", 1);
  expect(reach(waving)).toBeCloseTo(0);
  falling.animator.play("fall", 1);
  expect(reach(falling)).toBeCloseTo(-20);
});

test("a habit interrupts a clip after some rounds, until another clip is played", async () => {
  const { animator } = show("idler.lh");
  animator.play("wait");
  const seen: (string | undefined)[] = [];
  for (let second = 0; second < 6; second++) {
    await ticks.step(61);
    seen.push(animator.clip);
  }
  expect(seen).toEqual(["wait", "yawn", "wait", "wait", "yawn", "wait"]);
});

test("a transition plays between two clips, unless another clip is played", async () => {
  const { animator } = show("runner.lh");
  const seen: (string | undefined)[] = [];
  for (const clip of ["stand", "run", "stand", "run", "stand"]) {
    animator.crossFade(clip);
    seen.push(animator.clip);
    await ticks.step(30);
  }
  await ticks.step(32);
  expect([...seen, animator.clip]).toEqual(["stand", "run", "halt", "run", "halt", "stand"]);
});

test("a turned head is only visible in the picture", () => {
  const { animator, hand, model } = show("doll.lh");
  animator.headTurn = new HeadTurn([model.findByName("arm")!, hand], () => 90);
  const ahead = hand.transform.rotationEuler.y;
  animator.show();
  animator.show();
  expect(hand.transform.rotationEuler.y - ahead).toBeCloseTo(90);
  animator.pose();
  expect(hand.transform.rotationEuler.y).toBeCloseTo(ahead);
});

test("a leaning body is only visible in the picture, and reset for the next user", () => {
  const { animator, model } = show("doll.lh");
  const arm = model.findByName("arm")!;
  const upright = arm.transform.up;
  const ring = model.addChild(new Node3D("ring at its feet"));
  animator.lean = new BodyLean(arm, model, () => [0.3, 0, 0]);
  animator.lean.aside = () => new Vector3(0.5, 0, 0);
  for (const end of [() => animator.pose(), () => animator.straighten()]) {
    animator.show();
    animator.show();
    expect([arm.transform.up.angleTo(upright), ring.transform.position.x]).toEqual(
      [0.3, 0.5].map((value) => expect.closeTo(value)),
    );
    end();
    expect([arm.transform.up.angleTo(upright), ring.transform.position.x]).toEqual(
      [0, 0].map((value) => expect.closeTo(value)),
    );
  }
  animator.show();
  expect(arm.transform.up.angleTo(upright)).toBeCloseTo(0);
});

test("a reset animator doesn't fade from the clip before", async () => {
  const [used, fresh] = [show("doll.lh"), show("doll.lh")];
  used.animator.play("fall", 0.9);
  await ticks.step();
  used.animator.straighten();
  for (const { animator } of [used, fresh]) animator.crossFade("wave", 0.5);
  await ticks.step(3);
  for (const { animator } of [used, fresh]) animator.pose();
  expect(reach(used)).toBeCloseTo(reach(fresh));
});

test("a held clip stops, even if its pose is requested, and catches up afterwards", async () => {
  const [struck, free] = [show("doll.lh"), show("doll.lh")];
  for (const { animator } of [struck, free]) animator.play("fall");
  await ticks.step(6);
  const before = reach(struck);
  struck.animator.hold(100);
  for (let tick = 0; tick < 6; tick++) {
    await ticks.step();
    struck.animator.pose();
    expect(reach(struck)).toBeCloseTo(before);
  }
  await ticks.step(6);
  expect(reach(struck)).toBeLessThan(before);
  expect(reach(struck)).toBeGreaterThan(reach(free));
  await ticks.step(12);
  expect(reach(struck)).toBeCloseTo(reach(free));
});

test("speed applies to clips, not to fades", async () => {
  const still = show("doll.lh");
  still.animator.speed = 0;
  still.animator.play("wave", 0.5);
  await ticks.step(6);
  expect(reach(still)).toBeCloseTo(5);
  still.animator.crossFade("fall", 0.1, 0.5);
  await ticks.step(3);
  expect(reach(still)).toBeCloseTo(-2.5);
  await ticks.step(3);
  expect(reach(still)).toBeCloseTo(-10);
  still.animator.speed = 2;
  await ticks.step(15);
  expect(reach(still)).toBeCloseTo(-20);
});

test("an interrupted fade continues from its current pose", async () => {
  const one = show("doll.lh");
  one.animator.speed = 0;
  one.animator.play("wave", 0.5);
  one.animator.crossFade("fall", 1, 0.5);
  await ticks.step(30);
  const before = reach(one);
  one.animator.crossFade("wave", 1, 0.5);
  expect(reach(one)).toBeCloseTo(before);
});

test("sends marked events once in each round", async () => {
  const { animator, model } = show("doll.lh");
  const steps = vi.fn();
  animator.on("step", model, steps);
  animator.play("wave");
  await ticks.step(29);
  expect(steps).toHaveBeenCalledTimes(0);
  await ticks.step(2);
  expect(steps).toHaveBeenCalledTimes(1);
  await ticks.step(120);
  expect(steps).toHaveBeenCalledTimes(3);
  model.active = false;
  await ticks.step(120);
  expect(steps).toHaveBeenCalledTimes(3);
});

test("activating a node restarts its own clip", async () => {
  const one = show("doll.lh");
  one.animator.autoplay = "fall";
  one.model.active = false;
  one.model.active = true;
  await ticks.step(30);
  expect(reach(one)).toBeCloseTo(-10);
  one.model.active = false;
  one.model.active = true;
  expect(reach(one)).toBeCloseTo(0);
});
