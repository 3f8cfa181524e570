/** Who shall sit in the hall of glory. */

import { GoldButton, Heading, HeroPicker, JadeButton, NamedHero, Text } from '#pieces';

/**
 * listAttrs and labNobody start at the same spot, so one has to be hidden while the other is
 * shown. Three cells of 184 with two gaps of 24 fill the list's 600. The list of heroes has
 * selection turned off, and the tick in a cell starts hidden, so the tick has to be switched by
 * code and does not follow a touch by itself.
 */
export default (
  <HeroPicker
    title="谁来入殿"
    foot={318}
    selectEnable={false}
    cell={
      <NamedHero runtime="render.runtime.hero.GloryHallCell">
        <image name="sel" skin="ui/heroList/gou.png" x={30} y={30} visible={false} />
      </NamedHero>
    }
  >
    <Heading text="他带来的荣耀" x={30} y={28} width={630} />
    <list var="listAttrs" x={46} y={70} width={600} height={44} spaceX={24} repeatY={1}>
      <box width={184} height={44}>
        <Text name="name" height={44} valign="middle" fontSize={26} />
        <Text name="value" x={66} height={44} valign="middle" fontSize={28} bold color="#1c6b40" />
      </box>
    </list>
    <Text
      var="labNobody"
      text="点一位伙伴，看看他带来什么"
      x={46}
      y={70}
      height={44}
      valign="middle"
      fontSize={26}
      color="#7a5140"
    />
    <Text text="入殿的伙伴不再上阵，随时可以请出来" x={46} y={142} fontSize={24} />
    <JadeButton var="btnDrop" label="请出" x={510} y={122} width={150} height={72} />
    <hBox centerX={0} bottom={32} space={40} align="middle">
      <JadeButton var="btnCancel" label="取消" width={250} height={76} />
      <GoldButton var="btnSure" label="入殿" width={290} height={82} />
    </hBox>
  </HeroPicker>
);
