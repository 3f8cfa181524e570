/** A new ten takes the place of one that was kept. */

import { GoldButton, JadeButton, Ten, Text, Window } from '#pieces';

/**
 * Three cards and two gaps of 10 fill the list: 3 * 124 + 20 = 392, which ends at 656 within the
 * 690 of the window. A wider card needs a new x or a wider window.
 */
const WIDTH = 124;

/**
 * The button in the card has a name, not a var, because the list repeats the card.
 */
export default (
  <view width={690} height={570} centerX={0} centerY={0}>
    <Window width={690} height={570} title="换下哪一份" cross>
      <Ten var="currentBox" x={36} y={110} width={184} />
      <Text text="新抽到的" x={36} y={364} width={184} align="center" fontSize={26} bold />
      <image skin="ui/baseImg/chevron.png" x={228} y={210} width={26} height={44} />
      <list
        var="cardList"
        x={264}
        y={130}
        width={3 * WIDTH + 20}
        height={260}
        repeatX={3}
        spaceX={10}
      >
        <Ten width={WIDTH} height={260}>
          <JadeButton name="swapBtn" label="替换" y={176} width={WIDTH} height={72} />
        </Ten>
      </list>
      <GoldButton
        var="btnContinue"
        label="再召唤十次"
        labelSize={32}
        centerX={0}
        bottom={40}
        width={400}
        height={86}
      />
    </Window>
  </view>
);
