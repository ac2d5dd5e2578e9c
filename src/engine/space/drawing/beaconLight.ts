import { Color } from "three";

const MAX_BEACONS = 16;

/** Current light of each beacon of the scene; black when it is off. The last one is for vertices without a beacon. */
export const beaconLight = { value: Array.from({ length: MAX_BEACONS }, () => new Color(0, 0, 0)) };

/**
 * For vertex shaders, after the colours: sets `vBeacon`, the beacon light on this vertex. Its opacity encodes the
 * beacon's index and the strength.
 */
export const READ_BEACON = `
#ifdef USE_COLOR_ALPHA
  float storedBeacon = color.a * ${MAX_BEACONS}.0;
  float beaconShare = clamp((fract(storedBeacon) - 0.02) / 0.96, 0.0, 1.0);
  vBeacon = beaconLight[min(int(storedBeacon), ${MAX_BEACONS - 1})] * beaconShare;
  vColor.a = 1.0;
#else
  vBeacon = vec3(0.0);
#endif
`;
