/** A bet on a match, with both opponents and the result. */

import { Box, type Handler } from '#engine';
import { LT } from '#utils/StrUtils';
import { paysFor, type ShownMatch, UNDECIDED } from '../../chapionship/matches';
import { LOST, WON } from '../runtime/ReportRow';

/**
 * One row of the list of bets. The side is an index into the match's sides, and winside is
 * compared with the same index.
 */
export interface PlacedBet {
  match: ShownMatch;
  side: number;
  stake: number;
  /** Undefined if there is no replay. */
  watch?: Handler | undefined;
}

const Text = { placed: 101196, right: 100442, wrong: 100443 };
const GREEN = '#1c6b40';
const RED = '#b01c28';
const INK = '#5c3b38';

export class KfgjRecCell extends Box {
  created() {
    this.getChildByName('btnLook')!.on('click', this, this.watch);
  }
  private watch() {
    // The bet is looked up at the moment of the tap, so one listener is enough when the cell is
    // given another row.
    (this.dataSource as PlacedBet | null)?.watch?.run();
  }

  protected override showData(bet: PlacedBet | null) {
    if (!bet) return;
    const { match, side, watch } = bet;
    const { sides, winside, title } = match;
    const isOpen = winside === UNDECIDED;
    // Both seals stay hidden until the match is decided. With winside 1, side 0 gets LOST and side
    // 1 gets WON.
    const seal = (at: number) => ({ visible: !isOpen, skin: winside === at ? WON : LOST });
    // The side that was bet on is red, whether it won or not. A missing second opponent leaves the
    // name empty.
    const name = (at: 0 | 1) => ({
      text: sides[at]?.name ?? '',
      color: at === side ? RED : INK,
    });
    // While the match is open, the replay button is visible but disabled. Afterwards it is shown
    // only if there is a replay to watch.
    this.fillChildren({
      round: title,
      head0: { dataSource: sides[0].head },
      head1: { dataSource: sides[1]?.head ?? null },
      seal0: seal(0),
      seal1: seal(1),
      name0: name(0),
      name1: name(1),
      ...result(bet),
      btnLook: { disabled: isOpen, visible: isOpen || !!watch },
    });
  }
}

/**
 * Wording and points of the bet. An undecided one shows the bare stake in ink; a lost stake of 200
 * reads -200 in red, and a right guess shows what paysFor returns with a plus sign.
 */
function result({ match, side, stake }: PlacedBet) {
  if (match.winside === UNDECIDED) {
    return { word: { text: LT(Text.placed), color: INK }, points: { text: stake, color: INK } };
  }
  const isRight = match.winside === side;
  const color = isRight ? GREEN : RED;
  return {
    word: { text: LT(isRight ? Text.right : Text.wrong), color },
    points: { text: isRight ? `+${paysFor(match, side, stake)}` : `-${stake}`, color },
  };
}
