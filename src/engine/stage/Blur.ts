/** Blur effect for a node's `filters`. */
export class Blur {
  constructor(readonly strength: number) {}
}
