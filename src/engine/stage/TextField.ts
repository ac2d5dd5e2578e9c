import { Label } from "./Label.ts";

/** A text that the player edits. Event: "input". */
export class TextField extends Label {
  promptColor = "#a0a0a0";
  multiline = false;
  editable = true;
  #prompt = "";
  #maxChars = 0;
  #focus = false;

  /** Shown while the text is empty. */
  get prompt(): string {
    return this.#prompt;
  }
  set prompt(value: string) {
    this.#prompt = value;
    this.textChanged();
  }

  /** 0: any number. */
  get maxChars(): number {
    return this.#maxChars;
  }
  set maxChars(value: number) {
    this.#maxChars = value;
  }

  /** True while it is being edited; setting it opens or closes the keyboard. */
  get focus(): boolean {
    return this.#focus;
  }
  set focus(value: boolean) {
    if (this.#focus === value) return;
    this.#focus = value;
    this.event(value ? "focus" : "blur");
  }

  get showsPrompt(): boolean {
    return !this.text;
  }

  /** What the player typed, cut to the allowed length. */
  type(text: string): void {
    const plain = this.multiline ? text : text.replaceAll(/[\r\n]/g, "");
    this.text = this.#maxChars ? [...plain].slice(0, this.#maxChars).join("") : plain;
    this.event("input");
  }

  protected override shownText(): string {
    return this.text || this.#prompt;
  }
}
