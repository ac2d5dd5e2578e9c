import type { Vector3 } from "../../engine/space/Vector3.ts";
import { drawnAside } from "../../framework/entity/drawnAside.ts";
import type { GameEntity } from "../../framework/entity/GameEntity.ts";

const SHOULDERS = ["Bip001 L UpperArm", "Bip001 R UpperArm"];
/** Shares of the way from the feet to the chest. */
const LEGS = [0.75, 0.5, 0.25];
/** Metres from a head or shoulder to its outline, and from a head up to the middle of a hat, of hair or of horns. */
const OUTLINE = 0.25;
const HAT = 0.3;

/** Somebody's body as it is drawn at this moment. */
export class Figure {
  /** What one wants to see of it: its head, both shoulders, and its chest. */
  readonly places: readonly Vector3[];
  /** The same and its hips and legs, downwards. */
  readonly whole: readonly Vector3[];

  /** What hides others. */
  private readonly parts: readonly Vector3[];
  private readonly fromFeet: Vector3;
  /** By which it is drawn beside its place. */
  private readonly aside: Vector3;

  constructor(private readonly one: GameEntity) {
    const { transform, headNode, chestPoint, roleBone, animator } = one;
    const feet = transform.position;
    const head = headNode?.transform.position ?? feet.clone().setY(feet.y + 1.5);
    const chest = chestPoint?.transform.position ?? head.clone().lerp(feet, 0.3);
    const places = [head, ...SHOULDERS.map((name) => roleBone.getBone(name).transform.position), chest];
    this.aside = drawnAside(animator);
    this.places = places.map((place) => place.add(this.aside));
    this.whole = [...this.places, ...LEGS.map((share) => feet.clone().add(this.aside).lerp(chest, share))];
    this.parts = [...this.whole, this.places[0].clone().add({ x: 0, y: HAT, z: 0 })];
    this.fromFeet = this.places[0].clone().sub(feet);
  }

  /** Its feet and head where they are now. */
  ends(): [feet: Vector3, head: Vector3] {
    const { position } = this.one.transform;
    return [position.clone().add(this.aside), position.clone().add(this.fromFeet)];
  }

  /** How many of these places it hides. */
  countHidden(eye: Vector3, places: readonly Vector3[]): number {
    return places.filter((place) => this.hides(eye, place)).length;
  }

  private hides(eye: Vector3, place: Vector3): boolean {
    const way = place.clone().sub(eye);
    const length = way.length();
    return this.parts.some((part) => {
      const own = part.clone().sub(eye);
      const along = own.dot(way) / length;
      return along > 0 && along < length - OUTLINE && own.lengthSq() - along ** 2 < OUTLINE ** 2;
    });
  }
}
