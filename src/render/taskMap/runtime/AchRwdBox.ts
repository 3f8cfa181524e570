/** A gift for achievement points. A tap claims it, or shows what it is. */

import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type PointGift, pointGifts } from '../pointGifts';

/**
 * Draws one gift on the progress line and offers a button while it is ready. The look follows from
 * the gift's state, but a tap works out the gifts afresh and does not depend on the box's own
 * data.
 */
const knots = { wait: 'knot_empty', ready: 'knot_next', done: 'knot' };

export class AchRwdBox extends Box {
  created() {
    this.getChildByName('btnReq')!.on('click', this, this.take);
  }

  protected override showData(gift: PointGift | null) {
    if (!gift) return;
    const { need, item, state, share } = gift;
    const isReady = state === 'ready';
    this.fillChildren({
      cord: share,
      light: { visible: isReady },
      thing: { dataSource: item, alpha: state === 'done' ? 0.5 : 1 },
      had: { visible: state === 'done' },
      knot: `ui/jueXue/${knots[state]}.png`,
      need: { text: `${need}`, color: state === 'wait' ? '#7a5140' : '#4e2a26' },
      dot: { visible: isReady },
      btnReq: { visible: isReady },
    });
  }

  /** Claims all available gifts. */
  private take() {
    // One tap asks for every ready gift, not just this one; each request names its gift by the
    // points it needs.
    const ready = pointGifts().filter(({ state }) => state === 'ready');
    GlobalRef.s_SomeMgr.goods.askTogether(
      '9.43',
      ready.map(({ need }) => ({ getpoint: need })),
    );
  }
}
