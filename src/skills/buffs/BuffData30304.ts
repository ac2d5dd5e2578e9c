import { ConfigMgr } from "../../core/ConfigMgr.ts";
import { BuffDataBase } from "./BuffDataBase.ts";

/** ms */
const HIT_LIFE = 2000;

/** What a weapon does to a catcher. The thunder chain's binds it: whoever lets it walk or strike asks for the buff. */
export class BuffData30304 extends BuffDataBase {
  override enter(): void {
    super.enter();
    const { instance: tables } = ConfigMgr;
    const { id } = this.cfg;
    this.attach(tables.getSkillHitEffectNameById(id), tables.getSkillHitEffectUrlById(id), 1, HIT_LIFE);
    this.showSpecialEffect(this.liftOfEffect());
  }

  /** Metres above its feet. */
  protected liftOfEffect(): number {
    return 0;
  }
}
