export interface DeviceInfo {
  /** "PC" for devices that have a keyboard, else "phone" */
  brand: string;
  model: string;
  system: string;
  windowWidth: number;
  windowHeight: number;
  screenWidth: number;
  screenHeight: number;
}

type Callback = () => void;
const shown = new Set<Callback>();
const hidden = new Set<Callback>();
const page = typeof document === "undefined" ? undefined : document;

page?.addEventListener("visibilitychange", () => {
  for (const callback of page.hidden ? hidden : shown) callback();
});

const FINGERS_ONLY = "(hover: none) and (pointer: coarse)";
/** Some phones send the user agent of a computer, so the kind of pointer counts, too. */
const onPhone = (agent: string) => /Android|iPhone|iPad|Mobile/i.test(agent) || matchMedia(FINGERS_ONLY).matches;

/** Properties of the device that the game runs on. */
export const device = {
  get info(): DeviceInfo {
    const agent = page ? navigator.userAgent : "";
    const phone = page !== undefined && onPhone(agent);
    return {
      brand: phone ? "phone" : "PC",
      model: phone ? (/\(([^;)]+;[^;)]+)/.exec(agent)?.[1] ?? "phone") : "PC",
      system: /\(([^)]*)\)/.exec(agent)?.[1] ?? "",
      windowWidth: page ? innerWidth : 1334,
      windowHeight: page ? innerHeight : 750,
      screenWidth: page ? screen.width : 1334,
      screenHeight: page ? screen.height : 750,
    };
  },
  /** Registers a callback for when the page becomes visible. */
  onShow(callback: Callback): void {
    shown.add(callback);
  },
  onHide(callback: Callback): void {
    hidden.add(callback);
  },
  /** Does nothing on devices that can't vibrate. */
  vibrate(ms: number): void {
    if (page) navigator.vibrate?.(ms);
  },
  /** Parameter of the page's address. */
  query(name: string): string | null {
    return page ? new URLSearchParams(location.search).get(name) : null;
  },
};
