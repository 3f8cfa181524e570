/**
 * What the pages of the wardrobe are made of: the mirror's wall, the note beside it, and what can
 * be put on.
 */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { GoldButton } from './buttons';
import { fullScreen } from './dialogs';
import { Row } from './frames';
import { Chosen, Tray } from './items';
import { Paper } from './screens';
import { BrushText, PaleText, Text } from './texts';
import { MoreBelow } from './tips';

const HEIGHT = fullScreen.height - 116;
const EDGE = 442;

interface WardrobeProps {
  /** Field of the view for the list. */
  list: string;
  /** Its cells, so many beside each other. */
  cell: Child;
  columns: number;
  spaceX: number;
  spaceY: number;
  edge?: number;
  /** What stands on the wall. */
  children?: Child;
}

/** A page of the wardrobe: the wall is that of its frame. */
export const WardrobePage = (props: WardrobeProps) => {
  const { list, cell, columns, spaceX, spaceY, edge = EDGE, children } = props;
  return (
    <view width={750} height={HEIGHT} left={0} right={0} top={0} bottom={0} mouseThrough>
      <box left={-1000} right={-1000} top={edge} bottom={0}>
        <Paper />
        <image skin="ui/baseImg/edge.png" y={-3} left={0} right={0} height={18} />
      </box>
      {children}
      <Tray
        hasPlaces={columns > 1}
        var={list}
        x={24}
        top={edge + 26}
        bottom={34}
        width={702}
        repeatX={columns}
        spaceX={spaceX}
        spaceY={spaceY}
        vScrollBarSkin=""
      >
        {cell}
      </Tray>
      <MoreBelow var="imagearr" bottom={2} />
    </view>
  );
};

/** What is chosen, and the button that puts it on: a card that hangs from the pole. */
export const WardrobeNote = ({ children }: { children?: Child }) => (
  <box x={424} y={96} width={302} height={288}>
    {[48, 248].map((x) => (
      <image skin="ui/baseImg/string.png" x={x} y={-72} height={76} />
    ))}
    <Row width={302} height={288} />
    <BrushText
      var="labelName"
      width={302}
      y={20}
      align="center"
      fontSize={54}
      color="#8a1f2c"
      stroke={0}
    />
    <Text
      var="labDesc"
      x={18}
      y={98}
      width={266}
      height={84}
      align="center"
      valign="middle"
      wordWrap
      fontSize={24}
      color="#151515"
    />
    {children}
    <GoldButton var="btnChange" centerX={0} y={192} width={246} height={80} />
  </box>
);

/** Something to put on; data: a `Look`. */
export const LookCell = ({ size = 124, ...props }: Elements['box'] & { size?: number }) => (
  <box runtime="render.setting.LookCell" width={size} height={size} {...props}>
    <image name="ground" width={size} height={size} />
    <box name="head" x={14} y={14} width={size - 28} height={size - 28} />
    <image name="frame" width={size} height={size} />
    <image name="lock" skin="ui/baseImg/img_suo.png" x={size - 42} y={size - 46} />
    <image
      name="band"
      skin="ui/baseImg/price.png"
      x={4}
      y={size - 38}
      width={size - 8}
      height={34}
    />
    <PaleText name="worn" text="使用中" y={size - 36} width={size} align="center" />
    <Chosen width={size} height={size} />
  </box>
);

/** Something with what it gives and how one comes by it, 158 high. */
export const LookRow = ({ children, ...props }: Elements['box'] & { children?: Child }) => (
  <box width={702} height={158} {...props}>
    <Row name="ground" width={702} height={158} />
    {children}
    <Text name="val1" x={300} y={78} fontSize={25} color="#1c6b40" bold />
    <Text name="val2" x={300} y={112} fontSize={25} color="#1c6b40" bold />
    <GoldButton name="btnWear" x={524} y={46} width={160} height={66} labelSize={26} />
  </box>
);
