/** The purgatory tower. */

import { Tower, Tries } from '#pieces';

/**
 * Sets up the common tower page as tower 2 and gives it five medals, three of them with a dot, and
 * the tries.
 */
export default (
  <Tower
    tower={2}
    isMarked
    tools={[
      { var: 'btnIntro', sign: 'rules', text: '规则' },
      { var: 'BtnFilter', sign: 'reset', text: '重打' },
      { var: 'btnRwd', sign: 'target', text: '目标', dot: 'RwdTip' },
      { var: 'btnShop', sign: 'packs', text: '限购', dot: 'ShopTip' },
      { var: 'btnTz', sign: 'fund', text: '基金', dot: 'tipTz' },
    ]}
  >
    <Tries var="boxTries" x={28} y={29} />
  </Tower>
);
