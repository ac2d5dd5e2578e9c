/** The row of buff icons; its ten slots are counted from 1. */
export interface BuffBoxService {
  setBuffIcon(slot: number, picture: string): void;
  /** Share of the buff's time, 0 to 1; -1 shows none. Slot -1 is nowhere. */
  drawBuffMask(slot: number, share: number): void;
  setBuffIconNum(count: number): void;
}
