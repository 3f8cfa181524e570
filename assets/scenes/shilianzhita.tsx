/** The trial tower. */

import { Tower, Tries } from '#pieces';

/**
 * Rules and ranking name no dot; the other three each name the var of theirs. `Tries` goes in as a
 * child, so `Tower` decides what its place is measured from.
 */
export default (
  <Tower
    tower={1}
    tools={[
      { var: 'btnIntro', sign: 'rules', text: '规则' },
      { var: 'btnRank', sign: 'rank', text: '排行' },
      { var: 'btnRwdBox', sign: 'target', text: '目标', dot: 'imgTipRwd' },
      { var: 'btnXGShop', sign: 'packs', text: '限购', dot: 'tipXGShop' },
      { var: 'btnTz', sign: 'fund', text: '基金', dot: 'tipTz' },
    ]}
  >
    <Tries var="boxTries" x={28} y={29} />
  </Tower>
);
