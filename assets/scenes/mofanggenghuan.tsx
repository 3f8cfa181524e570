/** Which cube a hero wears in a place: the one that he has on above, those in the bag below it. */

import {
  CubePicture,
  GoldButton,
  JadeButton,
  LitRow,
  MoreBelow,
  Nothing,
  RichText,
  Text,
  Window,
} from '#pieces';
import type { Elements } from '#scene/elements';

const WIDTH = 592;
const HEIGHT = 121;

/** 卸下 changes places with the picture: the list of an empty place begins with a 佩戴 there. */
const Cube = ({ isWorn, ...props }: Elements['box'] & { isWorn?: boolean }) => (
  <box runtime="render.card.Cube.CubeChangeCell" width={WIDTH} height={HEIGHT} {...props}>
    <LitRow isLit={isWorn} width={WIDTH} height={HEIGHT} />
    <CubePicture name="picture" x={isWorn ? 474 : 10} y={7} />
    <Text name="baseName" x={132} y={10} fontSize={27} bold />
    <RichText name="skillDesc" x={132} y={46} width={290} fontSize={22} leading={3} />
    {isWorn ? (
      <JadeButton name="btnOper1" label="卸下" x={10} y={24} width={108} height={74} />
    ) : (
      <GoldButton name="btnOper" label="佩戴" x={432} y={24} width={144} height={74} />
    )}
  </box>
);

export default (
  <view width={640} height={880} centerX={0} centerY={0}>
    <Window width={640} title="更换魔方" cross />
    <Cube var="boxEquip" x={24} y={90} isWorn />
    <list
      var="listBag"
      x={24}
      y={235}
      width={WIDTH}
      height={615}
      repeatX={1}
      spaceY={12}
      vScrollBarSkin=""
    >
      <Cube />
    </list>
    <Nothing
      var="imgNothing"
      text="还没有别的魔方"
      button={{ var: 'btnWay', label: '获取途径' }}
      y={330}
    />
    <MoreBelow var="imgTipNext" bottom={8} />
  </view>
);
