/**
 * A past fight: both heads with the result, the points, and a replay button.
 *
 *   view.listReport.array = [{ own, foe, name: '不败小石', note: '10分钟前', winner: 'own', points: 18, play: handler(..) }];
 */

import { Box, type Handler } from '#engine';
import type { Seen } from './PlayerHead';

export interface FightReport {
  own: Seen;
  foe: Seen;
  /** Name of the opponent; for fights between others, both names on separate lines. */
  name: string;
  /** Time or round of the fight. */
  note?: string;
  /** Undefined while undecided. */
  winner?: 'own' | 'foe' | undefined;
  /** Points gained or lost, or a text. */
  points?: number | string;
  /** Undefined if there is no replay. */
  play?: Handler | undefined;
  /** Opens the fight's statistics; the button replaces the points. */
  study?: Handler;
  /** Shares the fight; the button is below the points. */
  share?: Handler;
}

const ACTS = ['play', 'study', 'share'] as const;

export const WON = 'ui/baseImg/img_sheng.png';
export const LOST = 'ui/baseImg/img_bai.png';
/** Maximum length of the points and a text on their left in the same line. */
const SHORT = 9;
const LINE = 19;
/** Beside the name, above the share button, there is room for small points only. */
const ABOVE_SHARE = { y: -24, fontSize: 26 };
const LARGE = 32;
/** Positions of name and note and font size of the name, for one and for two names. */
const ONE = { y: 22, fontSize: 27, noteY: 62 };
const TWO = { y: 10, fontSize: 22, noteY: 70 };
const GREEN = '#1c6b40';
const RED = '#b01c28';

export class ReportRow extends Box {
  created() {
    for (const act of ACTS) {
      this.getChildByName(act)?.on('click', this, this.act, [act]);
    }
  }

  protected override showData(fight: FightReport | null) {
    if (!fight) return;
    const { own, foe, name, note = '', winner, points = '' } = fight;
    const isLoss = typeof points === 'number' ? points < 0 : winner === 'foe';
    const { y, fontSize, noteY } = name.includes('\n') ? TWO : ONE;
    this.fillChildren({
      ground: `ui/baseImg/row${winner === 'foe' ? '_pale' : ''}.png`,
      own: { dataSource: own },
      foe: { dataSource: foe },
      ownSeal: { visible: !!winner, skin: winner === 'own' ? WON : LOST },
      foeSeal: { visible: !!winner, skin: winner === 'foe' ? WON : LOST },
      name: { text: name, y: note ? y : 38, fontSize },
      note: { text: note, y: noteY },
      points: {
        text: signed(points),
        color: isLoss ? RED : GREEN,
        ...(fight.share
          ? ABOVE_SHARE
          : { y: lineOfPoints(signed(points), name, note), fontSize: LARGE }),
      },
      ...Object.fromEntries(ACTS.map((act) => [act, { visible: !!fight[act] }])),
    });
  }

  private act(name: (typeof ACTS)[number]) {
    (this.dataSource as FightReport | null)?.[name]?.run();
  }
}

/** Centres the points vertically, or aligns them with the shorter line if the text is too long. */
function lineOfPoints(points: string, name: string, note: string): number {
  if (Math.max(name.length, note.length) + points.length <= SHORT) return 0;
  return note.length > name.length ? -LINE : LINE;
}

/** "+18", "-9"; empty for 0. */
export function signed(points: number | string): string {
  if (typeof points === 'string') return points;
  return points > 0 ? `+${points}` : points ? `${points}` : '';
}
