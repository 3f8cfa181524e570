/**
 * Identifies an ornament, which raises or lowers its attributes. Each flower on the water stands
 * for one attribute.
 */

import { handler, mainTimer, Tween } from '#engine';
import { identifyCost, Kind, OrnamentWork, ornamentRow, TEN } from '#logic/entity/ornaments';
import type { pbLSAttr, pbLSOpRet } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import type { Cell, Taps } from '#views';
import { setButtonCD } from '../../../customUI/setButtonCD';
import { CONFIRM, LayTipCost } from '../../msgBox/LayTipCost';
import { OrnamentPage } from './OrnamentPage';
import { fourLines, ornamentLine } from './ornamentLine';

const NOT_AGAIN = 200956;
const OVERWRITES = 200379;
const OF_IDENTIFYING = 4;

/**
 * One for the base attribute, at position 0, and four for the others, at 1 to 4.
 */
const FLOWERS = 5;
const EACH_MS = 120;
const POP_MS = 200;
const FADE_MS = 500;

/**
 * The ornament's unsavejd decides what is drawn, and this class adds the critical results, which
 * arrive only in the answer. Identifying once goes from identify() to the payment, then through
 * answered() to the new drawing and the reveal.
 */
export class Identifying extends OrnamentPage {
  /** Whether to ask before an unsaved result is overwritten. */
  confirms = true;
  /** Flowers with a critical result, by ornament id. */
  private readonly lucky = new Map<number, readonly number[]>();

  override build() {
    // The price depends on the checkbox, so switching between one and ten redraws it without the
    // rest of the page.
    this.view.checkJD.on('change', this, this.drawCost);
  }
  override leave() {
    // The page can be left before its view exists. Otherwise the choice of ten is cleared for the
    // next visit.
    if (this.pool.uiView) this.view.checkJD.selected = false;
  }

  /**
   * The result that waits to be saved, or null if there is none.
   */
  private get changes(): pbLSAttr | null {
    return this.pool.ornament.unsavejd;
  }

  // ---- drawing ----------------------------------------------------------------------------------

  draw() {
    const { Anilist, JDbaselist, JDsjlist, saveTip } = this.view;
    const { baseid, attr, onlyid } = this.pool.ornament;
    const { star } = ornamentRow(baseid)!;
    // Position 0 belongs to the base attribute, so the further attribute at position 0 takes its
    // change from gains[1].
    const gains = gainsIn(this.changes);
    const line = (data: object) => ({ line: { dataSource: data } });
    JDbaselist.array = [line(ornamentLine(attr!.baseattr!, star, Kind.base, gains[0]))];
    JDsjlist.array = fourLines(attr!.exattrs, (one, at) =>
      ornamentLine(one, star, Kind.further, gains[at + 1]),
    ).map(line);
    // Kept by ornament, so that the marks return when the player switches to another one and back.
    const lucky = this.lucky.get(onlyid) ?? [];
    Anilist.array = Array.from({ length: FLOWERS }, (_, i) => {
      const gain = gains[i];
      // A critical result takes precedence over up, down and same. Without an unsaved result the
      // flower stays shut and shows no sign, whatever lucky holds.
      const sign = lucky.includes(i) ? 'critical' : signPictureOf(gain ?? 0);
      return {
        flower: `ui/lingshi/${gain === undefined ? 'flower_shut' : 'flower'}.png`,
        resultImg: gain === undefined ? '' : `ui/lingshi/${sign}.png`,
      };
    });
    saveTip.visible = gains.length > 0;
    this.drawCost();
  }

  /**
   * Also called on its own by the checkbox, so it relies on nothing from draw().
   */
  private drawCost() {
    const { boxCost7, checkJD } = this.view;
    const { id, cnt } = identifyCost(this.pool.ornament, checkJD.selected ? TEN : 1);
    boxCost7.showPrice(id, cnt);
  }

  // ---- requests ---------------------------------------------------------------------------------

