/** Windows and what lies in them. All stretch to the size that they are given. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { GoldText } from './texts';

type ImageProps = Elements['image'];

interface WindowProps {
  width: number;
  /** Without one the window is as high as what it lies in, and grows with it. */
  height?: number;
  title?: string;
  /** Fields of the view for the sheet and for the title's text. */
  imgVar?: string;
  titleVar?: string;
  children?: Child;
}

/** How far the title stands out above the sheet. */
const OVERHANG = 34;

/** A sheet of paper in a gold frame, with the title on its upper edge; its size includes both. */
export function Window({ width, height, title, imgVar, titleVar, children }: WindowProps) {
  const top = title || titleVar ? OVERHANG : 0;
  return (
    <box width={width} {...(height ? { height } : { top: 0, bottom: 0 })}>
      <image var={imgVar} skin="ui/baseImg/window.png" top={top} bottom={0} width={width} />
      {top > 0 && <Title var={titleVar} text={title} centerX={0} />}
      {children}
    </box>
  );
}

interface TitleProps extends Pick<ImageProps, 'x' | 'y' | 'centerX'> {
  width?: number;
  text?: string | undefined;
  /** Field of the view for the text. */
  var?: string | undefined;
}

/** The dark plate that carries a name. */
export const Title = ({ width = 360, text, var: field, ...place }: TitleProps) => (
  <box width={width} height={68} {...place}>
    <image skin="ui/baseImg/title.png" width={width} height={68} />
    <GoldText var={field} text={text} width={width} height={64} align="center" valign="middle" />
  </box>
);

/** A pale row of a list. */
export const Row = (props: ImageProps) => <image skin="ui/baseImg/row.png" {...props} />;

/** A hollow in the paper for lists and pictures. */
export const Well = (props: ImageProps) => <image skin="ui/baseImg/well.png" {...props} />;

/** Dark ink in a gold frame, for tips and for what lies on pictures. */
export const Dark = (props: ImageProps) => <image skin="ui/baseImg/dark.png" {...props} />;

export const Divider = (props: ImageProps) => <image skin="ui/baseImg/divider.png" {...props} />;
