/** Summons that bring heroes of legend. */

import { EventSummon } from '#pieces';

export default (
  <EventSummon
    own={{
      title: '传奇召唤',
      skin: 'ui/bgs/legend_summon.jpg',
      words: '故事讲到我了？等我吃完桃。',
    }}
  />
);
