/** Windows and what lies in them. All stretch to the size that they are given. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { CloseButton } from './buttons';
import { BrushText } from './texts';

type ImageProps = Elements['image'];

interface WindowProps {
  width: number;
  /** Without one the window is as high as what it lies in, and grows with it. */
  height?: number;
  title?: string;
  /** With the cross over its upper right corner, as "btnClose". */
  cross?: boolean;
  /** Fields of the view for the sheet and for the title's text. */
  imgVar?: string;
  titleVar?: string;
  /** Of the ribbon, where its text changes and may be long. */
  titleWidth?: number;
  children?: Child;
}

/** How far the title stands out above the sheet. */
const OVERHANG = 28;
/** The cross stands out as far, unless the window is as wide as the screen. */
const crossAt = (width: number) => Math.max(4 - (750 - width) / 2, -24);

/** A sheet of paper with a red ribbon for the title on its upper edge; its size includes both. */
export function Window(props: WindowProps) {
  const { width, height, title, cross, imgVar, titleVar, titleWidth, children } = props;
  const top = title || titleVar ? OVERHANG : 0;
  return (
    <box width={width} {...(height ? { height } : { top: 0, bottom: 0 })}>
      <image var={imgVar} skin="ui/baseImg/window.png" top={top} bottom={0} width={width} />
      {children}
      {top > 0 && <Title var={titleVar} text={title} width={titleWidth} centerX={0} />}
      {cross && <CloseButton right={crossAt(width)} y={top - 26} width={72} height={72} />}
    </box>
  );
}

interface TitleProps extends Pick<ImageProps, 'x' | 'y' | 'centerX'> {
  width?: number | undefined;
  text?: string | undefined;
  /** Field of the view for the text. */
  var?: string | undefined;
}

/** How far the ribbon goes on beside its title, and the room of the shortest one. */
const ENDS = 65;
const SHORTEST = 126;

/** The red ribbon with a window's title; longer titles make it wider. */
export const Title = ({ width, text, var: field, ...place }: TitleProps) => (
  <box height={60} {...place}>
    <image skin="ui/baseImg/ribbon.png" left={-ENDS} right={-ENDS} height={60} />
    <box width={width ? width - 2 * ENDS : SHORTEST} height={60} mouseThrough />
    <BrushText var={field} text={text} centerX={0} height={52} valign="middle" />
  </box>
);

interface RibbonProps extends Omit<Elements['label'], 'x' | 'y'> {
  /** Red, for a might or a result; otherwise paper, for a name. */
  isRed?: boolean;
  /** Where its middle lies, for one that is not on the lower edge of its scene. */
  y?: number;
}

/** A name over the edge between picture and paper, as wide as its words and 100. */
export const Ribbon = ({ isRed, y, ...text }: RibbonProps) => (
  <box centerX={0} height={64} {...(y === undefined ? { bottom: -32 } : { y: y - 32 })}>
    <image
      skin={`ui/baseImg/ribbon${isRed ? '' : '_paper'}.png`}
      left={-68}
      right={-68}
      height={64}
    />
    <label
      fontSize={36}
      color={isRed ? '#ffe59e' : '#8a1f2c'}
      bold
      height={56}
      valign="middle"
      {...text}
    />
  </box>
);

/** How a row stands: to take, open, locked or done, one's own. */
const rows = { light: 'row_light', open: 'row', pale: 'row_pale', own: 'row_own' } as const;

/** The ground of a row in a list. */
export const Row = ({ kind = 'open', ...props }: ImageProps & { kind?: keyof typeof rows }) => (
  <image skin={`ui/baseImg/${rows[kind]}.png`} {...props} />
);

/** Shines around a row of this size where something can be taken. */
export const Shine = ({
  width,
  height,
  ...props
}: ImageProps & { width: number; height: number }) => (
  <Row kind="light" x={-10} y={-10} width={width + 20} height={height + 20} {...props} />
);

/** A hollow in the paper for lists and pictures. */
export const Well = (props: ImageProps) => <image skin="ui/baseImg/well.png" {...props} />;

/** Dark ink in a gold frame, for tips and for what lies on pictures. */
export const Dark = (props: ImageProps) => <image skin="ui/baseImg/dark.png" {...props} />;

export const Divider = (props: ImageProps) => <image skin="ui/baseImg/divider.png" {...props} />;

type HeadingProps = Elements['hBox'] & {
  text?: string;
  /** At its end, such as how many there are. */
  note?: string;
  /** Fields of the view for both. */
  textVar?: string;
  noteVar?: string;
};

/** The name of a part of the paper, with a line that fades behind it. */
export const Heading = ({ text, note, textVar, noteVar, width = 702, ...props }: HeadingProps) => (
  <hBox width={width} height={36} space={14} align="middle" {...props}>
    <image skin="ui/baseImg/stone.png" />
    <label var={textVar} text={text} fontSize={25} bold color="#4e2a26" />
    <image skin="ui/baseImg/line.png" width={220} />
    <label
      left={0}
      right={0}
      var={noteVar}
      text={note}
      fontSize={23}
      color="#7a5140"
      align="right"
      height={36}
      valign="middle"
    />
  </hBox>
);
