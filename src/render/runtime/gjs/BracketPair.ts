/**
 * Two opponents in a bracket: the winner is highlighted in gold, the loser is pale, and the player
 * is marked with a violet 我.
 */

import { Box, type Node } from '#engine';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { LT } from '#utils/StrUtils';
import { type Contender, type ShownMatch, UNDECIDED } from '../../chapionship/matches';

const NOBODY = 100318;
const INK = '#5c3b38';
const FAINT = '#a08a78';

export interface BracketMatch extends ShownMatch {
  show(): void;
}

export class BracketPair extends Box {
  created() {
    this.on('click', this, this.tapped);
  }
  private tapped() {
    // Without a match, a tap does nothing.
    (this.dataSource as BracketMatch | null)?.show();
  }

  protected override showData(match: BracketMatch | null) {
    // Both sides are drawn even without a match, so that a reused cell doesn't keep the names and
    // heads of an earlier one.
    for (const side of [0, 1] as const) {
      this.drawSide(this.getChildByName<Box>(`side${side}`)!, side, match);
    }
  }

  private drawSide(box: Box, side: 0 | 1, match: BracketMatch | null) {
    const contender: Contender | undefined = match?.sides[side];
    const isDecided = !!match && match.winside !== UNDECIDED;
    // With winside 0, side 1 has lost: its row and name are pale and its head is grey, while side
    // 0 gets the light row. Before a decision neither side counts as loser.
    const hasLost = isDecided && match.winside !== side;
    // An empty side is pale too, even while the match is undecided.
    const isPale = hasLost || !contender;
    const head: Node = box.getChildByName('head')!;
    head.visible = !!contender;
    // Only called with a contender, since an empty side has no headId; its head is hidden instead.
    if (contender) FeatureUtils.setHeadIcon(head, contender.head.headId);
    head.gray = hasLost;
    box.dataSource = {
      ground: `ui/baseImg/row${isPale ? '_pale' : isDecided ? '_light' : ''}.png`,
      name: { text: contender?.name ?? LT(NOBODY), color: isPale ? FAINT : INK },
      me: { visible: !!contender?.isMe },
      meWord: { visible: !!contender?.isMe },
    };
  }
}
