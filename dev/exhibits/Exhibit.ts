/** An entry of the developers' page. */
export interface Exhibit {
  /** Name in the list and in the page's address, such as "layout/view/IndexViewUI". */
  name: string;
  /** Shows it on the empty stage. Returns a function that cleans up everything outside of the stage. */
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
