const down = new Set<number>();
/** Keys pressed since the last `takePress`. */
const fresh = new Set<number>();

function press(code: number): void {
  if (!down.has(code)) fresh.add(code);
  down.add(code);
}

if (typeof addEventListener === "function" && typeof document !== "undefined") {
  addEventListener("keydown", (event) => {
    if (!(event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement))
      press(event.keyCode);
  });
  addEventListener("keyup", (event) => down.delete(event.keyCode));
  addEventListener("blur", () => down.clear());
}

/** Keys that are held down, by key code. */
export const keyboard = {
  isDown: (code: number): boolean => down.has(code),
  /** Whether the key was pressed since the last call, even if it was released since. */
  takePress: (code: number): boolean => fresh.delete(code),
  press,
  release(code: number): void {
    down.delete(code);
  },
};
