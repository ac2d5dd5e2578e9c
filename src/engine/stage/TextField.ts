import { Label } from "./Label.ts";

/** An editable text. Events: "input", "focus", "blur". */
export class TextField extends Label {
  /** The field that is being edited. */
  static focused: TextField | undefined;

  multiline = false;
  editable = true;
  /** 0: no limit */
  maxChars = 0;
  private _prompt = "";
  private _promptColor = "#a0a0a0";

  constructor() {
    super();
    this.mouseEnabled = true;
  }

  /** Shown while the text is empty. */
  get prompt(): string {
    return this._prompt;
  }
  set prompt(value: string) {
    this._prompt = value;
    this.textChanged();
  }
  get promptColor(): string {
    return this._promptColor;
  }
  set promptColor(value: string) {
    this._promptColor = value;
    this.invalidate();
  }
  get showsPrompt(): boolean {
    return !this.text;
  }

  /** Whether it is being edited. Setting it opens or closes the keyboard. */
  get focus(): boolean {
    return TextField.focused === this;
  }
  set focus(value: boolean) {
    if (this.focus === value) return;
    const before = TextField.focused;
    TextField.focused = value ? this : undefined;
    before?.invalidate();
    this.invalidate();
    before?.event("blur");
    if (value) this.event("focus");
  }

  /** Sets the text that the player typed, within the limits of the field. */
  type(text: string): void {
    const plain = this.multiline ? text : text.replaceAll(/[\r\n]/g, "");
    // Counts code points, as the player does.
    this.text = this.maxChars ? Array.from(plain).slice(0, this.maxChars).join("") : plain;
    this.event("input");
  }

  protected override shownText(): string {
    return this.text || this._prompt;
  }

  protected override onDestroyed(): void {
    this.focus = false;
  }
}
