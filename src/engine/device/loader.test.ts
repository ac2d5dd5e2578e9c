import { describe, expect, it, vi } from "vitest";
import { SilentSite } from "./fetchBytes.ts";
import { loader } from "./loader.ts";

const bytes = (value: unknown) => new TextEncoder().encode(JSON.stringify(value)).buffer;

describe("loader", () => {
  it("fetches each file once, tries a failing one three times and says whether all arrived", async () => {
    vi.useFakeTimers();
    const report = vi.spyOn(console, "error").mockImplementation(() => {});
    const asked: string[] = [];
    let shaky = 0;
    loader.source = async (url) => {
      asked.push(url);
      if (url === "gone" || (url === "shaky" && ++shaky < 3)) throw new Error("lost");
      return bytes({ url });
    };
    const shares: number[] = [];
    const item = (url: string) => ({ url, type: "json" as const });
    const done = vi.fn();
    const loading = loader.load([item("a"), item("shaky"), item("gone"), item("a")], {
      onProgress: (share) => shares.push(share),
      onDone: done,
    });
    await vi.runAllTimersAsync();
    expect(await loading).toBe(false);
    expect(done.mock.calls).toEqual([[false]]);
    expect(shares).toEqual([0.25, 0.5, 0.75, 1]);
    expect(asked.toSorted()).toEqual(["a", "gone", "gone", "gone", "shaky", "shaky", "shaky"]);
    expect(loader.get("shaky")).toEqual({ url: "shaky" });
    expect(loader.isLoaded("gone")).toBe(false);
    expect(await loader.load([item("a")])).toBe(true);
    report.mockRestore();
    vi.useRealTimers();
  });

  it("gives up after two silent requests, with all files in the queue", async () => {
    vi.useFakeTimers();
    const report = vi.spyOn(console, "error").mockImplementation(() => {});
    const asked: string[] = [];
    loader.limit = 2;
    loader.source = async (url) => {
      asked.push(url);
      throw new SilentSite("the site doesn't respond");
    };
    const loading = loader.load(["s1", "s2", "s3", "s4"].map((url) => ({ url, type: "json" as const })));
    await vi.runAllTimersAsync();
    expect([await loading, asked]).toEqual([false, ["s1", "s2", "s1", "s2"]]);
    loader.source = async () => bytes(1);
    expect(await loader.load([{ url: "s4", type: "json" }])).toBe(true);
    report.mockRestore();
    vi.useRealTimers();
  });

  it("keeps its limit and loads urgent files first", async () => {
    const order: string[] = [];
    let most = 0;
    let now = 0;
    loader.limit = 2;
    loader.source = async (url) => {
      order.push(url);
      most = Math.max(most, ++now);
      await new Promise((resolve) => setTimeout(resolve, 1));
      now--;
      return bytes(1);
    };
    await loader.load(
      ["1", "2", "late", "urgent"].map((url) => ({ url, type: "json" as const, priority: url === "urgent" ? 0 : 1 })),
    );
    expect(most).toBe(2);
    expect(order).toEqual(["1", "2", "urgent", "late"]);
  });

  it("reports the progress of a big file to later callers, too, and never less than before", async () => {
    const pieces: ((share: number) => void)[] = [];
    let arrive: (content: ArrayBuffer) => void = () => {};
    loader.source = (_, onShare) => {
      pieces.push(onShare!);
      return new Promise((resolve) => (arrive = resolve));
    };
    const file = { url: "big", type: "json" as const };
    void loader.load([file]);
    await Promise.resolve();
    pieces[0](0.4);
    const shares: number[] = [];
    const loading = loader.load([file], { onProgress: (share) => shares.push(share) });
    for (const share of [0.5, 0.1]) pieces[0](share);
    arrive(bytes(1));
    await loading;
    expect(shares).toEqual([0.5, 0.5, 1]);
  });
});
