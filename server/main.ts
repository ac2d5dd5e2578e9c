import { createServer } from "node:http";
import { networkInterfaces } from "node:os";
import { fileURLToPath } from "node:url";
import compression from "compression";
import sirv from "sirv";
import { createGameServer, REQUEST_LIMIT } from "./createGameServer.ts";

const folder = (name: string) => fileURLToPath(new URL(`../${name}`, import.meta.url));

const compress = compression();
// The tables come straight from their source: a changed number counts after a reload.
const tables = sirv(folder("cfg"), { dev: true });
// Without `dotfiles` it takes "16+.png" for a hidden file.
const site = sirv(folder("dist"), { etag: true, gzip: true, dotfiles: true });
const game = createGameServer();

const server = createServer({ maxHeaderSize: REQUEST_LIMIT }, (request, response) => {
  if (game.handle(request, response)) return;
  // The library's types are those of a larger framework; it needs no more than these.
  compress(request as never, response as never, () => {
    const notFound = () => void response.writeHead(404).end();
    if (!request.url?.startsWith("/cfg/")) return site(request, response, notFound);
    request.url = request.url.slice("/cfg".length);
    tables(request, response, notFound);
  });
});

const port = Number(process.env["PORT"] ?? 8080);
server.listen(port, () => {
  const { port } = server.address() as { port: number };
  const phones = Object.values(networkInterfaces()).flatMap((list) => list ?? []);
  const nearby = phones.find((address) => address.family === "IPv4" && !address.internal)?.address;
  console.log(`The castle is open: http://localhost:${port}`);
  if (nearby) console.log(`From a phone in the same network: http://${nearby}:${port}`);
});

for (const signal of ["SIGINT", "SIGTERM"] as const) {
  process.once(signal, () => {
    server.close(() => game.close());
    server.closeAllConnections();
  });
}
