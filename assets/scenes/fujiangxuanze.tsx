/** Who shall serve a hero as his deputy. */

import { GoldButton, Heading, HeroPicker, JadeButton, NamedHero, Nothing, Text } from '#pieces';

/**
 * Builds the deputy choice by filling in a shared HeroPicker: the cell drawn for a hero, the sign
 * for an empty choice, and the foot with the texts and buttons. In the cell the tick starts hidden
 * while the lock doesn't, so the lock shows until the cell's runtime class hides it. The empty
 * sign also starts hidden and must be turned on when no hero fits.
 */
export default (
  <HeroPicker
    title="选择副将"
    foot={338}
    selectEnable={false}
    cell={
      <NamedHero runtime="render.runtime.fujiang.RTFJGrid">
        <image
          name="imgLocked"
          skin="ui/baseImg/img_suo.png"
          x={84}
          y={34}
          width={34}
          height={34}
        />
        <image name="imask" skin="ui/heroList/gou.png" x={30} y={30} visible={false} />
      </NamedHero>
    }
    nobody={
      <Nothing
        kind="heroes"
        var="boxNull"
        text="没有合适的伙伴，星级要比主人低"
        button={{ var: 'btnWay', label: '获取途径' }}
        y={110}
        visible={false}
      />
    }
  >
    <Heading text="他带来的属性" x={30} y={28} width={630} />
    <Text var="labStars" x={46} y={82} fontSize={25} />
    <Text var="labPower" x={46} y={126} fontSize={25} color="#1c6b40" />
    <JadeButton var="btnDrop" label="解除" x={510} y={90} width={150} height={72} />
    <GoldButton var="btnSure" label="任命" centerX={0} bottom={30} width={290} height={82} />
  </HeroPicker>
);
