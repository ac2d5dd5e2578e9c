import { type AnimationAction, type AnimationClip, AnimationMixer, LoopOnce, LoopRepeat } from "three";
import { ticks } from "../time/ticks.ts";
import { timer } from "../time/timer.ts";
import type { ClipMarks } from "./ClipMarks.ts";
import type { BodyLean } from "./BodyLean.ts";
import { Component3D } from "./Component3D.ts";
import type { HeadTurn } from "./HeadTurn.ts";
import { movedNodes } from "./movedNodes.ts";
import type { Node3D } from "./Node3D.ts";

/** A clip that is heard in the pose, and its share when the present fade began. */
interface Voice {
  action: AnimationAction;
  from: number;
}

/** How much faster than usual a clip goes that makes up for a stop. */
const HASTE = 0.5;

/** Share of a habit, or of the clip after it, in which the one before fades out. */
const HABIT_FADE = 0.1;

/** Moves on in a clip, as its library would while it bends the body. */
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

/** Whether clips of this node bend a body; others that play below it have their own. */
function hasBones({ object, children }: Node3D): boolean {
  return "isBone" in object || children.some((child) => !child.getComponent(Animator3D) && hasBones(child));
}

/**
 * Plays the clips of a model. Sends the events that are marked in them, such as "step". Bending a body costs much, so it
 * is done only for who looks: `show` is called before the body is drawn, and `pose` by who asks where a bone is.
 */
export class Animator3D extends Component3D {
  /** 1 is the clip's own pace, 0 holds it. */
  speed = 1;
  /** Waits with each pose until somebody looks or asks, as bodies do. Other things move at once: others may stand on them. */
  isLazy = false;
  /** Where a head looks beyond its clip. */
  headTurn: HeadTurn | undefined;
  /** How the body tilts beyond its clip. */
  lean: BodyLean | undefined;
  private mixer!: AnimationMixer;
  /** Whether the node still has the pose of an earlier tick. */
  private isLate = false;
  /** The newest last. */
  private voices: Voice[] = [];
  /** Share of the newest that has been faded in, and what is added to it each second. */
  private faded = 1;
  private fadeSpeed = 0;
  /** Seconds for which the clip stops short, and by which it is late. */
  private held = 0;
  private late = 0;
  /** Rounds of the newest clip so far. */
  private rounds = 0;
  /** The clip that goes on when its habit, or what leads to it, is over. */
  private kept: string | undefined;
  /** Of the newest clip. */
  private present: ClipMarks = {};

  constructor(
    private readonly clips: readonly AnimationClip[] = [],
    private readonly marks: Readonly<Record<string, ClipMarks>> = {},
    /** Starts whenever the node is turned on. */
    public autoplay?: string,
  ) {
    super();
  }

  get clipNames(): string[] {
    return this.clips.map(({ name }) => name);
  }

  /** The clip that plays, or that played last. */
  get clip(): string | undefined {
    return this.voices.at(-1)?.action.getClip().name;
  }

  /** ms; 0 for an unknown clip. */
  length(clip: string): number {
    return (this.find(clip)?.duration ?? 0) * 1000;
  }

  /**
   * Starts at a share of the clip from 0 to 1; at 1 a clip that loops begins anew, another one shows its end.
   * An unknown clip changes nothing.
   */
  play(clip: string, start = 0): void {
    this.start(clip, start, 0);
  }

  /** As `play`, while the pose before fades out over a share of the new clip's length. */
  crossFade(clip: string, share = 0.1, start = 0): void {
    this.start(clip, start, this.voices.length ? share : 0);
  }

  /** Takes the pose of this moment. */
  pose(): void {
    this.headTurn?.undo();
    this.lean?.undo();
    if (!this.isLate) return;
    this.isLate = false;
    this.mixer.update(0);
    movedNodes.add(this.node.object);
  }

  /** The clip stops short for so long, as a blow that meets something, and then makes up for it. Another clip ends it. */
  hold(ms: number): void {
    this.held = ms / 1000;
  }

  /** Forgets its clips, too: whoever has it next begins as with a new one. */
  straighten(): void {
    this.headTurn?.undo();
    this.lean?.undo();
    this.headTurn = this.lean = undefined;
    for (const { action } of this.voices) action.stop();
    this.voices = [];
    this.faded = 1;
  }

  /** As `pose`, for the picture that is drawn next. */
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
      this.kept = name;
      return;
    }
    this.rounds = this.held = this.late = 0;
    this.kept = undefined;
    this.present = this.marks[name] ?? {};
    const action = this.mixer.clipAction(clip);
    this.voices = this.voices.map((voice) => ({ action: voice.action, from: voice.action.weight }));
    const voice = this.voices.find((other) => other.action === action) ?? { action, from: 0 };
    this.voices = [...this.voices.filter((other) => other !== voice), voice];
    const { loop: loops = false } = this.present;
    action
      .reset()
      .setLoop(loops ? LoopRepeat : LoopOnce, Infinity)
      .play();
    action.clampWhenFinished = true;
    action.time = loops ? (start % 1) * clip.duration : start * clip.duration;
    this.faded = 0;
    this.fadeSpeed = fade > 0 ? 1 / (fade * clip.duration) : Infinity;
    this.fade(0);
    this.change();
  }

  private change(): void {
    this.isLate = true;
    if (!this.isLazy) this.pose();
  }

  /** The shares of all clips always add up to 1. */
  private fade(seconds: number): void {
    if (this.faded === 1) return;
    this.faded = this.fadeSpeed === Infinity ? 1 : Math.min(1, this.faded + seconds * this.fadeSpeed);
    const newest = this.voices.at(-1)!;
    for (const voice of this.voices) {
      const rest = voice.from * (1 - this.faded);
      voice.action.setEffectiveWeight(voice === newest ? this.faded + rest : rest);
    }
    if (this.faded < 1) return;
    for (const voice of this.voices) if (voice !== newest) voice.action.stop();
    this.voices = [newest];
  }

  /** Seconds by which the clip goes on while so many pass. */
  private progress(passed: number): number {
    const still = Math.min(this.held, passed);
    const more = still ? -still : Math.min(this.late, passed * HASTE);
    this.held -= still;
    this.late -= more;
    return passed + more;
  }

  private advance(passed: number): void {
    const action = this.voices.at(-1)?.action;
    if (!action || (action.paused && this.faded === 1)) return;
    const seconds = this.progress(passed);
    if (seconds === 0) return;
    this.fade(seconds);
    const before = action.time;
    for (const voice of this.voices) run(voice.action, seconds * this.speed);
    this.change();
    // Whoever hears an event may start another clip.
    const { events, habit } = this.present;
    if (events) this.sendEvents(events, action, before);
    if (this.kept !== undefined) this.endHabit(action, before);
    else if (habit) this.followHabit(habit, action, before);
  }

  private endHabit(action: AnimationAction, before: number): void {
    if (action.paused || action.time < before) this.start(this.kept!, 0, HABIT_FADE);
  }

  private followHabit({ clip, after }: NonNullable<ClipMarks["habit"]>, action: AnimationAction, before: number): void {
    if (action.time >= before || ++this.rounds < after) return;
    const { name } = action.getClip();
    this.start(clip, 0, HABIT_FADE);
    this.kept = name;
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
