/** A set of ten heroes of the thousand-summons event, represented by the best. */

import { Box, handler, type PointerInput } from '#engine';
import { QueryType } from '#enmu/cmn/QueryType';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbThousandSingleData } from '#netData';
import { LT } from '#utils/StrUtils';
import { MgrcardTips } from '../../card/MgrcardTips';
import { TipBox } from '../../msgBox/TipBox';
import { drawnIn } from '../drawn';
import { SumAniPanel } from '../SumAniPanel';

const TAKE_IT = 200954;

export class ThousandSummonBox extends Box {
  private ten: readonly number[] = [];

  created() {
    this.on('click', this, this.tapped);
  }

  /**
   * A null or a set without datas counts as an empty list. Then there is no best hero, so the
   * placeholder shows and the count and the three buttons are hidden.
   */
  protected override showData(data: pbThousandSingleData | null) {
    this.ten = data?.datas ?? [];
    // The getter builds and sorts new cards each time it is read, so one result is kept for the
    // whole drawing.
    const best = this.best;
    const isThere = { visible: !!best };
    this.fillChildren({
      empty: { visible: !best },
      // The hero doesn't belong to the player yet, so he has no panel.
      card: { dataSource: best ?? null, passClick: true },
      count: { visible: !!best, dataSource: { heroes: `共${this.ten.length}位` } },
      getBtn: isThere,
      review: isThere,
      swapBtn: isThere,
    });
  }

  /** By stars, then quality, then power. */
  private get best() {
    // An id without a row yields an empty array, which flatMap drops. The count in the box still
    // uses the length of the whole list.
    const items = this.ten.flatMap((id) => GetLB('wuping_cp_utf8').find(id) ?? []);
    const heroes = items.map(({ cardID }) => CardUtils.getNewCard(cardID));
    // Descending, and a difference of 0 falls through to the next criterion: with stars 5 and 5
    // and quality 4 and 6, the result is 0 || 2, so the second hero comes first. An empty list
    // gives undefined.
    return heroes.sort(
      (one, other) =>
        other.XingLev - one.XingLev || other.Quality - one.Quality || other.Cp - one.Cp,
    )[0];
  }

  /** Index of the slot, from 1. */
  private get slot(): number {
    // Taken from the order of the parent's children, so the first child is 1. The box must be on a
    // parent when this is read.
    return this.parent!.children.indexOf(this) + 1;
  }

  private tapped({ target }: PointerInput) {
    const { best } = this;
    if (!best) return;
    // Taking the heroes is confirmed first, while a swap is sent at once. A tap beside the three
    // buttons opens the best hero's details, but not while the cards are still playing.
    if (target.name === 'getBtn') TipBox.STip(LT(TAKE_IT), handler(this, this.take));
    else if (target.name === 'swapBtn') this.ask(QueryType.QT_ThoundAC_Replace);
    else if (target.name === 'review') this.review();
    else if (!SumAniPanel.getMe().isPlaying()) MgrcardTips.getMe().open(best);
  }
  private take() {
    this.ask(QueryType.QT_ThoundAC_FinalGot);
  }
  private ask(thequerytype: number) {
    GlobalRef.send2svr('2.7', { thequerytype, parm1: this.slot });
  }

  /** Shows all ten without animation. */
  private review() {
    SumAniPanel.getMe().open({ ...drawnIn(this.ten), isSkip: true }, true);
  }
}
