/** A listing of the auction house, which updates itself when its phase changes. */

import { Box, handler } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { AuctionItem } from '#logic/cusCmd/BourdeRet';
import { GlobalData } from '#logic/data/GlobalData';
import { type Phase, phaseOf } from '#logic/entity/auction';
import { GetLB } from '#logic/tables/CmnTable';
import { SECOND } from '#utils/ms';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { HOUR } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { skillLine, tradedIn, traitLine } from '../../bourse/traits';

/** Formats of the remaining time: from a day, from an hour, and below. */
const FORMATS = [
  [24 * HOUR, 100931],
  [HOUR, 100941],
  [0, 100933],
] as const;

const MARKS: Partial<Record<Phase, string>> = {
  protected: 'ui/auction/protected.png',
  published: 'ui/auction/published.png',
};
/** Labels of the remaining time. */
const WORDS: Record<Phase, number | string> = {
  protected: '保护',
  published: 200838,
  onSale: '在售',
  expired: '已过期，还保管',
};
const PLAIN = '#7a5140';
const ON_SALE = '#1c6b40';
const [LIKED, NOT_LIKED] = ['#d8324a', '#c9ac86'];
/** Maximum number of traits and skills shown. */
export const MAX_LINES = 5;

/** Those that were sold or taken down since the list was opened keep their rows. */
export type ShownListing = AuctionItem & { isGone?: boolean };

export abstract class ListingCell extends Box {
  protected listing: ShownListing | null = null;
  private phase: Phase = 'onSale';
  private lines = 0;
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Down);

  created() {
    this.timer.ListenFun = handler(this, this.tick);
    this.getChildByName('like')?.on('click', this, this.like);
  }

  /** Children that differ between subclasses. */
  protected abstract parts(listing: ShownListing, phase: Phase): Record<string, unknown>;
  /** Called after a phase has ended and the next one is shown. */
  protected abstract ended(phase: Phase): void;
  /** Horizontal position of the time, depending on the lines above it. */
  protected abstract placeOfTime(lines: number, phase: Phase): number;

  protected override showData(listing: ShownListing | null) {
    this.listing = listing;
    this.timer.EndRun();
    if (!listing) return;
    // Newer servers have items that this client doesn't know yet.
    const row = GetLB('wuping_cp_utf8').find(listing.itemid);
    const { name = '', quality = 0, desc = '' } = row ?? {};
    const { item = null, traits = [], skills = [] } = row ? tradedIn(listing) : {};
    const lines = [
      ...traits.slice(0, MAX_LINES - skills.length).map(traitLine),
      ...skills.map(skillLine),
    ];
    const isLiked = GlobalRef.s_Purchase.CollectGoods.has(listing.itemoid);
    this.fillChildren({
      thing: { dataSource: item },
      title: {
        dataSource: {
          name: { text: name, color: QualityDefine.GetColorBigIn(quality) },
          own: { visible: listing.playeroid === GlobalData.data.Only64ID },
        },
      },
      traits: { array: lines },
      about: lines.length ? '' : desc,
      like: {
        dataSource: {
          heart: { tint: isLiked ? LIKED : NOT_LIKED },
          likes: { text: `${listing.thumnum}`, color: isLiked ? LIKED : PLAIN },
        },
      },
    });
    this.lines = lines.length;
    this.showPhase();
  }

  /** Shows the current phase and starts its countdown. */
  private showPhase() {
    const now = serverSeconds();
    const { phase, ends } = phaseOf(this.listing!, now);
    this.phase = phase;
    this.fillChildren({
      mark: { skin: MARKS[phase] ?? '' },
      time: {
        text: this.listing!.isGone ? '已经离架' : '',
        color: phase === 'onSale' ? ON_SALE : PLAIN,
        x: this.placeOfTime(this.lines, phase),
      },
      ...this.parts(this.listing!, phase),
    });
    if (ends > now && !this.listing!.isGone) this.timer.StartRun((ends - now) * SECOND);
  }

  private tick(left: number) {
    if (this.destroyed || !this.displayed) {
      this.timer.EndRun();
      return;
    }
    if (left > 0) {
      const [, format] = FORMATS.find(([from]) => left >= from * SECOND)!;
      const time = TimerOfSvr.FmtDateMs(LT(format), left, true);
      this.fillChildren({ time: `${LT(WORDS[this.phase])} ${time}` });
      return;
    }
    const { phase } = this;
    this.showPhase();
    this.ended(phase);
  }

  private like() {
    if (this.listing) GlobalRef.s_Purchase.like(this.listing);
  }
}
