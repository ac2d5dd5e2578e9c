import { spawn, type ChildProcess } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { freePort } from "../../scripts/freePort.ts";

const script = fileURLToPath(new URL("serveGame.ts", import.meta.url));

/** A game server in a process of its own, which can be killed and restarted with its store and port. */
export class ServerProcess {
  private readonly folder = mkdtempSync(join(tmpdir(), "players-"));
  private port = 0;
  private child: ChildProcess | undefined;

  /** `store`: address of a shared database; by default the server has a file of its own. */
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

  /** Processor time used so far, in ms. */
  async workTime(): Promise<number> {
    this.child!.send("time");
    const [{ user, system }] = (await once(this.child!, "message")) as [NodeJS.CpuUsage];
    return (user + system) / 1000;
  }

  /** Kills the process without letting it finish its work. */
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
