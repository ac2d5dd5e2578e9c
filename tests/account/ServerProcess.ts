import { spawn, type ChildProcess } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { createServer, type AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";

const script = fileURLToPath(new URL("serveGame.ts", import.meta.url));

/** A game server that can be killed and started again, with its database and port. */
export class ServerProcess {
  private readonly folder = mkdtempSync(join(tmpdir(), "players-"));
  private port = 0;
  private child: ChildProcess | undefined;

  get address(): string {
    return `http://127.0.0.1:${this.port}`;
  }

  /** `ahead`: ms by which its clock is fast. */
  async start(ahead = 0): Promise<void> {
    this.port ||= await freePort();
    const file = join(this.folder, "players.db");
    this.child = spawn(process.execPath, ["--import", "tsx", script, file, String(this.port), String(ahead)], {
      stdio: ["ignore", "pipe", "inherit"],
    });
    await once(this.child.stdout!, "data");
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

async function freePort(): Promise<number> {
  const probe = createServer().listen(0, "127.0.0.1");
  await once(probe, "listening");
  const { port } = probe.address() as AddressInfo;
  probe.close();
  return port;
}
