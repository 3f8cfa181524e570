/** Chooses the grand prize for which cards are flipped. */

import { MoreBelow, SoleButton, Text, Thing, Tick, Well, Window } from '#pieces';

/**
 * Lists the rounds one below the other, each with its own row of prizes to tick, and a button to
 * confirm. The sizes of both kinds of cell are constants because the lists and the parts inside
 * are measured by them.
 */
const ROUND = { width: 630, height: 236 };
/**
 * Three of these fill the inner list: 3 * 196 + 2 * 7 = 602. The lock, the tick and labNone all
 * lie at the foot of the cell, so they are to be shown in turn.
 */
const PRIZE = { width: 196, height: 170 };

export default (
  <view width={690} height={960} centerX={0} centerY={0}>
    <Window width={690} title="选一份大奖" cross />
    <list var="lisgRwd" x={30} y={72} width={ROUND.width} height={770} repeatX={1} spaceY={12}>
      <box {...ROUND}>
        <Well width={ROUND.width} height={ROUND.height} />
        <Text name="labLoop" x={22} y={10} fontSize={26} bold />
        <list
          name="listItem"
          x={14}
          y={52}
          width={602}
          height={PRIZE.height}
          repeatY={1}
          spaceX={7}
        >
          <box {...PRIZE}>
            <Thing name="icon" size={108} x={44} />
            <image name="imgLock" skin="ui/baseImg/img_suo.png" x={76} y={118} />
            <Tick name="check" x={36} y={110} width={130} height={60} labelSize={26} />
            <Text name="labNone" y={122} width={PRIZE.width} align="center" color="#7a5140" />
          </box>
        </list>
      </box>
    </list>
    <MoreBelow var="imgTipDown" bottom={128} />
    <SoleButton var="btnSure" label="就要它" />
  </view>
);
