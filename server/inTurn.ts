import type { IncomingMessage, ServerResponse } from "node:http";
import type { Socket } from "node:net";

type Handler = (request: IncomingMessage, response: ServerResponse) => void;

/**
 * Answers the requests of a connection one after another. Thousands may arrive at once, and each open answer needs an
 * open file.
 */
export function inTurn(handle: Handler): Handler {
  const lastAnswers = new WeakMap<Socket, Promise<unknown>>();
  return async (request, response) => {
    const { socket } = request;
    const before = lastAnswers.get(socket);
    lastAnswers.set(socket, new Promise((end) => response.once("close", end)));
    if (before) await before;
    if (!socket.destroyed) handle(request, response);
  };
}
