/** What a new player gets for his first stages. */

import { popIn, Row, Text, Thing, Window } from '#pieces';

/**
 * The inner box is anchored at its middle and stands at 310, 380, half of 620 by 760, so it covers
 * the view exactly while `ani1` works from its centre. Parts of a row have a `name` because the
 * row repeats; the list, there once, is a `var`.
 */
export default (
  <view width={620} height={760} centerX={0} centerY={0}>
    <box x={310} y={380} width={620} height={760} anchorX={0.5} anchorY={0.5} ani1={popIn}>
      <Window width={620} height={760} title="闯关奖励" cross>
        <list var="listrwd" x={32} y={84} width={556} height={640} spaceY={10}>
          <box runtime="render.battle.runtime.TyroRow" width={556} height={112}>
            <Row name="ground" width={556} height={112} />
            <Text name="labStage" x={24} height={112} valign="middle" fontSize={28} bold />
            <Thing name="item" x={330} y={14} />
            <image
              name="imgGot"
              skin="ui/baseImg/tx_ylq.png"
              x={440}
              y={20}
              width={96}
              height={72}
            />
          </box>
        </list>
      </Window>
    </box>
  </view>
);
