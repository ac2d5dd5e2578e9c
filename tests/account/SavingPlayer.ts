import { setTimeout as wait } from "node:timers/promises";
import { ResultCode } from "../../server/Refusal.ts";
import type { Reply, ServerCaller } from "./ServerCaller.ts";

const MODULES = ["currencyInfo", "itemInfo"];
/** Number of saves between two whose answer the player ignores. */
const IGNORED_INTERVAL = 5;
/** Number of acknowledged saves between two checks. */
const CHECK_INTERVAL = 10;
/** ms from a failed request to the next one. */
const RETRY_DELAY = 20;

/** Stores a counter again and again, and checks that the servers keep it. */
export class SavingPlayer {
  /** Number of saves that a server has acknowledged. */
  acknowledged = 0;
  /** Descriptions of saves that were lost, outdated, incomplete or refused. */
  readonly faults: string[] = [];
  private token = "";
  private count = 0;
  private lastAcknowledged = 0;
  private sent = 0;

  /** `anyServer`: returns the address for the next request. */
  constructor(
    private readonly name: string,
    private readonly caller: ServerCaller,
    private readonly anyServer: () => string,
  ) {}

  async play(saves: number): Promise<void> {
    this.token = (await this.askUntilAnswered<{ token: string }>("login/account", { username: this.name })).token;
    while (this.acknowledged < saves) {
      // This save may arrive after the next one.
      if (this.count % IGNORED_INTERVAL === 0) void this.ask(...this.nextSave());
      await this.save();
      if (this.acknowledged % CHECK_INTERVAL === 0) await this.check();
    }
    await this.check();
  }

  private nextSave(): [path: string, input: unknown, sent: number] {
    this.count++;
    this.sent = Math.max(Date.now(), this.sent + 1);
    const data = JSON.stringify({ count: this.count });
    return ["storage/set", { modules: MODULES.map((module) => ({ module, data })) }, this.sent];
  }

  /** Sends a save once. After a failure the next save contains the same data. */
  private async save(): Promise<void> {
    const reply = await this.ask(...this.nextSave());
    if (!reply) return;
    if (reply.code !== ResultCode.success)
      return void this.faults.push(`${this.name}: save ${this.count} was refused with ${reply.code}`);
    this.acknowledged++;
    this.lastAcknowledged = this.count;
  }

  private async check(): Promise<void> {
    const stored = await this.askUntilAnswered<{ data: string }[]>("storage/get", { modules: MODULES });
    const [one, other] = stored.map(({ data }) => (data ? (JSON.parse(data) as { count: number }).count : 0));
    if (one === other && one >= this.lastAcknowledged && one <= this.count) return;
    this.faults.push(`${this.name}: ${one} and ${other} came back after save ${this.lastAcknowledged}`);
  }

  private async ask(path: string, input: unknown, sent?: number): Promise<Reply | undefined> {
    const reply = await this.caller.call(this.anyServer(), path, input, this.token, sent).catch(() => undefined);
    if (reply && reply.code !== ResultCode.serverFault) return reply;
    await wait(RETRY_DELAY);
    return undefined;
  }

  private async askUntilAnswered<Result>(path: string, input: unknown): Promise<Result> {
    for (;;) {
      const reply = await this.ask(path, input);
      if (reply) return reply.result as Result;
    }
  }
}
