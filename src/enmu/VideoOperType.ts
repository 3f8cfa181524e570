/** Replays: requests and labels. */

import { LT, StrUtils } from '#utils/StrUtils';
import { TypeOfFight } from './battle';
import { textOf } from './textOf';

const { TF_ONLYHOT, TF_JJC, TF_GUANJUN, TF_LAD, TF_FIGHT } = TypeOfFight;
const { TF_KUAFUJINGJI, TF_WARGOD, TF_ClanFight } = TypeOfFight;

/** Selects all ranks or levels. */
const ALL = '0';

export class VideoOperType {
  static readonly REQ_INFO = 0;
  static readonly REQ_REPLAY = 1;
  static readonly REQ_LIKE = 2;
  static readonly REQ_SHARE = 3;
  static readonly REQ_COLLECT = 4;
  static readonly REQ_CANCEL = 5;

  /**
   * Returns the picture of a kind of fights or, with `isDetailed`, the label for a range: "3_5" are
   * ranks 3 to 5.
   */
  static getDesc(type: number, range = '', isDetailed = false): string {
    // Without `isDetailed` the range is ignored, and a kind without a picture gives an empty
    // string.
    if (!isDetailed) return pictures[type] ?? '';
    // The keys of `pictures` also decide which kinds have labels; TF_ONLYHOT is let through
    // although it has no picture.
    if (!(type in pictures) && type !== TF_ONLYHOT) return '';
    if (range === ALL || type === TF_LAD) return LT(100889);
    // "3" leaves `to` undefined and counts as open, while "3_5" gives both ends.
    const [from = '', to] = range.split('_');
    const isOpen = to === undefined;
    if (type === TF_JJC)
      return (isOpen ? from : `${from}-${to}`) + LT(100890) + (isOpen ? LT(100891) : '');
    if (type === TF_GUANJUN) return VideoOperType.getChapionDesc(parseInt(range, 10));
    // Only the lower level is shown: "40_60" gives level 40, and "40" adds the suffix for an open
    // range.
    if (type === TF_FIGHT) return StrUtils.ToLev(parseInt(from, 10)) + (isOpen ? LT(100892) : '');
    return '';
  }

  /** Returns the championship round of a fight. */
  static getChapionDesc(round: number): string {
    // These numbers run against the stages of GuanJunStateDef: round 1 has the text of its stage
    // 2, and both share the text for 1 and 2 respectively.
    return textOf({ 1: 100438, 2: 101192 }, round);
  }

  static getFightResultType(type: number): string {
    if (type === TF_FIGHT) return '切磋';
    if (type === TF_GUANJUN) return '冠军赛';
    if (type === TF_KUAFUJINGJI) return '跨服比武';
    if (type === TF_WARGOD) return '武神坛';
    if (type === TF_ClanFight) return '公会战';
    return textOf({ [TF_LAD]: 100732, [TF_JJC]: 100408 }, type);
  }
}

const pictures: Record<number, string> = {
  [TF_JJC]: 'tx_jjc.png',
  [TF_GUANJUN]: 'tx_gjs.png',
  [TF_FIGHT]: 'tx_qc.png',
  [TF_LAD]: 'tx_tt.png',
};
