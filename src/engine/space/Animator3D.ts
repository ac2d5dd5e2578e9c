import { type AnimationAction, type AnimationClip, AnimationMixer, LoopOnce, LoopRepeat } from "three";
import { ticks } from "../time/ticks.ts";
import { timer } from "../time/timer.ts";
import type { ClipMarks } from "./ClipMarks.ts";
import type { BodyLean } from "./BodyLean.ts";
import { Component3D } from "./Component3D.ts";
import type { HeadTurn } from "./HeadTurn.ts";
import { movedNodes } from "./movedNodes.ts";
import type { Node3D } from "./Node3D.ts";

/** A clip that contributes to the pose. */
interface Layer {
  action: AnimationAction;
  /** Weight when the current fade began. */
  from: number;
}

/** Additional speed of a clip that makes up for a hold. */
const CATCH_UP_RATE = 0.5;

/** Fade to and from habits, as a share of the new clip. */
const HABIT_FADE_SHARE = 0.1;

/** Advances a clip without posing the body, as the mixer would. */
function run(action: AnimationAction, seconds: number): void {
  if (action.paused) return;
  const { duration } = action.getClip();
  const time = action.time + seconds;
  if (action.loop === LoopRepeat) action.time = duration ? ((time % duration) + duration) % duration : 0;
  else {
    action.time = Math.min(duration, Math.max(0, time));
    action.paused = time >= duration || time < 0;
  }
}

/** Whether the clips of this animator move bones. */
function hasBones({ object, children }: Node3D): boolean {
  return "isBone" in object || children.some((child) => !child.getComponent(Animator3D) && hasBones(child));
}

/**
 * Plays the clips of a model and sends the events marked in them, such as "step". Bodies are posed only when needed.
 */
export class Animator3D extends Component3D {
  /** Playback rate. */
  speed = 1;
  /** Whether `pose` and `show` update the pose, instead of each tick. True for models with bones. */
  isLazy = false;
  /** Turns the head on top of the clip. */
  headTurn: HeadTurn | undefined;
  /** Tilts the body on top of the clip. */
  lean: BodyLean | undefined;
  private mixer!: AnimationMixer;
  /** Whether the pose is outdated. */
  private isLate = false;
  /** The newest clip comes last. */
  private layers: Layer[] = [];
  /** Progress of the fade to the newest clip, from 0 to 1. */
  private fadeShare = 1;
  /** Change of `fadeShare` in a second. */
  private fadeSpeed = 0;
  /** Remaining time of `hold`, in seconds. */
  private holdTime = 0;
  /** Time that the clip lags behind because of `hold`, in seconds. */
  private delay = 0;
  /** Number of times the newest clip has looped. */
  private rounds = 0;
  /** Clip that follows the current habit or transition. */
  private nextClip: string | undefined;
  /** Marks of the newest clip. */
  private currentMarks: ClipMarks = {};

  constructor(
    private readonly clips: readonly AnimationClip[] = [],
    private readonly marks: Readonly<Record<string, ClipMarks>> = {},
    /** Clip that starts whenever the node is enabled. */
    public autoplay?: string,
  ) {
    super();
  }

  get clipNames(): string[] {
    return this.clips.map(({ name }) => name);
  }

  /** The current clip, or the last one. */
  get clip(): string | undefined {
    return this.layers.at(-1)?.action.getClip().name;
  }

  /** Length in ms; 0 for an unknown clip. */
  length(clip: string): number {
    return (this.find(clip)?.duration ?? 0) * 1000;
  }

  /** Plays a clip from a share of its length, 0 to 1. Ignores unknown clips. */
  play(clip: string, start = 0): void {
    this.start(clip, start, 0);
  }

  /** Plays a clip while the previous pose fades out over a share of the clip's length. */
  crossFade(clip: string, share = 0.1, start = 0): void {
    this.start(clip, start, this.layers.length ? share : 0);
  }

  /** Updates the pose of the bones. Called before their positions are read. */
  pose(): void {
    this.headTurn?.undo();
    this.lean?.undo();
    if (!this.isLate) return;
    this.isLate = false;
    this.mixer.update(0);
    movedNodes.add(this.node.object);
  }

  /** Whether the clip is frozen by `hold`. */
  get isHeld(): boolean {
    return this.holdTime > 0;
  }

  /** Freezes the clip for a moment, as for a blow that hits; afterwards it catches up. Another clip ends it. */
  hold(ms: number): void {
    this.holdTime = ms / 1000;
  }

  /** Resets the animator for the next user of a pooled model. */
  straighten(): void {
    this.headTurn?.undo();
    this.lean?.undo();
    this.headTurn = this.lean = undefined;
    for (const { action } of this.layers) action.stop();
    this.layers = [];
    this.fadeShare = 1;
  }

