/** The window of passes: a tab for each that runs. */

import { Frame } from '#pieces';

export default (
  <Frame
    pages={{
      var: 'tabReward',
      items: [
        { tag: '1', text: '每日', sign: 'dawn', dot: 'imgTipDaily' },
        { tag: '2', text: '征战', sign: 'fight', dot: 'imgTipWar' },
        { tag: 'limited', text: '限时', sign: 'hourglass', dot: 'imgTipLimit' },
        { tag: 'choice', text: '自选', sign: 'swap', dot: 'imgTipLs' },
        { tag: 'heroes', text: '英雄', sign: 'hero', dot: 'imgTipHero' },
        { tag: 'skins', text: '时装', sign: 'robe', dot: 'imgTipSkin' },
        { tag: '3', text: '排位', sign: 'title', dot: 'imgTipking' },
        { tag: '10', text: '饰品', sign: 'necklace', dot: 'imgTipLinShi' },
        { tag: '14', text: '竞技', sign: 'rank', dot: 'imgtipjingji' },
        { tag: '15', text: '天梯', sign: 'upgrade', dot: 'imgtiptianti' },
        { tag: '16', text: '夺宝', sign: 'chest', dot: 'imgtipduobao' },
        { tag: '17', text: '护送', sign: 'guard', dot: 'imgtipjunxu' },
      ],
    }}
  />
);
