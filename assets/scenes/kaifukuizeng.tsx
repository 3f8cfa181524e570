/**
 * The carnival's wheel: ten prizes lie around it, and a light runs along them until it stops at
 * one.
 */

import {
  Foot,
  GoldText,
  Low,
  Medal,
  Medals,
  Page,
  PaleText,
  Scene,
  Thing,
  TimeLeft,
} from '#pieces';

/**
 * Places the prizes in a ring over the wheel's picture, with the spin and buy buttons below. The
 * ring is computed once, when the module loads, and then drawn as box0 to box9. In each box the
 * hidden frame zhao lies under the prize and the lock above it.
 */
const SLOTS = 10;
const MIDDLE = { x: 375, y: 690 };
/**
 * The tightest neighbours, such as box1 and box2, have tops 92 apart at this radius, so cells of
 * 84 leave 8 free. A smaller ring or larger cells would make them overlap.
 */
const RADIUS = 184;
const SIZE = 84;
const WHEEL = 600;

/**
 * Starts at the top and goes clockwise, since y grows downwards. Subtracting half of SIZE turns a
 * middle into a corner: box0 gets 333, 464 and box5, opposite, 333, 832.
 */
const slots = Array.from({ length: SLOTS }, (_, at) => {
  const turn = (at * 2 * Math.PI) / SLOTS - Math.PI / 2;
  return {
    var: `box${at}`,
    x: Math.round(MIDDLE.x + RADIUS * Math.cos(turn) - SIZE / 2),
    y: Math.round(MIDDLE.y + RADIUS * Math.sin(turn) - SIZE / 2),
  };
});

export default (
  <Page
    bar={false}
    scene={
      <Scene var="imgBanner" edge={1030} grows titleVar="labName">
        <PaleText var="labDesc" x={32} y={206} width={380} />
        <TimeLeft var="labTickAct" x={42} y={248} />
        <Medals side="right">
          <Medal var="btnIntro" sign="rules" text="规则" />
        </Medals>
      </Scene>
    }
  >
    <Low>
      <image
        skin="ui/bgs/carnivalWheel.webp"
        x={MIDDLE.x - WHEEL / 2}
        y={MIDDLE.y - WHEEL / 2}
        width={WHEEL}
        height={WHEEL}
      />
      <GoldText
        text="狂欢"
        x={MIDDLE.x - 70}
        y={MIDDLE.y - 30}
        width={140}
        height={60}
        align="center"
        valign="middle"
        fontSize={44}
        bold
      />
      {slots.map((slot) => (
        <box width={SIZE} height={SIZE} {...slot}>
          <image
            name="zhao"
            skin="ui/baseImg/chosen.png"
            x={-12}
            y={-12}
            width={SIZE + 24}
            height={SIZE + 24}
            visible={false}
          />
          <Thing name="boxitm" />
          <image name="lock" skin="ui/baseImg/had.png" x={SIZE - 26} y={SIZE - 26} />
        </box>
      ))}
      <Foot
        gold={{ var: 'btnget', label: '转一次', dot: 'imgTip' }}
        jade={{ var: 'btngo', label: '买狂欢券' }}
        costs={['boxCost']}
      />
    </Low>
  </Page>
);
