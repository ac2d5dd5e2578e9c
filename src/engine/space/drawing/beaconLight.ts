import { Color } from "three";

const PLACES = 16;

/** What each beacon of the scene that is drawn shines with; black when it is out. The last one stands for none. */
export const beaconLight = { value: Array.from({ length: PLACES }, () => new Color(0, 0, 0)) };

/** In the vertex shader, after the colours: `vBeacon` is what falls on this corner. Its opacity holds the beacon's number and strength. */
export const READ_BEACON = `
#ifdef USE_COLOR_ALPHA
  float storedBeacon = color.a * ${PLACES}.0;
  float beaconShare = clamp((fract(storedBeacon) - 0.02) / 0.96, 0.0, 1.0);
  vBeacon = beaconLight[min(int(storedBeacon), ${PLACES - 1})] * beaconShare;
  vColor.a = 1.0;
#else
  vBeacon = vec3(0.0);
#endif
`;
