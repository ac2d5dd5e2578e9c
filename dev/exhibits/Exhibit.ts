/** One thing to look at. */
export interface Exhibit {
  /** As in the page's address, such as "layout/view/IndexViewUI". */
  name: string;
  /** Puts it on the empty stage; the answer takes away what the stage itself doesn't. */
  show(controls: Controls): Promise<void | (() => void)>;
}

/** The row of buttons above the stage. */
export class Controls {
  constructor(private readonly row: HTMLElement) {}

  clear(): void {
    this.row.replaceChildren();
  }

  button(text: string, press: () => unknown): void {
    const button = document.createElement("button");
    button.textContent = text;
    button.addEventListener("click", press);
    this.row.append(button);
  }

  note(text: string): void {
    this.row.append(text);
  }
}
