/** Any item: what it is, what it is for, and what can be done with it. */

import {
  Attribute,
  GoldButton,
  ItemHead,
  JadeButton,
  PaleText,
  RichText,
  TIP_WIDTH,
  TipSheet,
} from '#pieces';

/** Two of them fit beside each other. */
const jade = { width: 250, height: 76 };

/**
 * The sections touch: 180 + 44 = 224, 224 + 60 = 284, 284 + 50 = 334, and the buttons end at 444.
 * Changing one height means moving what follows. In boxDesc, htmlTime stands 30 below htmlDesc,
 * which is room for a single line. The attributes get two columns of (590 - 10) / 2 = 290. The
 * buttons are given no place of their own, so those that are shown must be spread within the 600
 * at run time. Variable names are matched by case, and LimitDesc begins with a capital.
 */
export default (
  <view width={TIP_WIDTH} height={500}>
    <TipSheet />
    <ItemHead>
      <PaleText var="labType" x={176} y={84} />
      <PaleText var="LimitDesc" x={330} y={84} width={280} align="right" color="#ffe59e" />
      <scaleButton
        var="btnDetail"
        skin="ui/baseImg/btn_help.png"
        x={556}
        y={14}
        width={72}
        height={72}
      />
    </ItemHead>
    <box var="boxFor" y={180} width={TIP_WIDTH} height={44}>
      <RichText var="htmlUse" x={36} y={4} width={568} />
    </box>
    <box var="boxDesc" y={224} width={TIP_WIDTH} height={60}>
      <RichText var="htmlDesc" x={36} y={4} width={568} />
      <RichText var="htmlTime" x={36} y={34} width={568} />
    </box>
    <box var="boxAttr" y={284} width={TIP_WIDTH} height={50}>
      <list var="listAttr1" x={32} y={4} width={590} height={36} repeatX={2} spaceX={10}>
        <Attribute runtime="render.runtime.abi.AbiC3" />
      </list>
    </box>
    <box var="boxUse" y={334} width={TIP_WIDTH} height={110}>
      <box
        var="boxUse1"
        runtime="render.runtime.runtime.BtnBox"
        x={20}
        y={20}
        width={600}
        height={82}
      >
        <JadeButton var="btnGetWay" label="获取途径" {...jade} />
        <JadeButton var="btnMake" label="打造" {...jade} />
        <JadeButton var="btnHC" label="合成" {...jade} />
        <JadeButton var="btnMelt" label="出售" {...jade} />
        <JadeButton var="btnVault" label="存入仓库" {...jade} />
        <GoldButton var="btnUse" label="使用" width={290} height={82} labelSize={32} />
      </box>
    </box>
  </view>
);
