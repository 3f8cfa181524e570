/** Who shall be put in tune with the crystal. */

import { GoldButton, HeroCell, JadeButton, MoreBelow, Nothing, Text, Well, Window } from '#pieces';

const WIDTH = 690;

export default (
  <view width={WIDTH} height={820} centerX={0} centerY={0}>
    <Window width={WIDTH} height={820} title="选择伙伴" cross>
      <Well x={20} y={62} width={WIDTH - 40} height={560} />
      <list
        var="listCard"
        x={34}
        y={76}
        width={622}
        height={534}
        repeatX={4}
        spaceX={40}
        spaceY={14}
      >
        <HeroCell height={154}>
          <Text name="labName" y={126} width={124} align="center" fontSize={22} />
        </HeroCell>
      </list>
      <Nothing
        kind="heroes"
        var="labNoCardTip"
        text="没有四星以上的伙伴要调音"
        y={180}
        visible={false}
      />
      <MoreBelow y={600} />
      <Text text="他会和主角一样等级" y={652} width={WIDTH} align="center" fontSize={24} />
      <JadeButton var="btnCancel" label="取消" x={50} bottom={34} width={250} height={76} />
      <GoldButton var="btnConfirm" label="共鸣" x={340} bottom={30} width={290} height={82} />
    </Window>
  </view>
);
