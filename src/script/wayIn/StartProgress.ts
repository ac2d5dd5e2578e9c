import { UserData } from "../../account/UserData.ts";

/** Full and least width of the bar in pixels. */
const BAR_WIDTH = 1181;
const LEAST_WIDTH = 10;

interface SubPackageEntry {
  readonly name: string;
  /** Progress from 0 to 1. */
  pro: number;
}

/** Total progress of the start-up: sub-packages of the channel and common files. */
export class StartProgress {
  readonly packages: readonly SubPackageEntry[];
  private others = 0;

  /** `onChange` receives the width of the bar. */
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

  /** Sets the progress of the common files. */
  setOthers(share: number): void {
    this.others = share;
    if (this.packages.length) this.showTotal();
    else this.show(share);
  }

  /** Shows a progress without the packages. */
  show(share: number): void {
    this.showWidth(share * BAR_WIDTH);
  }

  /** For new players the packages count as the first half, since a scene follows. */
  private showTotal(): void {
    const sum = this.packages.reduce((total, { pro }) => total + pro, this.others);
    const width = (sum / (this.packages.length + 1)) * BAR_WIDTH;
    this.showWidth(UserData.instance.isnoviciate ? width - BAR_WIDTH / 2 : width);
  }

  private showWidth(width: number): void {
    this.onChange(Math.min(BAR_WIDTH, Math.max(LEAST_WIDTH, width)));
  }
}
