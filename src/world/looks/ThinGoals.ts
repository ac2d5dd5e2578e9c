import type { MeshRenderer } from "../../engine/space/MeshRenderer.ts";
import type { Node3D } from "../../engine/space/Node3D.ts";
import type { Vector3 } from "../../engine/space/Vector3.ts";
import type { MachineObject } from "../../framework/match/MachineObject.ts";
import { waitsForLight } from "../../framework/match/waitsForLight.ts";
import type { MapMgr } from "../map/MapMgr.ts";
import { bodiesOf } from "./bodiesOf.ts";
import { FAINT, GONE, OPEN, SOUGHT, VEILED } from "./opacities.ts";
import type { ThinThings } from "./ThinThings.ts";
import { TOUCHES, type Vantage } from "./Vantage.ts";

/** Metres from the camera from which one would lie over much of the picture. */
const DAZZLES = 2.2;
/** The same of a bottle or clock that hovers there. */
const HOVERS = 1.5;
/** How many places of the picture none may hide. */
const BROAD = 2;
/** The same of the grail, which one may want to see from close; and metres that it is wider than other goals. */
const HUGE = 3;
const BULGE = 1.4;
/** Metres from the place of a goal to its outermost parts. */
const REACH = 2;

/** Metres from a crystal beyond which the player has run past it, and the cosine of the angle within which it runs to it. */
const PASSED = 2;
/** The same from which it has left one: nearer by it may want to work there. */
const LEFT = 2.4;
const AHEAD = 0.6;

/** How their bodies are lit; what else belongs to them shines. */
const SOLID: ReadonlySet<string> = new Set(["lit", "metal"]);

/** What hides people for longer than a moment: the shards that circle round a crystal don't, and let the whole machine flicker. */
const hidesAny = ({ sharedMaterial: { lighting }, node }: MeshRenderer): boolean => SOLID.has(lighting) && node.parent?.name !== "crystal_parts";

/** Thins out what one goes to: machines, props that float about, the grail, and the leaves of the gate. */
export class ThinGoals {
  private goals: readonly Node3D[] = [];
  private props: readonly Node3D[] = [];
  /** How much at least is left of each crystal for who hides: none may vanish before its eyes, least of all one that it goes to or works at. */
  private crystals: ReadonlyMap<Node3D, number> = new Map();
  private worksAt: Node3D | undefined;

  constructor(
    private readonly map: MapMgr,
    private readonly vantage: Vantage,
    private readonly thin: ThinThings,
  ) {}

  /** Called before each look round: they come and go. */
  begin(): void {
    const { gameMgr, curMap } = this.map;
    const { roleEntity } = gameMgr;
    const machines = gameMgr.machines.filter(({ ismachine }) => ismachine);
    this.worksAt = roleEntity.stateSystem.isControlMachine ? machines.find(({ byControlEntity }) => byControlEntity === roleEntity)?.sp : undefined;
    // Who reels from a blow looks for none, nor does a hunter.
    const seeksNone = this.map.cameraScript.isDazed() || gameMgr.monsterCampEntities.includes(roleEntity);
    this.crystals = new Map(seeksNone ? [] : machines.map((machine) => [machine.sp, this.isSought(machine) ? SOUGHT : VEILED]));
    this.props = gameMgr.props.flatMap((prop) => (prop.canPick() && prop.sp ? prop.sp : []));
    this.goals = [...machines.map(({ sp }) => sp), ...this.props, ...curMap.gate.doors, curMap.portal];
  }

  /** Crystals are like glass: half of one would look broken, and the light of a full one would tint whoever is behind it. */
  private thinOut(goal: Node3D, bodies: readonly MeshRenderer[], leastOf: (body: MeshRenderer) => number): void {
    const isCrystal = this.crystals.has(goal);
    for (const body of bodies) {
      body.fadesEvenly = isCrystal;
      this.thin.add(body, isCrystal && !SOLID.has(body.sharedMaterial.lighting) ? GONE : leastOf(body));
    }
  }

  private isSought(machine: MachineObject): boolean {
    const { sp } = machine;
    if (this.worksAt) return sp === this.worksAt;
    return waitsForLight(machine) && (this.vantage.isBeyond(sp.transform.position) || this.isRunTo(sp.transform.position));
  }

  private isRunTo(place: Vector3): boolean {
    const way = place.clone().sub(this.vantage.feet);
    const length = way.length();
    return length < PASSED && way.dot(this.map.gameMgr.roleEntity.transform.forward) < -AHEAD * length;
  }

  /** Thins out those that hide any of these places, or nearly touch the camera. */
  clear(from: Vector3, places: readonly Vector3[], goals = this.goals): void {
    const { eye } = this.vantage;
    const open = this.vantage.isLying(places) ? FAINT : OPEN;
    for (const goal of goals) {
      const place = goal.transform.position;
      if (Math.hypot(place.x - from.x, place.z - from.z) > REACH + from.distanceTo(places[0])) continue;
      const isNear = this.vantage.metresTo(place) < REACH + TOUCHES;
      // The lit grail's light hides people, too.
      const isLight = goal === this.map.curMap.portal;
      const bodies = bodiesOf(goal);
      const hides = (body: MeshRenderer): boolean => (isNear && body.distanceTo(eye) < TOUCHES) || ((isLight || hidesAny(body)) && body.countHidden(from, places) > 0);
      if (!bodies.some(hides)) continue;
      // Crystals without their bowl would hang in the air. What has gone stays away until it is in nobody's way.
      this.thinOut(goal, bodies, (body) => this.crystals.get(goal) ?? (body.opacity > 0 ? open : GONE));
    }
  }

  /** The same of what fills much of the picture, though it may cover nobody. `places`: all over it. */
  clearLens(places: readonly Vector3[]): void {
    const { eye } = this.vantage;
    const { portal } = this.map.curMap;
    for (const goal of this.goals) {
      if (this.vantage.metresTo(goal.transform.position) > DAZZLES + (goal === portal ? BULGE : 0)) continue;
      const bodies = bodiesOf(goal);
      if (goal === portal) {
        const fills = bodies.reduce((sum, body) => sum + (hidesAny(body) ? body.countHidden(eye, places) : 0), 0);
        // Else jewels and handles would hang in the air.
        if (fills >= HUGE || bodies.some((body) => hidesAny(body) && body.distanceTo(eye) < TOUCHES)) for (const body of bodies) this.thin.add(body, GONE);
      } else if (this.props.includes(goal)) {
        for (const body of bodies) if (body.distanceTo(eye) < HOVERS) this.thin.add(body, GONE);
      } else if (goal !== this.worksAt && bodies.reduce((sum, body) => sum + (hidesAny(body) ? body.countHidden(eye, places) : 0), 0) >= BROAD) {
        // Lone spikes of crystal would stand before the player.
        const sought = this.crystals.get(goal) ?? GONE;
        const isLeft = goal.transform.position.distanceTo(this.vantage.feet) > LEFT;
        // Right before the lens a quarter of it would be a haze over half of the picture.
        const least = sought === VEILED ? (isLeft ? GONE : FAINT) : sought;
        this.thinOut(goal, bodies, () => least);
      }
    }
  }

  /** The same of who will be seen from there soon. What one runs to stays. */
  clearSoon(from: Vector3, places: readonly Vector3[]): void {
    this.clear(from, places, this.goals.filter(({ transform }) => !this.vantage.isBeyond(transform.position)));
  }
}
