import { Vector3 } from "../../engine/space/Vector3.ts";
import { shortTurn } from "../../framework/geometry/shortTurn.ts";
import type { View } from "./arriveFrom.ts";
import type { CameraArm } from "./CameraArm.ts";
import { otherPreset } from "./cameraPresets.ts";
import type { Company } from "./Company.ts";
import { FightView } from "./FightView.ts";
import { Glide } from "./Glide.ts";
import { keepWithin } from "./keepWithin.ts";
import { RoomForTwo } from "./RoomForTwo.ts";
import { Slope } from "./Slope.ts";
import type { Subject } from "./Subject.ts";
import type { ViewTurn } from "./ViewTurn.ts";

/** Metres at which figures before the camera begin to let the room show through; and with others around, or in flight: at most half of the way to the player. */
const VEIL = { least: 0.45, most: 1.5 } as const;
/** Degrees by which whom it follows may be beside the middle of the picture; above or below it; and who reels or lies there. */
const WIDEST = { stands: 20, lies: 17 } as const;
const HIGHEST = { hides: 9, hunts: 14 } as const;
const HURT = 2;
/** Degrees a tick by which the picture turns at most, unless a finger turns it; and to the other side than the thumb pushes. */
const FASTEST = { hunts: 1.65, hides: 1.5, against: 0.2 } as const;
/** Degrees by which it is late for that at most: else whom it follows would leave it. */
const LATE = 8;
/** Degrees by which it looks down at most, unless a finger wants it. */
const STEEPEST = 34;
/** Degrees by which it sees more, close behind somebody, and the share of its full distance from which it sees as ever. */
const WIDER = 13;
const ROOMY = 0.6;
/** The same while it flees, and how quickly, as a share of a tick: the hunter runs at the edge of the picture. */
const RUSH = 7;
const RUSHES = 0.05;
/** Degrees beside the middle of the picture up to which somebody is seen in any case. */
const ASIDE = 22;
/** Metres higher above a neck before a wall, from who reels. */
const RISE = 0.5;
/** Degrees more from above on who lies there: else who stands before that one hides it. */
const FROM_ABOVE = 10;
/** How quickly the view sinks to who falls, and rises again, as a share of a tick. */
const SINKS = 0.07;

/** How whom the camera follows is seen from behind, and who is near that one. */
export class ViewBehind {
  private readonly slope = new Slope();
  private readonly forTwo = new RoomForTwo();
  private readonly fightView = new FightView();
  /** Degrees from above, on their way to where they shall be; and with the stairs. */
  private readonly pitch: Glide;
  private tilt = 0;
  /** Metres over a neck, close behind it. */
  private readonly lift = new Glide(otherPreset.lift, SINKS);
  private readonly highest = new Glide(HIGHEST.hides, SINKS);
  /** Degrees that it sees more in flight. */
  private readonly rush = new Glide(0, RUSHES);

  constructor(
    private readonly subject: Subject,
    private readonly turn: ViewTurn,
    private readonly arm: CameraArm,
    private readonly company: Company,
    pitch: number,
  ) {
    this.pitch = new Glide(pitch, SINKS);
  }

