/**
 * Lords behind the two sides. Each shows the skills he casts in turn, and lights up when he does.
 */

import { type Box, combatTimer, Ease, type Image, type List, Tween } from '#engine';
import { lordAt } from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import type { FProcMgr } from '../FProcMgr';
import { type Entry, LORD } from './Fighters';

const RISE = { scale: 1.25, ms: 160 };
const REST_MS = 240;
/** Time to read the skill's name before it takes effect. */
const WORD_MS = 500;

export class Lords {
  constructor(private readonly field: FProcMgr) {}

  has(tmpid: number): boolean {
    return this.field.GetCard(tmpid)?.cardpos === LORD;
  }

  private get all(): Entry[] {
    return this.field.fighters.all.filter(({ cardpos }) => cardpos === LORD);
  }

  /** Their portraits and skill icons. */
  get pictures(): string[] {
    const icons = this.all.flatMap(({ cardid, castorder }) => [
      lordAt(cardid)?.icon ?? '',
      ...castorder.map(iconOf),
    ]);
    return icons.filter(Boolean).map((icon) => resPath('icon', icon));
  }

  /** Shows the lords. Most sides have none. */
  draw() {
    const { boxMyRelic, boxFoeRelic } = this.field.view!;
    for (const box of [boxMyRelic, boxFoeRelic]) box.visible = false;
    for (const lord of this.all) {
      const box = this.boxOf(lord);
      box.visible = true;
      box.getChildByName<Image>('icon')!.skin = resPath('icon', lordAt(lord.cardid)?.icon ?? '');
      this.write(box, '');
      this.count(lord, 0);
    }
  }

  /** Updates the countdowns for a new round, in which each lord casts his next skill. */
  onRoundStart() {
    for (const lord of this.all) this.count(lord, this.field.NowRound - 1);
  }

  /** Announces a lord's skill. Returns the time in ms until it takes effect. */
  cast(tmpid: number, word: string): number {
    const lord = this.field.GetCard(tmpid)!;
    const box = this.boxOf(lord);
    const icon = box.getChildByName<Image>('icon')!;
    this.write(box, word);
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

  /** Returns a lord to rest after his skill. */
  rest(tmpid: number) {
    const lord = this.field.GetCard(tmpid)!;
    this.write(this.boxOf(lord), '');
    this.count(lord, this.field.NowRound, 1);
  }

  /** Shows how many rounds are left until each skill's turn, after `cast` skills. */
  private count({ castorder, isplayerteam }: Entry, cast: number, more = 0) {
    const { boxRs1, boxRs2 } = this.field.view!;
    const list: List = isplayerteam ? boxRs1 : boxRs2;
    const turns = castorder.length;
    const next = cast % turns;
    list.array = castorder.map((skill, place) => ({
      icon: iconOf(skill),
      wait: ((place - next + turns) % turns) + more,
    }));
  }

  private boxOf({ isplayerteam }: Entry): Box {
    const { boxMyRelic, boxFoeRelic } = this.field.view!;
    return isplayerteam ? boxMyRelic : boxFoeRelic;
  }

  private write(box: Box, word: string) {
    const isCasting = !StrUtils.isEmpty(word);
    box.getChildByName<Image>('word')!.skin = isCasting ? resPath('icon', `${word}.png`) : '';
    box.getChildByName('glow')!.visible = isCasting;
  }
}

const iconOf = ({ itemid, itemcount }: Entry['castorder'][number]) =>
  GetLB('jineng_cp').getDetail(itemid)?.[itemcount]?.resID ?? '';
