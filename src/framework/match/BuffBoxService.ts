/** Row of buff icons with slots from 1 to 10. */
export interface BuffBoxService {
  setBuffIcon(slot: number, picture: string): void;
  /** `share`: elapsed part of the buff's duration from 0 to 1, or -1 for a buff without an end. Slot -1 is ignored. */
  drawBuffMask(slot: number, share: number): void;
  setBuffIconNum(count: number): void;
}