  taps(): Taps<'lingshiduanza'> {
    return {
      BtnJD: this.identify,
      JDsave: () => this.pool.ask(OrnamentWork.keepIdentified),
    };
  }

  /**
   * Chooses one of three ways. With ten selected, payment follows unless leadToIdentified()
   * returns true. A single attempt asks first if it would replace an unsaved result and confirms
   * is still set.
   */
  private identify() {
    if (this.view.checkJD.selected) {
      if (!this.pool.tens.leadToIdentified()) this.pool.pay(OrnamentWork.identifyTen);
    } else if (this.changes && this.confirms) {
      LayTipCost.getMe().open({
        desc: cStr(LT(OVERWRITES), '#151515', 24),
        confirm: LT(CONFIRM),
        tipDesc: LT(NOT_AGAIN),
        type: OF_IDENTIFYING,
        fun: handler(this, this.identifyOnce),
      });
    } else this.identifyOnce();
  }
  /**
   * Reached directly or from the dialog. The cooldown starts after the request and holds back
   * rapid further taps on the button.
   */
  private identifyOnce() {
    this.pool.pay(OrnamentWork.identify);
    setButtonCD(this.view.BtnJD);
  }

  override answered(work: OrnamentWork, { thecode, bighited }: pbLSOpRet) {
    // Errors and the answers to other work, such as saving or identifying ten times, cause no
    // reveal here.
    if (thecode || work !== OrnamentWork.identify) return;
    // Turns each hit into the position of its flower. With bigrandtype 0 it is the base attribute
    // at 0, otherwise the further one, so idx 2 becomes flower 3.
    const flowers = bighited.map(({ bigrandtype, idx }) => (bigrandtype ? idx + 1 : 0));
    // Stored before draw(), which reads the map to choose the signs. A result without hits stores
    // an empty list and so replaces the marks of the previous one.
    this.lucky.set(this.pool.ornament.onlyid, flowers);
    this.draw();
    this.pool.wash();
    // The reveal animates the cells of the lists, so it waits until they have taken up the rows
    // that draw() has just assigned.
    mainTimer.callLater(this, this.open);
  }

  /** Reveals the results one after the other, each with the change of its attribute. */
  private open() {
    const { Anilist, JDbaselist, JDsjlist } = this.view;
    // Joined in the order of the flowers, the base attribute first, so that one index serves both.
    const rows = [...JDbaselist.cells, ...JDsjlist.cells];
    for (const [i, flower] of Anilist.cells.entries()) {
      const answer = (flower as Cell<'lingshiduanza', 'Anilist'>).getChildByName('resultImg');
      // The flowers start at 0, 120, 240, 360 and 480 ms, so the last sign has fully appeared
      // after 680 ms and its text after 980 ms.
      const delay = i * EACH_MS;
      // Tween.from ends at the values that the node has when it starts. A running tween is
      // completed first, or a half-faded sign would stay half-faded.
      Tween.completeAll(answer);
      Tween.from(answer, { alpha: 0, scaleX: 1.4, scaleY: 1.4 }, POP_MS, { delay });
      const line = rows[i]?.getChildByName('line');
      for (const name of ['way', 'gain']) {
        const part = line?.getChildByName(name);
        // A row may lack one of the parts, or there may be no row for the flower.
        if (!part) continue;
        Tween.completeAll(part);
        Tween.from(part, { alpha: 0 }, FADE_MS, { delay });
      }
    }
  }
}

/** Changes of the base attribute and the others. Empty without an unsaved result. */
function gainsIn(changes: pbLSAttr | null): number[] {
  // The empty list matters to draw(): it shuts the flowers and hides saveTip.
  if (!changes?.baseattr) return [];
  return [changes.baseattr, ...changes.exattrs].map(({ attrvalue }) => attrvalue);
}

/**
 * A change of 0 counts as a result of its own and gets the sign same, unlike a missing one, which
 * draw() leaves without a picture.
 */
const signPictureOf = (gain: number) => (gain > 0 ? 'up' : gain < 0 ? 'down' : 'same');
