/** Other players: their heads, and rows of a list of people. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { Row } from './frames';
import { Stars } from './heroes';
import { ROW_WIDTH } from './rows';
import { PaleText, Text } from './texts';

type BoxProps = Elements['box'];

/** How much larger than the head its frame is. */
const FRAME = 116 / 90;

/** A head in the frame that its player wears; data: a `Seen`. A tap shows the player. */
export const PlayerHead = ({ size = 76, ...props }: BoxProps & { size?: number }) => {
  const frame = Math.round(size * FRAME);
  const edge = (size - frame) / 2;
  return (
    <box runtime="render.runtime.runtime.PlayerHead" width={size} height={size} {...props}>
      <box name="head" width={size} height={size} />
      <image name="frame" x={edge} y={edge} width={frame} height={frame} />
      <PaleText name="level" right={2} bottom={-2} />
    </box>
  );
};

/** The plaque with a player's title, 210 x 66; data: the title's number. */
export const TitlePlaque = ({ scale = 1, ...props }: BoxProps & { scale?: number }) => (
  <box runtime="render.runtime.runtime.TitlePlaque" scaleX={scale} scaleY={scale} {...props} />
);

/**
 * Somebody in a list, 88 high: head, name, what is said of him and his might; data: a `Seen` and
 * more.
 */
export const PersonRow = ({
  width = ROW_WIDTH,
  children,
  ...props
}: BoxProps & { width?: number; children?: Child }) => (
  <box width={width} height={92} {...props}>
    <Row name="ground" width={width} height={92} />
    <PlayerHead name="person" x={16} y={8} />
    <Text name="name" x={112} y={12} fontSize={28} bold />
    <Text name="state" x={260} y={16} fontSize={23} />
    <Text name="might" x={112} y={50} fontSize={24} color="#8f4404" />
    {children}
  </box>
);

/** Room for a line in the chat. */
const MESSAGE = 524;

/** A line of the chat: the head at its writer's side, his name above what he says. */
export const ChatMessage = ({ isOwn }: { isOwn?: boolean }) => (
  <view width={MESSAGE} height={110} mouseThrough>
    <PlayerHead var="head" size={78} x={isOwn ? MESSAGE - 92 : 14} y={10} />
    <hBox
      var="boxName"
      y={4}
      height={32}
      space={10}
      align="middle"
      {...(isOwn ? { right: 108 } : { x: 108 })}
    >
      <label var="labName" fontSize={23} color="#d6cbef" />
      <image var="imgVIP" height={28} />
      <image var="imgTitle" width={134} height={42} />
      <image var="imglev" width={32} height={32} />
      <PaleText var="lablev" />
    </hBox>
    <image var="bg" y={38} height={56} />
    <html var="msg" y={50} width={330} fontSize={26} leading={8} />
    <box var="anibox" mouseEnabled={false} />
    <box var="anibox1" mouseEnabled={false} />
  </view>
);

/**
 * A hero of somebody's line-up, 96 x 118, or his empty place; data: a `PlacedHero`. A tap shows
 * him.
 */
export const TeamHero = (props: BoxProps) => (
  <box runtime="render.runtime.runtime.RTJJCParItm" width={96} height={118} {...props}>
    <image name="imgQuality" width={96} height={96} />
    <image name="imgHead" x={6} y={6} width={84} height={84} />
    <image name="imgType" x={4} y={4} width={26} height={26} />
    <Stars name="star" centerX={0} y={74} />
    <PaleText name="labPos" width={96} height={96} align="center" valign="middle" fontSize={30} />
    <Text name="labLev" y={94} width={96} align="center" fontSize={23} />
    <progressBar name="hpPro" skin="ui/baseImg/bar_jade.png" x={6} y={88} width={84} height={12} />
  </box>
);
