import type { Match } from "../../src/world/Match.ts";

/** Up on the stick is always north: so a stand-in's match doesn't hang on how the picture turns. The camera feels the thumb that would lead there. Not for who touches the real stick. */
export function steerByMap({ mapMgr }: Match): void {
  const { cameraScript } = mapMgr;
  const feel = cameraScript.steer.bind(cameraScript);
  const steer = (thumb: number | undefined): number => {
    feel(thumb === undefined ? undefined : thumb - cameraScript.body.transform.localRotationEuler.y);
    return 0;
  };
  Object.assign(cameraScript, { steer });
  Object.defineProperty(cameraScript, "turnedAtRest", { value: 0 });
}
