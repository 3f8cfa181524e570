/** A tavern on the expedition's way: one of its guests can be hired. */

import { Coin, GoldButton, HeroCell, Text, Window } from '#pieces';

/**
 * Draws a centred row of guests, each with a hero, a name, a price and a button of his own. The
 * list selects nothing by itself, so the choice is made by that button. Coin and number sit in a
 * centred box, which keeps them in the middle however long the number is.
 */
export default (
  <view width={690} height={480} centerX={0} centerY={0}>
    <Window width={690} height={480} title="酒馆" cross>
      <Text text="有一位愿意同行，走完这趟就回来" y={76} width={690} align="center" fontSize={26} />
      <list
        var="listGuest"
        centerX={0}
        y={130}
        height={330}
        repeatY={1}
        spaceX={22}
        selectEnable={false}
      >
        <box width={136} height={330}>
          <HeroCell name="boxHero" x={6} height={148} />
          <Text name="labName" y={158} width={136} align="center" fontSize={24} bold />
          <hBox name="cost" centerX={0} y={194} height={36} space={4} align="middle">
            <Coin name="coin" width={36} height={36} />
            <Text name="num" fontSize={24} bold />
          </hBox>
          <GoldButton name="btnHire" label="雇佣" y={240} width={136} height={64} labelSize={26} />
        </box>
      </list>
    </Window>
  </view>
);
