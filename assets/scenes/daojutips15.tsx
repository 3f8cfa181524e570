/** What lies in a chest of choice. */

import {
  GoldButton,
  ItemHead,
  JadeButton,
  MoreBelow,
  NamedItem,
  PaleText,
  RichText,
  TIP_WIDTH,
  TipPart,
  TipSheet,
} from '#pieces';

/**
 * Four cells to a row get (556 - 3 * 20) / 4 = 124 each. The two lower buttons are anchored at
 * their middles, 95 from either side of the 518, so they stay even whatever their widths. The
 * vault button starts hidden, with neither label nor place, and needs both before it is shown.
 */
export default (
  <view width={TIP_WIDTH} height={600}>
    <TipSheet />
    <ItemHead var="boxHead">
      <PaleText var="labType" x={176} y={84} />
      <PaleText var="packLimit" x={430} y={84} width={180} align="right" color="#ffe59e" />
    </ItemHead>
    <box var="boxUse" y={180} width={TIP_WIDTH} height={48}>
      <RichText var="htmlUse" x={32} y={8} width={576} />
    </box>
    <TipPart var="boxRwd" title="可选奖励" y={230} height={220}>
      <list
        var="listItems"
        x={42}
        y={54}
        width={556}
        height={148}
        repeatX={4}
        spaceX={20}
        spaceY={14}
      >
        <NamedItem runtime="render.runtime.runtime.SelectTipCell" />
      </list>
      <MoreBelow bottom={-14} />
    </TipPart>
    <box var="boxOper" x={61} y={460} width={518} height={110}>
      <box var="boxGetWay" width={518} height={110} mouseThrough>
        <JadeButton var="btnGetWay" label="获取途径" x={95} y={30} anchorX={0.5} />
      </box>
      <GoldButton var="btnDone" x={423} y={30} anchorX={0.5} />
      <JadeButton var="btnVault" visible={false} />
    </box>
  </view>
);
