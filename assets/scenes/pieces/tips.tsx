/**
 * What tips are made of: a sheet that grows with its parts, a head in the colour of the quality,
 * and titled parts.
 */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { Heading } from './frames';
import { bob } from './motions';
import { PaleText, Text } from './texts';

type BoxProps = Elements['box'];

export const TIP_WIDTH = 640;

/** The tip's manager fits it around whatever is visible; parts are direct children of the view. */
export const TipSheet = (props: Elements['image']) => (
  <image var="backGround" skin="ui/baseImg/sheet.png" width={TIP_WIDTH} height={400} {...props} />
);

interface ItemHeadProps extends BoxProps {
  /** Field of the view for the name. */
  nameVar?: string;
}

/**
 * The item's icon and name, how many the player has, and who may use it; there is room for a line
 * of children below the name, from 176, 84 on.
 */
export const ItemHead = ({ nameVar = 'labName', children, ...props }: ItemHeadProps) => (
  <box
    var="boxItem"
    runtime="render.runtime.someboxes.RTBItmData"
    width={TIP_WIDTH}
    height={176}
    {...props}
  >
    <image
      name="qualityTitle"
      skin="ui/baseImg/img_tipspz1.png"
      x={7}
      y={7}
      width={TIP_WIDTH - 14}
      height={156}
    />
    <image skin="ui/baseImg/halo.png" x={-22} y={-60} width={228} height={228} />
    <box name="ctn" x={24} y={-14} width={124} height={120} scaleX={1.12} scaleY={1.12} />
    <NamePlate var={nameVar} x={172} y={24} />
    <PaleText name="num" x={176} y={120} fontSize={22} />
    <box name="req" x={430} y={116} width={180} height={38} visible={false}>
      <image skin="ui/baseImg/row.png" width={180} height={38} />
      <Text text="需要等级" x={16} height={38} valign="middle" fontSize={22} />
    </box>
    <Text
      name="reqLev"
      x={540}
      y={116}
      height={38}
      valign="middle"
      fontSize={22}
      bold
      visible={false}
    />
    {children}
  </box>
);

/** A name in its quality's colour needs a light ground. */
export const NamePlate = ({ width = 380, x, y, ...props }: Elements['label']) => (
  <box x={x} y={y} width={width} height={52}>
    <image skin="ui/baseImg/name_light.png" width={width} height={52} />
    <Text
      x={18}
      width={width - 36}
      height={52}
      valign="middle"
      fontSize={28}
      bold
      strokeColor="#5c3b38"
      {...props}
    />
  </box>
);

/** An item with its name below; `runtime` names another of the cells that have these. */
export const NamedItem = ({ children, ...props }: BoxProps) => (
  <box runtime="render.runtime.runtime.RTIconGridWithName1" width={124} height={148} {...props}>
    <box name="ctn" width={124} height={120} />
    <Text name="name" x={-6} y={122} width={136} align="center" fontSize={22} />
    {children}
  </box>
);

/** Says that there is more below; it bobs in `ani1`. */
export const MoreBelow = ({ children, ...props }: BoxProps) => (
  <box var="imgArrow" width={42} height={28} centerX={0} {...props}>
    <image skin="ui/baseImg/more.png" ani1={bob(0, 6)} />
    {children}
  </box>
);

/** What kind of thing it is and how good, in the head below its name. */
export const TypeAndScore = ({ x = 430 }: { x?: number }) => (
  <>
    <PaleText var="labType" x={176} y={84} />
    <PaleText text="评分" x={x} y={84} />
    <PaleText var="labCP" x={x + 54} y={80} fontSize={28} bold color="#ffe59e" />
  </>
);

/** The stars of an ornament, in the head of its tip. */
export const HeadStars = (props: BoxProps) => (
  <list name="listStar" x={176} y={84} width={200} height={28} repeatY={1} {...props}>
    <box width={27} height={27}>
      <image skin="ui/baseImg/img_star.png" width={27} height={27} />
    </box>
  </list>
);

/** Leads to the rules. */
export const HelpButton = (props: Elements['scaleButton']) => (
  <scaleButton var="btnTip" width={72} height={72} {...props}>
    <image skin="ui/baseImg/btn_help.png" x={10} y={10} width={52} height={52} />
  </scaleButton>
);

interface PartProps extends BoxProps {
  title?: string;
  /** Field of the view for the title. */
  titleVar?: string;
  children?: Child;
}

/** Where the content of a titled part begins. */
const PART_TOP = 46;

/** A part of a tip, such as its base attributes. */
export const TipPart = ({ title, titleVar, children, ...props }: PartProps) => (
  <box width={TIP_WIDTH} {...props}>
    <Heading text={title} textVar={titleVar} x={30} y={4} width={TIP_WIDTH - 60} />
    {children}
  </box>
);

/** What a gem brings together with its partner: the level of both, and the bonus. */
export const GemSuit = (place: { x: number; y?: number }) => (
  <box width={398} height={36} {...place}>
    <Text var="bsTzLev" height={36} valign="middle" fontSize={22} />
    <Text var="labTzAttr" x={64} height={36} valign="middle" fontSize={22} bold color="#d0620b" />
  </box>
);

/** The attributes of such a part, two in a line. */
export const Attributes = (props: Elements['list']) => (
  <list x={32} y={PART_TOP} width={590} height={36} repeatX={2} spaceX={10} spaceY={2} {...props} />
);
