import { UserData } from "../../account/UserData.ts";

/** Pixels of the full bar, and what shows from the beginning. */
const FULL = 1181;
const LEAST = 10;

interface SubPackageEntry {
  readonly name: string;
  /** From 0 to 1. */
  pro: number;
}

/** How far the start-up has come over all packages of a channel and the files that every channel loads. */
export class StartProgress {
  readonly packages: readonly SubPackageEntry[];
  private others = 0;

  /** `onChange` gets the bar's width. */
  constructor(
    names: readonly string[],
    private readonly onChange: (width: number) => void,
  ) {
    this.packages = names.map((name) => ({ name, pro: 0 }));
  }

  setPackage(entry: SubPackageEntry, percent: number): void {
    entry.pro = percent / 100;
    this.showTotal();
  }

  /** The files besides the packages. */
  setOthers(share: number): void {
    this.others = share;
    if (this.packages.length) this.showTotal();
    else this.show(share);
  }

  /** Without regard to packages. */
  show(share: number): void {
    this.showWidth(share * FULL);
  }

  /** A new player's scene follows: for him the packages are only half of the way. */
  private showTotal(): void {
    const sum = this.packages.reduce((total, { pro }) => total + pro, this.others);
    const width = (sum / (this.packages.length + 1)) * FULL;
    this.showWidth(UserData.instance.isnoviciate ? width - FULL / 2 : width);
  }

  private showWidth(width: number): void {
    this.onChange(Math.min(FULL, Math.max(LEAST, width)));
  }
}
