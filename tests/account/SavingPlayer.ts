import { setTimeout as wait } from "node:timers/promises";
import { ResultCode } from "../../server/Refusal.ts";
import type { Reply, ServerCaller } from "./ServerCaller.ts";

const MODULES = ["currencyInfo", "itemInfo"];
/** Every so many saves one is lost, and after so many the player looks what is there. */
const [LOST, LOOKS] = [5, 10];
/** ms after an answer that didn't come. */
const BREATH = 20;

/** Counts up in the save, and looks whether the servers keep it. */
export class SavingPlayer {
  /** Saves that a server said it has. */
  acknowledged = 0;
  /** Saves that were gone, came back older or in part, or were refused. */
  readonly faults: string[] = [];
  private token = "";
  private count = 0;
  private lastAcknowledged = 0;
  private sent = 0;

  /** `anyServer`: the address of the one that gets the next request. */
  constructor(
    private readonly name: string,
    private readonly caller: ServerCaller,
    private readonly anyServer: () => string,
  ) {}

  async play(saves: number): Promise<void> {
    this.token = (await this.insist<{ token: string }>("login/account", { username: this.name })).token;
    while (this.acknowledged < saves) {
      // This one may arrive after the next, and nobody hears its answer.
      if (this.count % LOST === 0) void this.ask(...this.nextSave());
      await this.save();
      if (this.acknowledged % LOOKS === 0) await this.look();
    }
    await this.look();
  }

  private nextSave(): [path: string, input: unknown, sent: number] {
    this.count++;
    this.sent = Math.max(Date.now(), this.sent + 1);
    const data = JSON.stringify({ count: this.count });
    return ["storage/set", { modules: MODULES.map((module) => ({ module, data })) }, this.sent];
  }

  /** Nobody sends the same again after a failure: the next save holds all that this one did. */
  private async save(): Promise<void> {
    const reply = await this.ask(...this.nextSave());
    if (!reply) return;
    if (reply.code !== ResultCode.success)
      return void this.faults.push(`${this.name}: save ${this.count} was refused with ${reply.code}`);
    this.acknowledged++;
    this.lastAcknowledged = this.count;
  }

  private async look(): Promise<void> {
    const stored = await this.insist<{ data: string }[]>("storage/get", { modules: MODULES });
    const [one, other] = stored.map(({ data }) => (data ? (JSON.parse(data) as { count: number }).count : 0));
    if (one === other && one >= this.lastAcknowledged && one <= this.count) return;
    this.faults.push(`${this.name}: ${one} and ${other} came back after save ${this.lastAcknowledged}`);
  }

  private async ask(path: string, input: unknown, sent?: number): Promise<Reply | undefined> {
    const reply = await this.caller.call(this.anyServer(), path, input, this.token, sent).catch(() => undefined);
    if (reply && reply.code !== ResultCode.serverFault) return reply;
    await wait(BREATH);
    return undefined;
  }

  private async insist<Result>(path: string, input: unknown): Promise<Result> {
    for (;;) {
      const reply = await this.ask(path, input);
      if (reply) return reply.result as Result;
    }
  }
}
