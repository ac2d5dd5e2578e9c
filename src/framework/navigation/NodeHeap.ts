/** Priority queue of the open nodes of a search: a binary heap with the lowest score first. */
export class NodeHeap {
  private readonly nodes: Int32Array;
  /** Slot of each node. */
  private readonly slots: Int32Array;
  private size = 0;

  /** `scores`: by node. Call `update` after lowering one. */
  constructor(private readonly scores: Float64Array) {
    this.nodes = new Int32Array(scores.length);
    this.slots = new Int32Array(scores.length);
  }

  get isEmpty(): boolean {
    return this.size === 0;
  }

  clear(): void {
    this.size = 0;
  }

  push(node: number): void {
    this.rise(node, this.size++);
  }

  /** Moves a node whose score has become lower. */
  update(node: number): void {
    this.rise(node, this.slots[node]);
  }

  pop(): number {
    const first = this.nodes[0];
    const last = this.nodes[--this.size];
    if (this.size > 0) this.sink(last);
    return first;
  }

  private rise(node: number, slot: number): void {
    const { nodes, slots, scores } = this;
    const score = scores[node];
    while (slot > 0) {
      const above = ((slot + 1) >> 1) - 1;
      const parent = nodes[above];
      if (score >= scores[parent]) break;
      nodes[slot] = parent;
      slots[parent] = slot;
      slot = above;
    }
    nodes[slot] = node;
    slots[node] = slot;
  }

  /** Places a node, starting at the top. */
  private sink(node: number): void {
    const { nodes, slots, scores, size } = this;
    const score = scores[node];
    let slot = 0;
    for (let below = 1; below < size; below = 2 * slot + 1) {
      if (below + 1 < size && scores[nodes[below + 1]] < scores[nodes[below]]) below++;
      const child = nodes[below];
      if (scores[child] >= score) break;
      nodes[slot] = child;
      slots[child] = slot;
      slot = below;
    }
    nodes[slot] = node;
    slots[node] = slot;
  }
}
