/** The window where one pays: its pages are coins, ranks, packs, rights, funds and robes. */

import { Frame } from '#pieces';

export default (
  <Frame
    content="boxRecharge"
    pages={{
      var: 'tabRecharge',
      items: [
        { tag: 'bR', text: '充值', sign: 'ingot' },
        { tag: 'bV', text: '贵宾', sign: 'vip', dot: 'imgTipVipPre' },
        { tag: 'bD', text: '礼包', sign: 'packs', dot: 'imgTipLimit' },
        { tag: 'bT', text: '特权', sign: 'right', dot: 'imgTipSP' },
        { tag: 'indulgence', text: '基金', sign: 'fund', dot: 'imgTipIndulgence' },
        { tag: 'fashion', text: '时装', sign: 'robe', dot: 'imgTipSZSC' },
      ],
    }}
  />
);
