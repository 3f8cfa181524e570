/** The lords behind the two sides: each shows himself at his edge, and lights up when he casts. */

import { type Box, combatTimer, Ease, type Image, type Label, Tween } from '#engine';
import { lordAt } from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import type { FProcMgr } from '../FProcMgr';
import { LORD } from './Fighters';

const RISE = { scale: 1.25, ms: 160 };
const REST_MS = 240;
/** How long the name of his skill can be read before it works. */
const WORD_MS = 500;

export class Lords {
  constructor(private readonly field: FProcMgr) {}

  has(tmpid: number): boolean {
    return this.field.GetCard(tmpid)?.cardpos === LORD;
  }

  /** Shows who stands behind each side; most have nobody. */
  draw() {
    const { boxMyRelic, boxFoeRelic } = this.field.view!;
    for (const box of [boxMyRelic, boxFoeRelic]) box.visible = false;
    for (const { cardpos, cardid, isplayerteam } of this.field.fighters.all) {
      if (cardpos !== LORD) continue;
      const box = isplayerteam ? boxMyRelic : boxFoeRelic;
      box.visible = true;
      box.getChildByName<Image>('icon')!.skin = resPath('icon', lordAt(cardid)?.icon ?? '');
      this.write(box, '');
    }
  }

  /** He announces what he casts; returns the ms until it works. */
  cast(tmpid: number, skill: string): number {
    const box = this.field.GetCard(tmpid)?.isplayerteam
      ? this.field.view!.boxMyRelic
      : this.field.view!.boxFoeRelic;
    const icon = box.getChildByName<Image>('icon')!;
    this.write(box, skill);
    Tween.clearAll(icon);
    icon.scale(1);
    const clock = combatTimer;
    Tween.to(icon, { scaleX: RISE.scale, scaleY: RISE.scale }, RISE.ms, {
      clock,
      ease: Ease.backOut,
    });
    Tween.to(icon, { scaleX: 1, scaleY: 1 }, REST_MS, { clock, delay: WORD_MS });
    return WORD_MS;
  }

  /** What he has cast is over. */
  rest() {
    for (const box of [this.field.view!.boxMyRelic, this.field.view!.boxFoeRelic])
      this.write(box, '');
  }

  private write(box: Box, skill: string) {
    box.getChildByName<Label>('skill')!.text = skill;
    box.getChildByName('glow')!.visible = !!skill;
  }
}