  /** Updates the pose including the turn of the head and the lean. Called before the model is drawn. */
  show(): void {
    this.pose();
    this.headTurn?.apply();
    this.lean?.apply();
  }

  override onAwake(): void {
    this.mixer = new AnimationMixer(this.node.object);
    this.isLazy = hasBones(this.node);
  }

  override onEnable(): void {
    this.node.scene?.animators.add(this);
    ticks.add("animate", this, () => this.advance(timer.delta / 1000));
    if (this.autoplay) this.play(this.autoplay);
  }

  override onDisable(): void {
    this.node.scene?.animators.delete(this);
    ticks.remove("animate", this);
  }

  override onDestroy(): void {
    this.mixer.stopAllAction();
    this.mixer.uncacheRoot(this.node.object);
  }

  private find(name: string): AnimationClip | undefined {
    return this.clips.find((clip) => clip.name === name);
  }

  private start(name: string, start: number, fade: number): void {
    const clip = this.find(name);
    if (!clip) return;
    const lead = this.marks[name]?.leadIn?.[this.clip ?? ""];
    if (lead && fade && !start) {
      this.start(lead, 0, fade);
      this.nextClip = name;
      return;
    }
    this.rounds = this.holdTime = this.delay = 0;
    this.nextClip = undefined;
    this.currentMarks = this.marks[name] ?? {};
    const action = this.mixer.clipAction(clip);
    this.layers = this.layers.map((layer) => ({ action: layer.action, from: layer.action.weight }));
    const layer = this.layers.find((other) => other.action === action) ?? { action, from: 0 };
    this.layers = [...this.layers.filter((other) => other !== layer), layer];
    const { loop: loops = false } = this.currentMarks;
    action
      .reset()
      .setLoop(loops ? LoopRepeat : LoopOnce, Infinity)
      .play();
    action.clampWhenFinished = true;
    action.time = loops ? (start % 1) * clip.duration : start * clip.duration;
    this.fadeShare = 0;
    this.fadeSpeed = fade > 0 ? 1 / (fade * clip.duration) : Infinity;
    this.fade(0);
    this.change();
  }

  private change(): void {
    this.isLate = true;
    if (!this.isLazy) this.pose();
  }

  /** Advances the fade. The weights of all clips add up to 1. */
  private fade(seconds: number): void {
    if (this.fadeShare === 1) return;
    this.fadeShare = this.fadeSpeed === Infinity ? 1 : Math.min(1, this.fadeShare + seconds * this.fadeSpeed);
    const newest = this.layers.at(-1)!;
    for (const layer of this.layers) {
      const rest = layer.from * (1 - this.fadeShare);
      layer.action.setEffectiveWeight(layer === newest ? this.fadeShare + rest : rest);
    }
    if (this.fadeShare < 1) return;
    for (const layer of this.layers) if (layer !== newest) layer.action.stop();
    this.layers = [newest];
  }

  /** Time by which the clip advances, including hold and catching up, in seconds. */
  private progress(passed: number): number {
    const still = Math.min(this.holdTime, passed);
    const more = still ? -still : Math.min(this.delay, passed * CATCH_UP_RATE);
    this.holdTime -= still;
    this.delay -= more;
    return passed + more;
  }

  private advance(passed: number): void {
    const action = this.layers.at(-1)?.action;
    if (!action || (action.paused && this.fadeShare === 1)) return;
    const seconds = this.progress(passed);
    if (seconds === 0) return;
    this.fade(seconds);
    const before = action.time;
    for (const layer of this.layers) run(layer.action, seconds * this.speed);
    this.change();
    // An event listener may start another clip.
    const { events, habit } = this.currentMarks;
    if (events) this.sendEvents(events, action, before);
    if (this.nextClip !== undefined) this.endHabit(action, before);
    else if (habit) this.followHabit(habit, action, before);
  }

  private endHabit(action: AnimationAction, before: number): void {
    if (action.paused || action.time < before) this.start(this.nextClip!, 0, HABIT_FADE_SHARE);
  }

  private followHabit({ clip, after }: NonNullable<ClipMarks["habit"]>, action: AnimationAction, before: number): void {
    if (action.time >= before || ++this.rounds < after) return;
    const { name } = action.getClip();
    this.start(clip, 0, HABIT_FADE_SHARE);
    this.nextClip = name;
  }

  private sendEvents(events: NonNullable<ClipMarks["events"]>, action: AnimationAction, before: number): void {
    const { time } = action;
    for (const { at, name } of events) {
      const passed =
        time < before ? at >= before || at < time : at >= before && (at < time || (action.paused && at <= time));
      if (passed) this.event(name);
    }
  }
}
