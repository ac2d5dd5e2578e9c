/** What a catcher knows of its targets through one of its senses. Targets are named by their place in its list. */
export class HatredSource {
  clearAllValues(_index: number): void {}
}
