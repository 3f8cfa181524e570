/** All that the player owns and doesn't wear, by kinds. */

import {
  Bubble,
  Dot,
  EdgeTabs,
  GoldButton,
  GoldText,
  MoreBelow,
  Nothing,
  Page,
  PaleText,
  Scene,
  Text,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Makes a tag of the runtime class that takes the properties of a list, so that it can be written
 * below like any other element.
 */
const RTDelayShowList = tagFor('render.runtime.runtime.RTDelayShowList', 'list');

/**
 * Both feet take this place, so they can be exchanged. They cover the strip from 116 to 246 above
 * the bottom, while the list reaches down to 132: a foot that shows lies over the lowest 114 of
 * the list.
 */
const FOOT = { width: 750, height: 130, bottom: 116 };

/**
 * The ground of a foot. It runs 1000 beyond either side, so that a screen wider than the page
 * shows no end of it. It takes the mouse itself, otherwise taps between the buttons would reach
 * the goods of the list underneath.
 */
const Ink = () => (
  <image
    skin="ui/baseImg/bar_bottom.png"
    left={-1000}
    right={-1000}
    top={0}
    bottom={0}
    mouseEnabled
  />
);

/**
 * The button at index 0 stands for two stars, the one at 3 for five, since the label is at + 2;
 * code that reads the index must add the same 2. The buttons are 105 apart and 96 wide, so the
 * last one begins at 26 + 315 = 341 and ends at 437, just before BtnHeCheng at 446. The lit ground
 * is hidden at first and lies above the plain one but below the number and the star, so these stay
 * readable when it shows.
 */
const StarButton = ({ at }: { at: number }) => (
  <scaleButton var={`Btn${at}`} x={26 + at * 105} y={32} width={96} height={66}>
    <image skin="ui/baseImg/lacquer.png" width={96} height={66} />
    <image name="select" skin="ui/baseImg/lacquer_lit.png" width={96} height={66} visible={false} />
    <label
      var={`lab${at}`}
      text={`${at + 2}`}
      x={20}
      height={64}
      valign="middle"
      fontSize={30}
      bold
      color="#bcbcbc"
    />
    <image skin="ui/baseImg/img_star.png" x={44} y={18} width={30} height={30} />
  </scaleButton>
);

/**
 * Five cells of 141 make exactly the 705 of the list, so there is no room for a gap between
 * columns; the air comes from within the cell, whose ctn is 124 wide. The name and the progress of
 * a fragment share the line at 122, so a cell has room for one of them. In the progress the order
 * matters: ground, bar, then the numbers on top. The feet come after the list, as they have to be
 * drawn over it.
 */
export default (
  <Page
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/bag.jpg" edge={396}>
        <Bubble var="htmlDesc" tail="left" x={348} y={124} width={336} fontSize={28} />
        <box x={474} y={262} width={256} height={52}>
          <image skin="ui/baseImg/pill.png" width={256} height={52} />
          <image skin="ui/signs/chest.png" tint="#f0c060" x={20} y={9} width={34} height={34} />
          <PaleText text="已有" x={66} height={52} valign="middle" fontSize={24} />
          <GoldText var="labCount" x={126} height={52} valign="middle" />
        </box>
        <EdgeTabs
          var="tabBagType"
          tabs={[
            { text: '道具', dot: 'imgTipProp' },
            { text: '装备', dot: 'imgTipEquip' },
            { text: '碎片', dot: 'imgTipCom' },
            { text: '护符', dot: 'imgTipCooker' },
            { text: '晶核', dot: 'imgTipGem' },
          ]}
        />
      </Scene>
    }
    tools={[
      { var: 'btnVault', text: '仓库', sign: 'store' },
      { var: 'btnSellEquips', text: '出售', sign: 'sell' },
      { var: 'btnMelt', text: '熔铸', sign: 'melt' },
    ]}
  >
    <RTDelayShowList
      placeWidth={120}
      var="listItems"
      selectEnable={false}
      x={23}
      width={705}
      top={412}
      bottom={132}
      repeatX={5}
      spaceY={8}
    >
      <box runtime="render.bag.runtime.RTCellBag" width={141} height={151}>
        <box name="ctn" x={8} width={124} height={120} />
        <box name="imgProBG" x={12} y={122} width={116} height={26}>
          <image skin="ui/baseImg/progress_suipian.png" width={116} height={26} />
          <image
            name="proFragment"
            skin="ui/baseImg/progress_suipian$bar.png"
            width={116}
            height={26}
          />
          <PaleText
            name="labProgress"
            width={116}
            height={26}
            align="center"
            valign="middle"
            bold
          />
        </box>
        <Text name="labName" y={122} width={141} align="center" fontSize={23} bold />
        <GoldText name="LSlev" x={18} y={88} fontSize={24} />
        <box name="imgNew" x={0} y={-4} width={52} height={32}>
          <image skin="ui/baseImg/xin.png" />
        </box>
        <Dot name="imgTipUse" x={112} y={-4} />
      </box>
    </RTDelayShowList>
    {/* Between two columns, where it covers no name. */}
    <MoreBelow centerX={70} bottom={122} />
    <Nothing
      of="listItems"
      y={620}
      textVar="labNone"
      text=""
      button={{ var: 'btnSource', label: '前往' }}
    />

    <box var="AutoBox" {...FOOT}>
      <Ink />
      {[0, 1, 2, 3].map((at) => (
        <StarButton at={at} />
      ))}
      <GoldButton
        var="BtnHeCheng"
        label="一键合成"
        x={446}
        y={18}
        width={280}
        height={86}
        labelSize={32}
      />
    </box>
    <box var="AutoBox1" {...FOOT}>
      <Ink />
      <GoldButton
        var="BtnMerge"
        label="合成护符"
        x={175}
        y={18}
        width={400}
        height={86}
        labelSize={34}
      />
    </box>
  </Page>
);
