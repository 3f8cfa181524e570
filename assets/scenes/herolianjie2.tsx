/** Whose stars and grade one of the most gifted heroes shall have. */

import { GoldButton, HeroCard, JadeButton, MoreBelow, Nothing, Well, Window } from '#pieces';

/**
 * Offers heroes in three columns to pick one from, with buttons to cancel or confirm.
 */
const WIDTH = 690;

/**
 * The list keeps 14 pixels inside the well at top and bottom, so change their edges together. Its
 * own selection is off, and each card has the runtime LinkCardGrid. The notice boxNull lies over
 * the list and starts hidden.
 */
export default (
  <view width={WIDTH} height={960} centerX={0} centerY={0}>
    <Window width={WIDTH} title="选择伙伴">
      <Well x={20} top={62} bottom={128} width={WIDTH - 40} />
      <list
        var="listCard"
        selectEnable={false}
        x={56}
        top={76}
        bottom={142}
        width={578}
        repeatX={3}
        spaceX={46}
        spaceY={16}
      >
        <HeroCard runtime="render.runtime.hero.LinkCardGrid" />
      </list>
      <Nothing
        kind="heroes"
        var="boxNull"
        text="还没有六星以上的伙伴，先去升星吧"
        centerX={0}
        y={96}
        visible={false}
      />
      <MoreBelow bottom={132} />
      <hBox centerX={0} bottom={30} space={40}>
        <JadeButton var="btnCancel" label="取消" width={250} height={76} />
        <GoldButton var="btnSure" label="确定" width={290} height={82} />
      </hBox>
    </Window>
  </view>
);
