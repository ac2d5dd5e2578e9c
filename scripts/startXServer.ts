import { spawn } from "node:child_process";
import { once } from "node:events";
import { findProgram } from "./findProgram.ts";

/** Starts a virtual display, for programs that need one. */
export async function startXServer(): Promise<{ display: string; stop(): void }> {
  const program = findProgram("Xvfb");
  if (!program) throw new Error("There is no display, and no Xvfb to stand in for it (Debian: apt install xvfb).");
  const child = spawn(program, ["-displayfd", "1", "-nolisten", "tcp"], { stdio: ["ignore", "pipe", "ignore"] });
  const [number] = (await once(child.stdout, "data")) as [Buffer];
  return { display: `:${number.toString().trim()}`, stop: () => child.kill() };
}
