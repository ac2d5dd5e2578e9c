import { afterEach, describe, expect, it, vi } from "vitest";
import { ticks } from "./ticks.ts";
import { timer } from "./timer.ts";
import { tweens } from "./tweens.ts";

const owner = {};
afterEach(() => timer.clearAll(owner));

/** Runs some waits at a frame rate and logs when they end. */
async function playAt(rate: number): Promise<string[]> {
  const log: string[] = [];
  const begin = timer.now;
  const note = (text: string) => log.push(`${text}@${timer.now - begin}`);
  let next: FrameRequestCallback | undefined;
  vi.stubGlobal("requestAnimationFrame", (callback: FrameRequestCallback) => ((next = callback), 1));
  vi.stubGlobal("cancelAnimationFrame", () => (next = undefined));
  timer.loop(100, owner, () => note("loop"));
  void (async () => {
    for (let i = 0; i < 5; i++) {
      await timer.wait(50, owner);
      note("waited");
    }
  })();
  ticks.start();
  for (let time = 0; time <= 620; time += 1000 / rate) {
    next?.(time);
    await new Promise((resolve) => setTimeout(resolve, 0));
    await new Promise((resolve) => setImmediate(resolve));
  }
  ticks.stop();
  timer.clearAll(owner);
  vi.unstubAllGlobals();
  return log.filter((line) => Number(line.split("@")[1]) <= 500);
}

describe("ticks", () => {
  it("have equal results at each frame rate", async () => {
    const [slow, usual, fast] = [await playAt(30), await playAt(60), await playAt(144)];
    expect(usual.length).toBe(10);
    expect(slow).toEqual(usual);
    expect(fast).toEqual(usual);
  });

  it("stop at once, and don't speed up when restarted in the same frame", async () => {
    const asked = new Map<number, FrameRequestCallback>();
    let count = 0;
    vi.stubGlobal("requestAnimationFrame", (callback: FrameRequestCallback) => (asked.set(++count, callback), count));
    vi.stubGlobal("cancelAnimationFrame", (id: number) => asked.delete(id));
    const show = async (time: number) => {
      const due = [...asked.values()];
      asked.clear();
      await Promise.all(due.map((callback) => callback(time) as unknown as Promise<void>));
    };
    const begin = timer.frame;
    timer.frameOnce(2, owner, () => ticks.stop());
    ticks.start();
    await show(1000);
    await show(1100);
    expect([timer.frame - begin, asked.size]).toEqual([2, 0]);
    ticks.start();
    timer.frameOnce(1, owner, () => (ticks.stop(), ticks.start()));
    await show(2000);
    expect(asked.size).toBe(1);
    ticks.stop();
    vi.unstubAllGlobals();
  });

  it("replace timers with equal owner and function, and clear all waits of an owner", async () => {
    const run = vi.fn();
    timer.once(20, owner, run, ["first"]);
    timer.once(40, owner, run, ["second"]);
    const waited = vi.fn();
    void timer.wait(30, owner).then(waited);
    void timer.wait(30, owner).then(waited);
    await ticks.step(4);
    expect(run.mock.calls).toEqual([["second"]]);
    expect(waited).toHaveBeenCalledTimes(2);
    void timer.wait(10, owner).then(waited);
    timer.clearAll(owner);
    await ticks.step(3);
    expect(waited).toHaveBeenCalledTimes(2);
    expect(timer.pending).toBe(0);
  });

  it("don't resolve a wait whose owner is cleared in the same tick", async () => {
    const [waited, stayed] = [vi.fn(), vi.fn()];
    void timer.wait(17, owner).then(waited);
    void timer.waitFrames(1, owner).then(waited);
    void timer.wait(17, stayed).then(stayed);
    timer.frameLoop(1, timer, function clear() {
      timer.clearAll(owner);
      timer.clear(timer, clear);
    });
    await ticks.step(3);
    expect([waited.mock.calls.length, stayed.mock.calls.length, timer.pending]).toEqual([0, 1, 0]);
  });

  it("run timers, tweens, frame loops and animators in this order", async () => {
    const log: string[] = [];
    const target = { x: 0 };
    ticks.add("animate", owner, () => log.push("animate"));
    ticks.add("input", owner, () => log.push("input"));
    timer.frameLoop(1, owner, () => log.push("entities"));
    timer.frameLoop(1, owner, () => log.push("match"));
    tweens.to(target, { x: 1 }, 1, { onDone: () => log.push("tween") });
    timer.once(1, owner, () => {
      log.push("timer");
      timer.callLater(owner, () => log.push("later"));
    });
    await ticks.step();
    ticks.remove("animate", owner);
    ticks.remove("input", owner);
    expect(log).toEqual(["input", "timer", "later", "tween", "entities", "match", "animate"]);
  });

  it("continue after each pause has been resumed", async () => {
    const start = timer.now;
    timer.pause();
    timer.pause();
    timer.resume();
    await ticks.step(3);
    expect(timer.now).toBe(start);
    timer.resume();
    await ticks.step(3);
    expect(timer.now).toBe(start + 50);
  });

  it("continue after an error in a handler", async () => {
    const report = vi.spyOn(console, "error").mockImplementation(() => {});
    const run = vi.fn();
    timer.once(0, owner, () => {
      throw new Error("broken");
    });
    timer.once(0, owner, run);
    await ticks.step();
    expect(run).toHaveBeenCalled();
    expect(report).toHaveBeenCalledOnce();
    report.mockRestore();
  });
});
