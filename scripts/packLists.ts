/** What neighbours in a list have much in common in. Colours and the like pack better as they are. */
const EVEN = ["POSITION", "NORMAL", "TEXCOORD_0"];
const WORDS = { 1: Uint8Array, 2: Uint16Array, 4: Uint32Array } as const;
type Word = keyof typeof WORDS;
/** Bytes of a number, by the file format's kinds. */
const SIZES: Readonly<Record<number, Word>> = { 5120: 1, 5121: 1, 5122: 2, 5123: 2, 5125: 4, 5126: 4 };
/** Bytes of the file before its description, and of the second part's own head. */
const HEAD = 20;
const PART = 8;

interface View {
  byteOffset?: number;
  byteLength: number;
  byteStride?: number;
  extras?: { word: Word };
}

interface Description {
  accessors?: { bufferView: number; componentType: number }[];
  bufferViews?: View[];
  meshes?: { primitives: { attributes: Record<string, number>; indices?: number }[] }[];
}

/** Each column by itself, and of each number only the way from the one before it: small ones have no sign in front, but at their end. */
function stepsOf(bytes: Uint8Array, word: Word, columns: number): Uint8Array {
  const values = new WORDS[word](Uint8Array.from(bytes).buffer);
  const steps = new WORDS[word](values.length);
  const rows = values.length / columns;
  const unused = 32 - word * 8;
  for (let column = 0; column < columns; column++) {
    let last = 0;
    for (let row = 0; row < rows; row++) {
      const value = values[row * columns + column];
      const step = ((value - last) << unused) >> unused;
      steps[column * rows + row] = (step << 1) ^ (step >> 31);
      last = value;
    }
  }
  return new Uint8Array(steps.buffer);
}

/** The lists worth it, and the size of their numbers. One that holds numbers of several sizes stays as it is. */
function evenLists({ meshes = [], accessors = [] }: Description): Map<number, Word> {
  const lists = new Map<number, Word>();
  const mixed = new Set<number>();
  for (const { attributes, indices } of meshes.flatMap(({ primitives }) => primitives)) {
    for (const place of [indices, ...EVEN.map((name) => attributes[name])]) {
      if (place === undefined) continue;
      const { bufferView, componentType } = accessors[place];
      const word = SIZES[componentType];
      if ((lists.get(bufferView) ?? word) !== word) mixed.add(bufferView);
      lists.set(bufferView, word);
    }
  }
  for (const list of mixed) lists.delete(list);
  return lists;
}

/**
 * Stores the corners of a glTF binary's bodies so that they compress to far less; `unpackLists` of the game undoes it. Nothing is
 * lost.
 */
export function packLists(file: Buffer): Buffer {
  const end = HEAD + file.readUInt32LE(12);
  const description = JSON.parse(file.toString("utf8", HEAD, end)) as Description;
  const lists = Buffer.from(file.subarray(end));
  for (const [place, word] of evenLists(description)) {
    const view = description.bufferViews![place];
    const { byteOffset = 0, byteLength, byteStride = word } = view;
    const from = PART + byteOffset;
    lists.set(stepsOf(lists.subarray(from, from + byteLength), word, byteStride / word), from);
    view.extras = { word };
  }
  const text = Buffer.from(JSON.stringify(description));
  const padded = Buffer.concat([text, Buffer.alloc(-text.length & 3, " ")]);
  const head = Buffer.from(file.subarray(0, HEAD));
  head.writeUInt32LE(HEAD + padded.length + lists.length, 8);
  head.writeUInt32LE(padded.length, 12);
  return Buffer.concat([head, padded, lists]);
}