  /** Called in each tick. Metres away, and above the feet where it looks; degrees from above. */
  step(radius: number, height: number, wish: number): void {
    const { subject, arm, forTwo, turn, company } = this;
    const { feet, lies, reels, hunts, preset } = subject;
    const { yaw } = turn;
    const neck = subject.followNeck();
    company.look();
    const { near, quarry } = company;
    const mayTurn = (degrees: number) => !turn.isFingered && degrees * turn.stick.side >= 0;
    // From who reels it stays as far: closer by, it would have to go round both.
    if (!reels || lies) forTwo.step({ feet, yaw, shown: yaw + this.frame, eye: arm.place, length: radius, mayTurn }, lies ? "lies" : company.isHunted && !company.fights ? "flees" : "runs", near);
    const pitch = this.pitch.to(wish + (lies ? FROM_ABOVE : 0));
    this.tilt = Math.min(Math.max(STEEPEST, pitch), pitch + this.slope.step(feet, yaw));
    const [hides, chases, tends] = [quarry.hides, quarry.chases, quarry.tends].map((is) => hunts && is);
    const place = { yaw, pitch: this.tilt, radius: radius + forTwo.metres, height, mayTurn: (degrees: number) => !reels && turn.mayTurn(degrees), hunts, hides, chases, tends, isStruck: company.isStruck, isFingered: turn.isFingered };
    const far = preset.far * (1 - this.slope.narrowness);
    arm.follow(feet, neck, place, { ...preset, far, lift: this.lift.to(preset.lift + (reels ? RISE : 0)) }, lies && !company.fights ? undefined : near[0], company.fights);
    this.fightView.step(arm.place, feet, company.fights ? near[0] : undefined, yaw, this.tilt, !hunts ? "struck" : chases ? "chases" : tends ? "tends" : "rests");
    this.highest.to(lies || reels ? HURT : HIGHEST[hunts ? "hunts" : "hides"]);
  }

  /** At the end of the arm; turned only where whom it follows would leave the picture. */
  get view(): View {
    const { place, angle, slope } = this.arm;
    const { tilt, fightView } = this;
    const below = slope - tilt;
    const { degrees } = this.forTwo;
    const aside = this.subject.lies ? angle - keepWithin(angle - degrees, WIDEST.lies) : this.frame + degrees;
    const turn = new Vector3(keepWithin(below, this.highest.value) - below, aside, 0);
    turn.lerp(new Vector3(-fightView.tilt, fightView.turn, 0), fightView.share);
    turn.x = Math.max(turn.x - tilt, -Math.max(STEEPEST, tilt));
    turn.y = this.turn.yaw + angle - Math.max(-ASIDE, Math.min(ASIDE, angle - turn.y));
    return { position: place, rotationEuler: turn };
  }

  /** The same, but for a picture that would whip round. `before`: degrees to where it looked. */
  calm({ position, rotationEuler }: View, before: number): View {
    const { subject, turn } = this;
    const turned = shortTurn(rotationEuler.y - before);
    const isAgainst = !subject.reels && turned * turn.stick.side < 0;
    const most = this.arm.calm(FASTEST[isAgainst ? "against" : subject.hunts ? "hunts" : "hides"]);
    rotationEuler.y -= Math.sign(turned) * Math.min(LATE, Math.max(0, Math.abs(turned) - most));
    return { position, rotationEuler };
  }

  /** Called in each tick. Degrees that it sees more than usually. */
  widen(): number {
    return this.rush.to(this.company.isHunted ? RUSH : 0) + WIDER * Math.max(0, 1 - this.arm.share / ROOMY);
  }

  /** Metres within which nobody stands before the picture. */
  get veil(): number {
    const { arm, company } = this;
    return company.isHunted ? Math.max(VEIL.least, Math.min(VEIL.most, arm.place.distanceTo(arm.neck) / 2)) : VEIL.least;
  }

  /** Degrees to the left by which the picture is turned to a hunter, while the player goes on looking ahead. */
  get glance(): number {
    return this.subject.hides ? this.forTwo.degrees * (1 - this.fightView.share) : 0;
  }

  /** The same by which it looks beside the view to hold whom it follows. */
  private get frame(): number {
    const { angle } = this.arm;
    return angle - keepWithin(angle, WIDEST.stands);
  }

  /** The player looks elsewhere now, and the picture stays. */
  viewTurned(degrees: number): void {
    this.arm.viewTurned(degrees);
    this.fightView.viewTurned(degrees);
  }

  /** It looks down so far at once; and a finger has tilted it by so many degrees. */
  setPitch(pitch: number): void {
    this.pitch.set(pitch);
  }

  shiftPitch(degrees: number): void {
    this.pitch.shift(degrees);
  }
}
