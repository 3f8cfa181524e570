/** Gifts for a hundred draws: those of days, and those for heroes. */

import {
  EdgeTabs,
  Foot,
  GiftRow,
  Heading,
  MoreBelow,
  ON_PAPER,
  Page,
  PaleText,
  Scene,
  TimeLeft,
} from '#pieces';

/**
 * Both pages and the box of the button stretch over the whole parent. They lie on top of each
 * other, which is why they let the mouse through where they are empty.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * The top is taken out because the right page needs room for a heading: its list starts at top +
 * 44. The other values are spread as they are.
 */
const { top, ...place } = ON_PAPER;

/**
 * In the right list, bottom is written after the spread and so wins over the one from ON_PAPER;
 * 244 keeps the rows clear of the foot. On the left the foot has a box of its own, so it can be
 * hidden without the list.
 */
export default (
  <Page
    scene={
      <Scene var="bg" edge={468} title="百抽豪礼">
        <PaleText text="呱。叫我也行，我住得近。" x={32} y={206} width={380} />
        <TimeLeft var="labTickAct" x={42} y={248} />
        <EdgeTabs
          var="tabType"
          tabs={[
            { text: '登录好礼', dot: 'imgTip0' },
            { text: '伙伴来聚', dot: 'imgTip1' },
          ]}
          width={440}
        />
      </Scene>
    }
    tools={[{ var: 'btnTip', text: '规则', sign: 'rules' }]}
  >
    <box var="BoxLeft" {...whole} mouseThrough>
      <list var="listAct" {...ON_PAPER} spaceY={12} repeatX={1} vScrollBarSkin="">
        <GiftRow things={3} />
      </list>
      <MoreBelow var="imgArrow" bottom={124} />
      <box var="boxBuy" {...whole} mouseThrough>
        <Foot gold={{ var: 'btnGet' }} />
      </box>
    </box>
    <box var="BoxRight" {...whole} mouseThrough>
      <Heading text="得到的伙伴" noteVar="LabRound" x={24} y={top - 4} />
      <list
        var="listRwd"
        {...place}
        top={top + 44}
        bottom={244}
        spaceY={12}
        repeatX={1}
        vScrollBarSkin=""
      >
        <GiftRow things={2} />
      </list>
      <MoreBelow var="imgArrow1" bottom={232} />
      <Foot gold={{ var: 'btnReset', label: '去召唤' }} />
    </box>
  </Page>
);
