/** Bosses with a price on their heads: who is hunted, until when, and who has hurt him most. */

import { BossScene, BossSpoils, Foot, Low, Page, PaleText, SkipTick, TimeLeft } from '#pieces';

/**
 * Puts the boss and the time left into the scene, and his life, state, spoils and the button to
 * attack below it. The bar and the number on it take the same place from LIFE, so the number stays
 * centred on the bar when either is moved.
 */
const LIFE = { x: 24, y: 556, width: 702, height: 38 };

export default (
  <Page
    strip={false}
    scene={
      <BossScene skin="ui/bgs/bossFeast.jpg">
        <box x={24} y={38} height={46}>
          <TimeLeft var="labTime" />
        </box>
      </BossScene>
    }
    tools={[
      { var: 'btnTip', sign: 'rules', text: '规则' },
      { var: 'btnDetail', sign: 'rank', text: '排行' },
    ]}
  >
    <Low>
      <progressBar var="barHP" skin="ui/baseImg/bar_red.png" {...LIFE} />
      <PaleText var="labHP" {...LIFE} align="center" valign="middle" fontSize={26} bold />
      <PaleText var="labState" x={24} y={636} width={702} align="center" fontSize={30} bold />
      <BossSpoils />
      <Foot tries="boxTries" gold={{ var: 'btnChlg', label: '抓捕', dot: 'imgTip' }} />
      <SkipTick />
    </Low>
  </Page>
);
