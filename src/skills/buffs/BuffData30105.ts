import { EventName } from "../../core/EventName.ts";
import { GlobalEvents } from "../../core/GlobalEvents.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** ms of one breath between see-through and solid. */
const BREATH = 600;

/** Stealth: catchers don't sense the carrier by its nearness. Its body comes and goes. */
export class BuffData30105 extends BuffDataBase {
  private isFaint = false;

  override enter(): void {
    super.enter();
    const { stateSystem } = this.targetEntity;
    stateSystem.is30105 = true;
    // Who stands in smoke stays hidden.
    this.undo(() => (stateSystem.is30105 = stateSystem.is30104));
    this.undo(() => this.setFaint(false));
    this.soundAtEnd();
    if (this.targetEntity.isMainRole) this.tellPlayer();
  }

  override update(): void {
    super.update();
    this.setFaint(this.passed % BREATH > BREATH / 2);
  }

  private setFaint(faint: boolean): void {
    if (faint === this.isFaint) return;
    this.isFaint = faint;
    this.targetEntity.setFade(faint, this);
  }

  private tellPlayer(): void {
    const { mapMgr } = this;
    const tell = (works: boolean) => {
      mapMgr.setScreenMask(works);
      GlobalEvents.instance.event(EventName.HasBuff30105, works);
    };
    tell(true);
    this.undo(() => tell(false));
  }
}
