const down = new Set<number>();

if (typeof addEventListener === "function" && typeof document !== "undefined") {
  addEventListener("keydown", (event) => {
    if (!(event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement)) down.add(event.keyCode);
  });
  addEventListener("keyup", (event) => down.delete(event.keyCode));
  addEventListener("blur", () => down.clear());
}

/** Which keys are held now, by key code. */
export const keyboard = {
  isDown: (code: number): boolean => down.has(code),
  press(code: number): void {
    down.add(code);
  },
  release(code: number): void {
    down.delete(code);
  },
};
