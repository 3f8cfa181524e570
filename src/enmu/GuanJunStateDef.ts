/** The three stages of the championship, with their texts and pictures. */

import { resPath } from '#logic/loader/resTypes';
import { textOf } from './textOf';

/**
 * Stages count from 0 and index the arrays and text tables below, so a new stage needs an entry in
 * each of them.
 */
export class GuanJunStateDef {
  /** Qualifiers. */
  static readonly GJS_Hai = 0;
  /** The last 32. */
  static readonly GJS_In32 = 1;
  /** The last 4. */
  static readonly GJS_In4 = 2;

  /**
   * A stage outside 0 to 2 reads undefined from the array, which `picture` turns into an empty
   * path.
   */
  static GetPeriodResPath(period: number): string {
    return picture(['tx_xbs', 'tx_32qs', 'tx_4qs'][period]);
  }
  static GetSubPeriodPathRes(period: number): string {
    return picture(['img_znjd', 'img_jcjd', 'img_zdjd'][period]);
  }
  /**
   * The name is built from the number without a range check: 3 gives `tx_d3.png`.
   */
  static GetRoundPeriodResPath(round: number): string {
    return picture(`tx_d${round}`);
  }

  static GetTextByperiod(period: number): string {
    return textOf({ 0: 102142, 1: 102143, 2: 102144 }, period);
  }
  static GetPeriodDes(period: number): string {
    return textOf({ 0: 100439, 1: 100440, 2: 100441 }, period);
  }
  /**
   * Despite the name, this takes a stage from 0 to 2, not a round.
   */
  static GetRoundDes(period: number): string {
    return textOf({ 0: 100437, 1: 101192, 2: 100438 }, period);
  }
  /** The same without the word for "match". */
  static GetRoundDesNOsai(period: number): string {
    return textOf({ 0: 102153, 1: 102154, 2: 102155 }, period);
  }
}

function picture(name: string | undefined): string {
  return name ? resPath('uiAtlasClip', 'chapionship', `${name}.png`) : '';
}
