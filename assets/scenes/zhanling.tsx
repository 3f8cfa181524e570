/** The window of passes: a tab for each that runs. */

import { Frame } from '#pieces';

/**
 * Hands the frame its twelve tabs as plain data, each with a tag, a word, a sign and a dot of its
 * own. The tag is a string and not the position: '3' stands seventh and some tags are words, so
 * tabs can be reordered here as long as their tags stay.
 */
export default (
  <Frame
    pages={{
      var: 'tabReward',
      items: [
        { tag: '1', text: '每日', sign: 'dailyPass', dot: 'imgTipDaily' },
        { tag: '2', text: '征战', sign: 'fightPass', dot: 'imgTipWar' },
        { tag: 'limited', text: '限时', sign: 'timedPass', dot: 'imgTipLimit' },
        { tag: 'choice', text: '自选', sign: 'chosenPass', dot: 'imgTipLs' },
        { tag: 'heroes', text: '英雄', sign: 'heroPass', dot: 'imgTipHero' },
        { tag: 'skins', text: '时装', sign: 'robePass', dot: 'imgTipSkin' },
        { tag: '3', text: '排位', sign: 'rankedPass', dot: 'imgTipking' },
        { tag: '10', text: '饰品', sign: 'ornamentPass', dot: 'imgTipLinShi' },
        { tag: '14', text: '竞技', sign: 'arenaPass', dot: 'imgtipjingji' },
        { tag: '15', text: '天梯', sign: 'ladderPass', dot: 'imgtiptianti' },
        { tag: '16', text: '夺宝', sign: 'raidPass', dot: 'imgtipduobao' },
        { tag: '17', text: '护送', sign: 'escortPass', dot: 'imgtipjunxu' },
      ],
    }}
  />
);
