/** What celebrates a success: it fills the screen, and the light behind it plays in "imgEff". */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { fullScreen } from './dialogs';
import { slamLater } from './motions';
import { Backdrop } from './screens';
import { BrushText, PaleText } from './texts';

/** A great word that falls on the picture; `x` and `y` are its middle. */
export const FallingWord = ({
  text,
  wait = 0,
  ...place
}: { text: string /** In frames. */; wait?: number } & Pick<Elements['box'], 'x' | 'y'>) => (
  <box width={560} height={130} anchorX={0.5} anchorY={0.5} ani1={slamLater(wait)} {...place}>
    <BrushText
      text={text}
      width={560}
      height={126}
      align="center"
      valign="middle"
      fontSize={108}
      color="#ffd066"
      stroke={12}
    />
  </box>
);

/** Where the light has its middle. */
const LIGHT = 350;

/** Children lie on 750 x 1180 pixels, above the light. */
export const Celebration = ({
  title,
  wait = 0,
  children,
}: {
  title: string;
  /** Frames before the word falls. */
  wait?: number;
  children?: Child;
}) => (
  <view {...fullScreen}>
    <Backdrop skin="ui/bgs/starred.jpg" mouseEnabled />
    <box width={750} height={1180} centerX={0} centerY={0} mouseThrough>
      <box var="imgEff" x={375} y={LIGHT} />
      {children}
      <BrushText
        text={title}
        x={375}
        y={46}
        width={560}
        height={96}
        anchorX={0.5}
        anchorY={0.5}
        align="center"
        valign="middle"
        fontSize={92}
        color="#ffd066"
        stroke={10}
        ani1={slamLater(wait)}
      />
    </box>
    <PaleText text="点击空白处关闭" bottom={56} centerX={0} alpha={0.7} />
  </view>
);
