/** What the windows of cubes have in common. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { JadeButton, SoleButton } from './buttons';
import { Window } from './frames';
import { PaleText, Text } from './texts';
import { MoreBelow } from './tips';
import { Nothing } from './words';

type BoxProps = Elements['box'];

type PictureProps = BoxProps & { size?: number; ground?: Child };

/** A cube's picture with its order above and its level below; `runtime` names the cell's class. */
export const CubePicture = ({ size = 108, ground, children, ...props }: PictureProps) => (
  <box width={size} height={size} mouseEnabled {...props}>
    {ground}
    <box name="ctn" width={size} height={size} />
    <box name="orderBg" x={-4} y={-6} width={56} height={32} mouseEnabled={false}>
      <image skin="ui/baseImg/lacquer.png" width={56} height={32} />
      <PaleText
        name="order"
        width={56}
        height={30}
        align="center"
        valign="middle"
        fontSize={22}
        color="#ffe59e"
      />
    </box>
    <PaleText name="level" right={10} y={size - 34} fontSize={22} bold />
    {children}
  </box>
);

/** The same, where one of several is chosen. */
const CubeChoice = (props: BoxProps) => (
  <CubePicture {...props}>
    <box name="select" width={108} height={108} visible={false} mouseEnabled={false}>
      <image skin="ui/baseImg/shade.png" width={108} height={108} />
      <image skin="ui/baseImg/img_gou.png" x={30} y={30} width={48} height={48} />
    </box>
  </CubePicture>
);

/** How an attribute rises: its sign, what it is now and will be; data of `risingRows`. */
export const RisingRows = (props: Elements['list']) => (
  <list x={28} width={584} repeatX={1} spaceY={2} {...props}>
    <box width={584} height={46}>
      <image name="imgdi" skin="ui/baseImg/row_pale.png" width={584} height={46} />
      <image name="icon" x={16} y={6} width={34} height={34} />
      <Text name="labName" x={60} height={46} valign="middle" color="#7a5140" />
      <Text name="labAttr" x={150} height={46} valign="middle" fontSize={28} bold />
      <image name="arrow" skin="ui/baseImg/arrow.png" x={318} y={12} width={22} height={22} />
      <Text
        name="jiaqiangLab"
        x={360}
        height={46}
        valign="middle"
        fontSize={30}
        color="#1c6b40"
        bold
      />
    </box>
  </list>
);

interface ChooserProps {
  title: string;
  runtime: string;
  sure: string;
  nothing: string;
}

/** Several cubes to choose from, of which one tap chooses as many as are needed. */
export const CubeChooser = ({ title, runtime, sure, nothing }: ChooserProps) => (
  <view width={640} height={660} centerX={0} centerY={0}>
    <Window width={640} title={title} cross />
    <Text text="已选择" x={32} y={92} fontSize={26} />
    <Text var="labCnt" x={122} y={90} fontSize={28} color="#b0480c" bold />
    <JadeButton var="btnyjxz" label="一键选择" x={432} y={72} width={178} height={72} />
    <list
      var="listGrah"
      x={28}
      y={166}
      width={590}
      height={362}
      repeatX={5}
      spaceX={11}
      spaceY={14}
      vScrollBarSkin=""
    >
      <CubeChoice runtime={runtime} />
    </list>
    <Nothing of="listGrah" text={nothing} y={200} />
    <MoreBelow var="imgTipNext" bottom={120} />
    <SoleButton var="btnSure" label={sure} />
  </view>
);
