import { execFileSync, spawn } from "node:child_process";
import { once } from "node:events";
import { chownSync, existsSync, mkdtempSync, readdirSync } from "node:fs";
import { tmpdir } from "node:os";
import { delimiter, join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import pg from "pg";
import { freePort } from "./freePort.ts";

/** Folder of Debian's packages, by version. */
const DEBIAN_FOLDER = "/usr/lib/postgresql";
/** Stops the database and deletes its folder when the standard input closes, even after a crash of the test. */
const GUARD_SCRIPT = `"$0" -D "$@" & read -r _; kill -INT $!; wait $!; rm -r "$1"`;

export interface RunningPostgres {
  address: string;
  /** False for a replacement that runs one query at a time, so that its speed means nothing. */
  isInstalled: boolean;
  stop(): Promise<void>;
}

function findPrograms(): string | undefined {
  const versions = existsSync(DEBIAN_FOLDER)
    ? readdirSync(DEBIAN_FOLDER).toSorted((a, b) => Number(b) - Number(a))
    : [];
  const folders = [
    ...versions.map((version) => join(DEBIAN_FOLDER, version, "bin")),
    ...(process.env.PATH ?? "").split(delimiter),
  ];
  return folders.find((folder) => existsSync(join(folder, "initdb")) && existsSync(join(folder, "postgres")));
}

/** PostgreSQL refuses to run as root. */
function user(): { uid?: number; gid?: number } {
  if (process.getuid?.() !== 0) return {};
  const id = (flag: string) => Number(execFileSync("id", [flag, "nobody"], { encoding: "utf8" }));
  return { uid: id("-u"), gid: id("-g") };
}

async function untilReady(address: string, tries = 100): Promise<void> {
  const client = new pg.Client(address);
  try {
    await client.connect();
    await client.end();
  } catch (error) {
    if (!tries) throw error;
    await wait(100);
    await untilReady(address, tries - 1);
  }
}

async function startInstalled(programs: string): Promise<RunningPostgres> {
  const folder = mkdtempSync(join(tmpdir(), "postgres-"));
  const owner = user();
  if (owner.uid) chownSync(folder, owner.uid, owner.gid!);
  execFileSync(
    join(programs, "initdb"),
    ["-D", folder, "-U", "castle", "-A", "trust", "-E", "UTF8", "--locale=C", "--no-sync"],
    { ...owner, cwd: folder, stdio: "pipe" },
  );
  const port = await freePort();
  const settings = ["-h", "127.0.0.1", "-p", String(port), "-k", "", "-c", "log_min_messages=panic"];
  const child = spawn("sh", ["-c", GUARD_SCRIPT, join(programs, "postgres"), folder, ...settings], {
    ...owner,
    cwd: folder,
    detached: true,
    stdio: ["pipe", "ignore", "ignore"],
  });
  const gone = once(child, "exit");
  const address = `postgres://castle@127.0.0.1:${port}/postgres`;
  await untilReady(address);
  return {
    address,
    isInstalled: true,
    async stop() {
      child.stdin.end();
      await gone;
    },
  };
}

async function startInNode(): Promise<RunningPostgres> {
  const { PGlite } = await import("@electric-sql/pglite");
  const { PGLiteSocketServer } = await import("@electric-sql/pglite-socket");
  const [db, port] = [await PGlite.create(), await freePort()];
  const server = new PGLiteSocketServer({ db, port, maxConnections: 100 });
  await server.start();
  return {
    address: `postgres://postgres@127.0.0.1:${port}/postgres`,
    isInstalled: false,
    async stop() {
      await server.stop();
      await db.close();
    },
  };
}

/** Starts an empty PostgreSQL: the installed one, else a replacement inside this process. Deleted afterwards. */
export function startPostgres(): Promise<RunningPostgres> {
  const programs = findPrograms();
  return programs ? startInstalled(programs) : startInNode();
}
