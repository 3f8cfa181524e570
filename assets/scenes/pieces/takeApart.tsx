/** Where the player chooses what he takes apart. */

import { JadeButton, SoleButton } from './buttons';
import { Window } from './frames';
import { Thing } from './items';
import { Text } from './texts';
import { MoreBelow } from './tips';
import { Nothing } from './words';

const CELL = 104;

interface TakeApartProps {
  title: string;
  /** Said when there is nothing to take apart, and what it would bring. */
  nothing: string;
  note: string;
}

/** Things of which there is only one each; its manager is a `TakeApart`. */
export const TakeApartWindow = ({ title, nothing, note }: TakeApartProps) => (
  <view width={640} height={728} centerX={0} centerY={0}>
    <Window width={640} title={title} cross />
    <Text text="已选择：" x={32} y={90} fontSize={26} />
    <Text var="labCnt" x={134} y={90} fontSize={26} bold />
    <JadeButton var="btnAuto" label="一键选择" x={432} y={72} width={178} height={72} />
    <list
      var="listBag"
      x={30}
      y={160}
      width={582}
      height={392}
      repeatX={5}
      spaceX={15}
      spaceY={16}
      vScrollBarSkin=""
    >
      <box runtime="render.runtime.baoshi.RecastBox" width={CELL} height={CELL}>
        <Thing name="thing" size={CELL} />
        <box name="imgMask" width={CELL} height={CELL} visible={false}>
          <image skin="ui/baseImg/shade.png" width={CELL} height={CELL} />
          <image skin="ui/baseImg/img_gou.png" x={28} y={28} width={48} height={48} />
        </box>
      </box>
    </list>
    <Nothing kind="forge" of="listBag" text={nothing} y={210} />
    <MoreBelow bottom={160} />
    <Text
      var="labMelt"
      text={note}
      y={574}
      width={640}
      align="center"
      fontSize={22}
      color="#7a5140"
    />
    <SoleButton var="btnOper" label="分解" />
  </view>
);
