import { spawn, type ChildProcess } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { freePort } from "../../scripts/freePort.ts";

const script = fileURLToPath(new URL("serveGame.ts", import.meta.url));

/** A game server that can be killed and started again, with its store and port. */
export class ServerProcess {
  private readonly folder = mkdtempSync(join(tmpdir(), "players-"));
  private port = 0;
  private child: ChildProcess | undefined;

  /** `store`: the address of a shared one; without it the server has a file of its own. */
  constructor(private readonly store = join(this.folder, "players.db")) {}

  get address(): string {
    return `http://127.0.0.1:${this.port}`;
  }

  /** `ahead`: ms by which its clock is fast. */
  async start(ahead = 0): Promise<void> {
    this.port ||= await freePort();
    this.child = spawn(process.execPath, ["--import", "tsx", script, this.store, String(this.port), String(ahead)], {
      stdio: ["ignore", "pipe", "inherit", "ipc"],
    });
    await once(this.child.stdout!, "data");
  }

  /** ms of the processor's time that it has taken so far. */
  async workTime(): Promise<number> {
    this.child!.send("time");
    const [{ user, system }] = (await once(this.child!, "message")) as [NodeJS.CpuUsage];
    return (user + system) / 1000;
  }

  /** At once, whatever it is doing. */
  async kill(): Promise<void> {
    if (!this.child) return;
    const gone = once(this.child, "exit");
    this.child.kill("SIGKILL");
    await gone;
    this.child = undefined;
  }

  async remove(): Promise<void> {
    await this.kill();
    rmSync(this.folder, { recursive: true });
  }
}
