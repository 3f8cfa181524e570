/** The babel tower. */

import { Dot, GoldButton, Tower } from '#pieces';

/**
 * Only the third tool asks for a dot, under the name tipTz. imgTipRwd belongs to the button and
 * sits at its upper right corner.
 */
export default (
  <Tower
    tower={3}
    tools={[
      { var: 'btnIntro', sign: 'rules', text: '规则' },
      { var: 'btnRank', sign: 'rank', text: '排行' },
      { var: 'btnTz', sign: 'fund', text: '基金', dot: 'tipTz' },
    ]}
  >
    <GoldButton var="btnRwdBox" label="扫荡昨日楼层" x={24} y={29} width={300} height={82}>
      <Dot var="imgTipRwd" x={280} y={-6} />
    </GoldButton>
  </Tower>
);
