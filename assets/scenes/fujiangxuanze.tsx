/** Who shall serve a hero as his deputy. */

import {
  GoldButton,
  Heading,
  HeroCell,
  JadeButton,
  MoreBelow,
  Nothing,
  Text,
  Well,
  Window,
} from '#pieces';

const WIDTH = 690;

export default (
  <view width={WIDTH} height={960} centerX={0} centerY={0}>
    <Window width={WIDTH} height={960} title="选择副将" cross>
      <Well x={20} y={62} width={WIDTH - 40} height={560} />
      <list
        var="listCard"
        selectEnable={false}
        x={34}
        y={76}
        width={622}
        height={534}
        repeatX={4}
        spaceX={40}
        spaceY={14}
      >
        <HeroCell runtime="render.runtime.fujiang.RTFJGrid" height={154}>
          <Text name="labName" y={126} width={124} align="center" fontSize={22} />
          <image
            name="imgLocked"
            skin="ui/baseImg/img_suo.png"
            x={84}
            y={34}
            width={34}
            height={34}
          />
          <image name="imask" skin="ui/heroList/gou.png" x={30} y={30} visible={false} />
        </HeroCell>
      </list>
      <Nothing
        kind="heroes"
        var="boxNull"
        text="没有合适的伙伴，星级要比主人低"
        button={{ var: 'btnWay', label: '获取途径' }}
        y={180}
        visible={false}
      />
      <MoreBelow y={600} />
      <Heading text="他带来的属性" x={30} y={650} width={630} />
      <Text var="labStars" x={46} y={704} fontSize={25} />
      <Text var="labPower" x={46} y={748} fontSize={25} color="#1c6b40" />
      <JadeButton var="btnDrop" label="解除" x={510} y={712} width={150} height={72} />
      <GoldButton var="btnSure" label="任命" centerX={0} bottom={30} width={290} height={82} />
    </Window>
  </view>
);
