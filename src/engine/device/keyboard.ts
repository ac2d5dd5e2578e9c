const down = new Set<number>();
/** Went down since somebody asked. */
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

/** Which keys are held now, by key code. */
export const keyboard = {
  isDown: (code: number): boolean => down.has(code),
  /** Whether it has gone down since this was last asked, be it for less than a tick. */
  takePress: (code: number): boolean => fresh.delete(code),
  press,
  release(code: number): void {
    down.delete(code);
  },
};
